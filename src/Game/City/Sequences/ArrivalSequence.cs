namespace Figwick.City;

/// <summary>
/// The hero comes to a city where somebody expects him: a look along the street, where people wave, and then a greeting. Whoever has heard
/// that talk to its end has seen all of it. Until then content lets each visit begin with it.
/// </summary>
public sealed class ArrivalSequence : CityScriptedSequence
{
    const float ReturnTime = 0.6f;

    /// <summary>Where the hero is when the camera gets to him.</summary>
    public PathNode heroNode;
    /// <summary>Lies over the street at first: a prefab like those of <see cref="TravelCover"/>.</summary>
    public string coverPath = "";
    /// <summary>Seconds that the cover is looked at.</summary>
    public float coverTime;
    /// <summary>People who are in the street only for this film. If the player's own hero is among them, that one is hidden.</summary>
    public SceneObject? crowd;
    /// <summary>What the camera passes. It begins at the first, and ends at whoever greets.</summary>
    public List<ArrivalSight> sights = [];
    /// <summary>The camera's field of view, in degrees.</summary>
    public float closeUp = 9.5f;
    public Conversation greeting;

    public override IReadOnlyList<Conversation> talks => [greeting];
    protected override bool beginsElsewhere => true;

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        GameUI.instance?.ShowCinemaBars(0);
        film.SilenceStreet(0.3f);
        using (TravelCover? cover = coverPath == "" ? null : new(coverPath))
        {
            if (cover is not null) yield return cover.UntilClosed();
            SetTheScene(film);
            GameUI.instance?.FadeOutBlackness();
            if (cover is not null)
            {
                yield return Wait.Seconds(coverTime);
                yield return cover.Open();
            }
        }
        foreach (ArrivalSight sight in sights) yield return StartRoutine(Pass(film, sight));

        film.PlayStreetMusic();
        yield return film.Talk(greeting);
        Player.instance.Save();

        crowd?.SetActive(false);
        film.ReturnToHero();
        film.ResetFieldOfView(ReturnTime);
        GameUI.instance?.HideCinemaBars(ReturnTime);
        yield return Wait.Seconds(ReturnTime);
    }

    void SetTheScene(CityFilm film)
    {
        CityController.instance!.MoveHeroTo(heroNode);
        film.HoldCamera();
        film.SetFieldOfView(closeUp, 0);
        film.camera.Object.Position = sights[0].at.Position;
        crowd?.SetActive(true);
        crowd?.FindDescendant($"{CityCharacter.characterType}")?.SetActive(false);
    }

    static IEnumerator<Wait> Pass(CityFilm film, ArrivalSight sight)
    {
        if (sight.at.Position != film.camera.Object.Position) yield return film.PanTo(sight.at.Position, sight.speed).Ease(Ease.Linear);
        if (sight.sound is { } sound) WXAudioManager.PlaySound(sound);
        if (sight.clip != "") sight.at.GetComponentBelow<LayeredControllerKit>()?.PlayOnce(sight.clip);
        yield return Wait.Seconds(sight.rest);
    }
}

/// <summary>Something that the camera comes to.</summary>
public sealed class ArrivalSight
{
    public SceneObject at { get; init; }
    /// <summary>Units a second, on the way there.</summary>
    public float speed { get; init; } = 1;
    /// <summary>Seconds that it stays.</summary>
    public float rest { get; init; }
    /// <summary>Played by whoever stands there.</summary>
    public string clip { get; init; } = "";
    public AudioClip? sound { get; init; }
}
