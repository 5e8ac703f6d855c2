namespace Figwick.Versus;

/// <summary>Comes down when the two players have lost each other, and says why. It stops nothing, and takes no taps.</summary>
public sealed class DepartureNotice : Component
{
    const float ReadingTime = 4, WayTime = 0.3f;
    static readonly Vector3 _outOfSight = new(0, 400, 0);

    public SceneObject banner;
    public Label text;
    public Anchor place;

    /// <param name="isInBattle">There the top belongs to the opponent's figures and bar, so it stops between the two sides.</param>
    public static void Show(string words, bool isInBattle = false)
    {
        var notice = Resources.Load<SceneObject>("Prefabs/Morvask/DepartureNotice")!.Copy().GetComponent<DepartureNotice>()!;
        notice.text.Text = words;
        if (isInBattle) (notice.place.Point, notice.place.Offset) = (AnchorPoint.MiddleCenter, default);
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
