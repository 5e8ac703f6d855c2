namespace Figwick.Versus;

/// <summary>Comes down from the top when the other player has gone, and says what follows. It stops nothing, and takes no taps.</summary>
public sealed class DepartureNotice : Component
{
    const float ReadingTime = 4, WayTime = 0.3f;
    static readonly Vector3 _outOfSight = new(0, 200, 0);

    public SceneObject banner;
    public Label text;

    /// <param name="key">Of a text with the player's name.</param>
    public static void Show(string key, string playerName)
    {
        var notice = Resources.Load<SceneObject>("Prefabs/Morvask/DepartureNotice")!.Copy().GetComponent<DepartureNotice>()!;
        notice.text.Text = Texts.Get(key, Texts.InterfaceSheets, playerName);
    }

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        banner.LocalPosition = _outOfSight;
    }

    protected override void OnStart() => StartRoutine(Tell());

    IEnumerator<Wait> Tell()
    {
        yield return Wait.Until(() => !LoadingScreenCover.isLoading);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
        yield return banner.DropIn(_outOfSight, default, WayTime, ReadingTime);
        Object.Destroy();
    }
}
