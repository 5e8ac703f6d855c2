namespace Figwick.City;

/// <summary>On the beach a clam calls, five starfish light up one after the other, and a tournament's hall rises.</summary>
public sealed class StarFishPath : SetPiece
{
    const float HallRiseTime = 4.8f, LookBackTime = 3.2f, IconTime = 3, Approach = 1;

    static readonly Vector3 _hallOffset = new(0, 0.4f, -4);

    /// <summary>Each has an animator with the state "starfish_loop".</summary>
    public List<SceneObject> starFish = [];
    public SceneObject beachTournament;
    /// <summary>The way in, with its landmark.</summary>
    public SceneObject beachTournamentPath;
    public Animator beachTournamentAnimator;

    public override string eventName => "StarFishPathAnimation";
    protected override int missionUID => 16;

    protected override void OnStart()
    {
        beachTournamentPath.SetActive(false);
        beachTournament.SetActive(false);
        base.OnStart();
    }

    protected override void ShowEnd()
    {
        beachTournamentPath.SetActive(true);
        beachTournament.SetActive(true);
        foreach (SceneObject star in starFish) star.GetComponentBelow<Animator>()?.Play("starfish_loop", from: 1);
        beachTournamentAnimator.Play("beachTourny_loop");
    }

    protected override IEnumerator<Wait> Play()
    {
        Landmark? hall = beachTournamentPath.GetComponentBelow<Landmark>(inactiveToo: true);
        using (var film = new CityFilm())
        {
            yield return film.Begin();
            GameUI.instance?.ShowCinemaBars(1);
            yield return Wait.Seconds(1);

            Call("PlayClamSummon");
            WXAudioManager.PlaySound("Audio/SFX/sfx_maravel_atlantisrises");
            yield return Wait.Seconds(1);

            for (int i = 0; i < starFish.Count; i++)
            {
                film.Watch(starFish[i], approach: Approach);
                Call($"starfish{i + 1}");
                yield return Wait.Seconds(1);
            }

            film.Watch(beachTournament, approach: Approach);
            beachTournament.SetActive(true);
            beachTournamentAnimator.Play("beachTourny_intro", from: 0);
            yield return Wait.Seconds(HallRiseTime);

            film.SlideTo(_hallOffset, 1);
            yield return Wait.Seconds(LookBackTime);

            beachTournamentPath.SetActive(true);
            GameUI.instance?.HideAllLandmarksBut(hall?.Object);
            hall?.CreateLandmarkIcon();
            hall?.icon?.hideAtMinScale = false;
            hall?.icon?.hideWhenInView = false;
            yield return Wait.Seconds(1);

            Call("PlayClamIdleClosed");
        }
        // The camera goes back to the hero, and for a moment the icon shows where the hall is, however far that may be.
        yield return Wait.Seconds(IconTime);
        hall?.UpdateZoomSettings();
    }

    static void Call(string listener) => CommunicatorManager.instance.FireAnimationEvent(listener);
}
