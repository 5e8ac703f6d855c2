namespace Figwick.City;

/// <summary>A balloon that bursts at a tap. The next day there is another one in its place.</summary>
public sealed class CityBalloon : Component
{
    const string IdleClip = "idle", PopClip = "pop";

    public SceneObject balloonGO;
    public LayeredController layeredController;
    public AudioClip? popSound;
    public float popSoundDelay;

    public bool isPopped { get; private set; }

    /// <summary>The save notes a burst balloon by this id, among the opponents whom the player has beaten today.</summary>
    string guid => GetComponent<NewGUID>()!.guid;
    bool IsPopping => layeredController is { currentClip.name: PopClip, animator.isPlaying: true };

    public void Pop()
    {
        if (isPopped || CityView.IsMapShown) return;
        Player.instance.AddToDefeatedNPCs(guid);
        layeredController.Play(PopClip);
        WXAudioManager.instance?.PlayClip(popSound, delay: popSoundDelay, group: WXAudioManager.SFX_GROUP);
        Refresh();
    }

    public void Refresh()
    {
        isPopped = Player.instance.HasDefeatedNPC(guid);
        if (isPopped && IsPopping)
        {
            StartRoutine(WaitForPop());
            return;
        }
        balloonGO.SetActive(!isPopped);
        if (!isPopped) layeredController.Play(IdleClip);
    }

    protected override void OnStart()
    {
        Communicator.instance?.StartDayTime += Refresh;
        Communicator.instance?.StartNightTime += Refresh;
        if (GetComponent<TransformLink>() is { } link && !link.LinkTo) link.LinkTo = CityController.instance?.cameraHolder;
        Refresh();
    }

    IEnumerator<Wait> WaitForPop()
    {
        yield return Wait.Until(() => !IsPopping);
        Refresh();
    }
}
