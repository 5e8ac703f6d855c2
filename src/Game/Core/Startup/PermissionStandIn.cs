namespace Figwick.Core;

/// <summary>Plays a device that asks its owner before the game may write a file. The answers are buttons in a test scene.</summary>
public sealed class PermissionStandIn : Component
{
    Action? _granted, _denied;
    bool _hasRefused, _wantsNoMoreQuestions;

    /// <summary>The device's own question.</summary>
    public SceneObject question;

    [NotContent]
    public bool isGranted { get; private set; }

    /// <summary>Whether the device lets the game explain itself and ask once more.</summary>
    public bool shouldShowRationale => _hasRefused && !_wantsNoMoreQuestions;

    public void Request(Action granted, Action denied)
    {
        (_granted, _denied) = (granted, denied);
        if (isGranted) granted();
        else if (_wantsNoMoreQuestions) denied();
        else question.SetActive(true);
    }

    public void Allow()
    {
        question.SetActive(false);
        isGranted = true;
        _granted?.Invoke();
    }

    public void Refuse()
    {
        question.SetActive(false);
        _hasRefused = true;
        _denied?.Invoke();
    }

    public void RefuseForGood()
    {
        _wantsNoMoreQuestions = true;
        Refuse();
    }

    /// <summary>As the player can do at any time in the system's settings. The game isn't told.</summary>
    public void AllowInSettings() => isGranted = true;
}
