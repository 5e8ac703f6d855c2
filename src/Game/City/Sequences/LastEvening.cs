namespace Figwick.City;

/// <summary>
/// What follows the very last battle. Everybody plays on the ship, until somebody switches the light off. Only its end is remembered, so
/// whoever was cut off sees all of it again. A press hurries each picture on.
/// </summary>
public sealed class LastEvening : CityScriptedSequence
{
    /// <summary>The trigger that is set when the player has seen the evening to its end.</summary>
    public const string Trigger = "LastEveningWasSeen";

    const int Guests = 6;
    /// <summary>The mail that keeps the letter.</summary>
    const int Letter = 7;
    /// <summary>Seconds in which a press is still meant for the film before the letter.</summary>
    const float LetterLands = 1.5f;
    /// <summary>The height that the letter needs, in units of the interface.</summary>
    const float LetterHeight = 544;
    const float BarsTime = 0.8f, BlacknessTime = 0.4f;
    /// <summary>The camera's field of view on deck, in degrees.</summary>
    const float DeckView = 12.5f;
    /// <summary>Seconds in which everybody can be seen, before a talk covers half of them.</summary>
    const float LookTime = 6;
    /// <summary>Seconds in which a toy jumps twice.</summary>
    const float CheerTime = 1;

    /// <summary>Everybody on deck is in the picture, from the band to the high kick.</summary>
    static readonly Vector3 _deckOffset = new(0.27f, 0, 0);

    readonly List<ShopFigureModel> _guests = [];
    SceneObject? _party, _crowd;

    /// <summary>Has "Place1" and so on for the player's figures.</summary>
    public SceneObject deck;
    /// <summary>Those who play there too. Afterwards they are in the streets again.</summary>
    public SceneObject friends;
    /// <summary>Has an animator with the states "drop", "peek" and "rise".</summary>
    public SceneObject bedtimeCard;
    public Conversation shipTalk, bulbTalk;
    public FilmScreen cinema;
    /// <summary>The names of films in Videos, which are shown one after the other.</summary>
    public List<string> films = [];
    public SceneObject letter;
    /// <summary>One for each paragraph, and one for the name below them.</summary>
    public List<Label> letterLines = [];

    public override IReadOnlyList<Conversation> talks => [shipTalk, bulbTalk];
    protected override bool beginsElsewhere => true;

    static SceneObject? Ship => FinalTournament.instance?.finalTournamentGroup;

    /// <summary>Puts figures of the player's collection onto the ship's deck, where they play from now on.</summary>
    public void FurnishDeck() => StartRoutine(FurnishDeckOnceItIsThere());

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        yield return StartRoutine(PlayOnDeck(film));
        yield return StartRoutine(AskForFiveMoreMinutes(film));
        yield return StartRoutine(ShowFilms());
        yield return StartRoutine(WakeUp(film));
    }

    IEnumerator<Wait> FurnishDeckOnceItIsThere()
    {
        yield return Wait.Until(() => Ship);
        if (_party) yield break;
        _party = deck.Copy(Ship!.FindChild("Ship"));
        List<Character> invited = [.. Player.instance.activeParty.Concat(Player.instance.characters).Distinct().Take(Guests)];
        for (int i = 0; i < invited.Count; i++)
        {
            SceneObject place = _party.FindChild($"Place{i + 1}")!;
            if (ShopFigureModel.Make(invited[i], place) is not { } guest) continue;
            guest.Object.SetLayer(place.Layer, withDescendants: true);
            // Nobody plays with a toy on its stand.
            guest.figureBase.SetActive(false);
            _guests.Add(guest);
        }
    }

    IEnumerator<Wait> PlayOnDeck(CityFilm film)
    {
        GameUI.instance?.ShowCinemaBars(BarsTime);
        GameUI.instance?.FadeInBlackness();
        yield return Wait.Seconds(BlacknessTime);
        // A save may have come this far without the ship.
        if (!Ship) FinalTournament.instance!.ShowFinalTournament();
        yield return StartRoutine(FurnishDeckOnceItIsThere());
        _crowd = friends.Copy(Ship!.FindChild("Ship"));
        // Some of them also stand in the street below.
        film.HidePeople();
        _crowd.SetLayer(Ship.Layer, withDescendants: true);
        // It may be the middle of the night, but nobody has noticed yet.
        DayNightCard.instance?.UpdateForTimeOfDay(dayTime: true);
        film.Watch(FinalTournament.instance!.cameraTarget, approach: 100);
        film.zoomer.targetOffset = _deckOffset;
        film.SetFieldOfView(DeckView, smoothTime: 0);
        yield return Wait.Seconds(BlacknessTime);
        GameUI.instance?.FadeOutBlackness();
        yield return Wait.ForTap(atMost: LookTime);
        yield return film.Talk(shipTalk);
        yield return Wait.ForTap(atMost: 1.5f);
    }

    IEnumerator<Wait> AskForFiveMoreMinutes(CityFilm film)
    {
        film.SilenceStreet(0.3f);
        SceneObject card = bedtimeCard.Copy(GameUI.instance!.dialogueSystemParent);
        Animator bulb = card.GetComponent<Animator>()!;
        bulb.Play("drop");
        yield return Wait.ForTap(atMost: 4.2f);
        if (bulb.CurrentState == "drop") bulb.Play("yawn");
        yield return film.Talk(bulbTalk, showBooth: false);

        // The bulb wakes up, too. Whoever has clicked their way through the talk mustn't miss that.
        bulb.Play("peek");
        yield return Wait.Until(() => bulb.CurrentState == "rise");
        film.PlayStreetMusic();
        yield return Wait.Until(() => bulb.NormalizedTime >= 1);
        card.Destroy();
        foreach (ShopFigureModel guest in _guests) guest.Object.GetComponentBelow<Animator>()?.Play("cheer");
        yield return Wait.ForTap(atMost: CheerTime);
    }

    IEnumerator<Wait> ShowFilms()
    {
        GameUI.instance?.FadeInBlackness();
        yield return Wait.Seconds(BlacknessTime);
        _crowd?.Destroy();
        using (new Screening(cinema))
        {
            foreach (string film in films) yield return StartRoutine(cinema.Play(film));
            yield return StartRoutine(ShowLetter());
        }
        DayNightCard.instance?.UpdateForTimeOfDay(dayTime: false);
    }

    /// <summary>
    /// A new day begins, on the pier: whoever woke up by the ship would look for the rest of the town across the water. The street stays
    /// dark, and its buttons away, until the day's card hides it.
    /// </summary>
    static IEnumerator<Wait> WakeUp(CityFilm film)
    {
        CityController city = CityController.instance!;
        city.MoveHeroTo(city.cityBeachDockPosition!);
        city.UpdateCityLocation();
        city.PlayCurrentLocationMusic(crossFade: true);
        film.ReturnToHero();
        film.ResetFieldOfView(smoothTime: 0);
        Player.instance.SetTrigger(Trigger);
        // This saves, too.
        Communicator.instance!.BeginNextDay();
        yield return Wait.Until(() => DayNightCard.instance is not { isDayTime: false });
        GameUI.instance?.FadeOutBlackness();
    }

    /// <summary>For as long as the player likes to read.</summary>
    IEnumerator<Wait> ShowLetter()
    {
        MailMessage mail = GameManager.instance.communicatorDatabase.GetMailMessage(Letter)!;
        string[] paragraphs = [.. mail.MessageText.Split("\n\n"), mail.SignatureText];
        for (int i = 0; i < letterLines.Count; i++) letterLines[i].Text = paragraphs.ElementAtOrDefault(i) ?? "";
        // Low windows would cut off its greeting.
        letter.LocalScale = new(Math.Min(1, Screen.InterfaceHeight / LetterHeight));
        letter.SetActive(true);
        yield return Wait.Seconds(LetterLands);
        yield return Wait.ForTapOrBackKey();
        letter.SetActive(false);
    }
}
