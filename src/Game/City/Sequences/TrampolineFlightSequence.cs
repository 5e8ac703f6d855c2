namespace Figwick.City;

/// <summary>
/// The first jump: the trampoline throws the hero out of the picture, and for one look the world is a room. He comes down in another
/// district. Later jumps are quicker.
/// </summary>
public sealed class TrampolineFlightSequence : CityScriptedSequence
{
    /// <summary>The trigger that is set once the hero has landed. Until then content begins the jump again.</summary>
    public const string Trigger = "HasFlownToTheOrbitane";
    const string RoomPath = "Prefabs/City/SetPieces/RoomByNight";
    const string Boing = "Audio/SFX/sfx_rpx_boing";
    /// <summary>Units above the street.</summary>
    const float OutOfPicture = 3;
    const float SinkTime = 1, RiseTime = 0.3f, LookTime = 3, FallTime = 0.4f;
    /// <summary>How high he bounces when he has come down.</summary>
    static readonly float[] _bounces = [0.5f, 0.22f, 0.08f];

    public PathNode startNode, landingNode;
    /// <summary>With a state "throw", which sinks first.</summary>
    public Animator trampoline;
    public SceneObject cloth;
    /// <summary>What he has knocked off on his way up. Its animator lets it fall.</summary>
    public SceneObject planet;
    public Conversation marks;

    public override IReadOnlyList<Conversation> talks => [marks];

    static CityController City => CityController.instance!;

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        SceneObject puppet = City.cityCharacter.model;
        Vector3 home = puppet.LocalPosition;
        try
        {
            GameUI.instance?.ShowCinemaBars(0.3f);
            City.MoveHeroTo(startNode);
            yield return StartRoutine(TakeOff(film, puppet));
            yield return film.Talk(marks);
            yield return StartRoutine(CrossTheRoom(film, puppet));
            yield return StartRoutine(Land(puppet));
        }
        finally
        {
            Tween.Kill(puppet);
            puppet.LocalPosition = home;
            planet.SetActive(false);
        }
        GameUI.instance?.HideCinemaBars(0.5f);
        Player.instance.SetTrigger(Trigger);
        Player.instance.Save();
    }

    IEnumerator<Wait> TakeOff(CityFilm film, SceneObject puppet)
    {
        film.Watch(cloth, approach: 4);
        yield return puppet.MoveTo(cloth.Position, 0.5f).Ease(Ease.InOutSine);
        film.SilenceStreet(0.3f);
        film.HoldCamera();
        trampoline.Play("throw", 0);
        yield return puppet.MoveTo(cloth.Position - new Vector3(0, 0.07f, 0), SinkTime).Ease(Ease.InOutSine);
        WXAudioManager.PlaySound(Boing);
        yield return puppet.MoveTo(cloth.Position + new Vector3(0, OutOfPicture, 0), RiseTime).Ease(Ease.OutQuad);
        yield return Wait.Seconds(1.2f);
        planet.SetActive(true);
        yield return Wait.Seconds(1.2f);
    }

    IEnumerator<Wait> CrossTheRoom(CityFilm film, SceneObject puppet)
    {
        using var room = new TravelCover(RoomPath);
        yield return room.UntilClosed();
        City.MoveHeroTo(landingNode);
        film.ReturnToHero();
        film.camera.JumpToGoal();
        puppet.Position = City.cityCharacter.Object.Position + new Vector3(0, OutOfPicture, 0);
        yield return Wait.Seconds(LookTime);
        yield return room.Open();
        film.PlayStreetMusic();
    }

    static IEnumerator<Wait> Land(SceneObject puppet)
    {
        Vector3 ground = City.cityCharacter.Object.Position;
        yield return puppet.MoveTo(ground, FallTime).Ease(Ease.InQuad);
        foreach (float height in _bounces)
        {
            WXAudioManager.PlaySound(Boing);
            float time = FallTime * MathF.Sqrt(height);
            yield return puppet.MoveTo(ground + new Vector3(0, height, 0), time).Ease(Ease.OutQuad);
            yield return puppet.MoveTo(ground, time).Ease(Ease.InQuad);
        }
    }
}
