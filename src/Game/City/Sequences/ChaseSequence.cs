namespace Figwick.City;

/// <summary>
/// The masked man turns up, and flees. The hero runs after him through the streets, and is left with something to talk about.
/// </summary>
public sealed class ChaseSequence : CityScriptedSequence
{
    /// <summary>Units a second. The hero is the faster one, but he starts later.</summary>
    const float VillainSpeed = 1.45f, HeroSpeed = 1.8f;
    const float HeadStart = 0.25f, ExitTime = 0.5f;
    /// <summary>Nearer than that he runs out of breath, or he would run through the masked man.</summary>
    const float AlmostCaught = 0.8f;
    /// <summary>The part of his speed that he keeps at least, or he would never arrive where the masked man has stopped.</summary>
    const float OutOfBreath = 0.2f;

    /// <summary>Where the hero is when it begins.</summary>
    public PathNode heroNode;
    /// <summary>
    /// The corners of the masked man's way, from where he turns up to where he gets away. An object below a corner appears as he passes, as
    /// if he had dropped it.
    /// </summary>
    public List<SceneObject> way = [];
    /// <summary>The step by which the masked man leaves the picture at the end.</summary>
    public Vector3 exit;
    /// <summary>Where the hero's run ends.</summary>
    public PathNode end;
    public Conversation challenge, result, farewell;
    public AudioClip music, dropSound, exitSound;

    public override IReadOnlyList<Conversation> talks => [challenge, result, farewell];

    static CityController City => CityController.instance!;

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        CityCharacter hero = City.cityCharacter;
        float usualSpeed = hero.moveSpeed;
        SceneObject runner = new("Runaway") { Position = way[0].Position };
        try
        {
            GameUI.instance?.ShowCinemaBars(0.3f);
            City.MoveHeroTo(heroNode);
            film.SilenceStreet(0.5f);
            CityNPC villain = CityNPC.Create(runner, CharacterName.Grevane, new());
            villain.visual?.Face(hero.Object, villain.npcDef);
            hero.FaceTarget(runner);
            yield return Wait.Seconds(1);
            yield return film.Talk(challenge);

            film.Loop(music, WXAudioManager.MUSIC_GROUP);
            film.Watch(runner, approach: 5);
            Routine flight = StartRoutine(Flee(film, villain, runner));
            yield return Wait.Seconds(HeadStart);
            hero.SetMoveSpeed(HeroSpeed);
            film.WalkTo(end);
            while (hero.IsMoving)
            {
                float lead = Vector3.Distance(hero.Object.Position, runner.Position);
                hero.moveSpeed = HeroSpeed * Math.Clamp(lead / AlmostCaught, OutOfBreath, 1);
                yield return Wait.Frame;
            }
            yield return flight;
            hero.SetMoveSpeed(usualSpeed);
            film.ReturnToHero();
            film.FadeOut(music, 1);
            yield return Wait.Seconds(0.8f);
            film.PlayStreetMusic();
            yield return film.Talk(result);
            yield return film.Talk(farewell);
            GameUI.instance?.HideCinemaBars(0.5f);
        }
        finally
        {
            hero.SetMoveSpeed(usualSpeed);
            runner.Destroy();
        }
    }

    IEnumerator<Wait> Flee(CityFilm film, CityNPC villain, SceneObject runner)
    {
        villain.AnimController?.Play("run_side", clearQueue: true);
        foreach (SceneObject corner in way.Skip(1))
        {
            villain.visual?.Face(corner, villain.npcDef);
            float seconds = Vector3.Distance(runner.Position, corner.Position) / VillainSpeed;
            yield return runner.MoveTo(corner.Position, seconds).Ease(Ease.Linear);
            if (corner.Children is not [var dropped, ..]) continue;
            dropped.SetActive(true);
            WXAudioManager.PlaySound(dropSound);
        }
        // The camera stays behind, so that he leaves the picture.
        film.HoldCamera();
        WXAudioManager.PlaySound(exitSound);
        yield return runner.MoveTo(runner.Position + exit, ExitTime).Ease(Ease.InQuad);
        runner.SetActive(false);
    }
}
