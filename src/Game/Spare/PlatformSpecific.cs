namespace Figwick.Spare;

/// <summary>Adjusts its object for one edition of the game, so that editions can share their scenes.</summary>
public sealed class PlatformSpecific : Component
{
    /// <summary>The editions for which the adjustment is meant. Only <see cref="thisBuild"/> is ours.</summary>
    public bool tvBuild, otherPhoneBuild, thisBuild, otherStoreBuild;
    public bool hide, remove, move, offset, enableScript;
    /// <summary>The place to move to, or the way to be offset by.</summary>
    public Vector3 movePostion;
    public Component? script;

    public void Hide() => Object.SetActive(false);
    public void Remove() => Object.Destroy();
    public void Move() => Object.LocalPosition = movePostion;
    public void Offset() => Object.LocalPosition += movePostion;
    public void EnableScript() => script?.Enabled = true;

    protected override void OnCreated()
    {
        if (!thisBuild) return;
        if (hide) Hide();
        if (remove) Remove();
        if (move) Move();
        if (offset) Offset();
        if (enableScript) EnableScript();
    }
}
