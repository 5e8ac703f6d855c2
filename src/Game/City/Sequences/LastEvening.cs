namespace Figwick.City;

/// <summary>
/// What follows the very last battle. Everybody plays on the ship, until somebody switches the light off. Only its end is remembered, so
/// whoever was cut off sees all of it again. A press hurries each picture on.
/// </summary>
public sealed class LastEvening : CityScriptedSequence
{
    /// <summary>The player has seen it to its end.</summary>
    public const string Trigger = "LastEveningWasSeen";

    const int Guests = 6;
    /// <summary>The mail that keeps the letter.</summary>
    const int Letter = 7;
    /// <summary>Seconds in which a press still means the film before it.</summary>
    const float LetterLands = 1.5f;
    /// <summary>In units of the interface, with a little air.</summary>
    const float LetterHeight = 544;
    const float BarsTime = 0.8f, BlacknessTime = 0.4f;
    /// <summary>The camera's field of view on deck, in degrees, and how long it takes to get there.</summary>
    const float DeckView = 9, DeckViewTime = 0.8f;
    /// <summary>In front of the streets and what lies over them, but behind a talk.</summary>
    static readonly Vector3 _cardPlace = new(0, 760, -320);

    readonly List<ShopFigureModel> _guests = [];
    SceneObject? _party;

    /// <summary>Has "Place1" and so on for the player's figures.</summary>
    public SceneObject deck;
    /// <summary>Has an animator with the states "drop", "peek" and "rise".</summary>
    public SceneObject bedtimeCard;
    public Conversation shipTalk, bulbTalk;
    public FilmScreen cinema;
    /// <summary>Of films in Videos, one after the other.</summary>
    public List<string> films = [];
    public SceneObject letter;
    /// <summary>For each paragraph, and the name below them.</summary>
    public List<Label> letterLines = [];

    public override IReadOnlyList<Conversation> talks => [shipTalk, bulbTalk];
    protected override bool beginsElsewhere => true;

    static SceneObject? Ship => FinalTournament.instance?.finalTournamentGroup;

    /// <summary>From then on the ship is where the collection is out to play.</summary>
    public void FurnishDeck() => StartRoutine(FurnishDeckOnceItIsThere());

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        // A save may have got here without it.
        if (!Ship) FinalTournament.instance!.ShowFinalTournament();
        yield return StartRoutine(FurnishDeckOnceItIsThere());
        yield return StartRoutine(PlayOnDeck(film));
        yield return StartRoutine(AskForFiveMoreMinutes(film));
        yield return StartRoutine(ShowFilms());
        Player.instance.SetTrigger(Trigger);
        Player.instance.Save();
        StartRoutine(WakeUp());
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
        // It may be the middle of the night, but nobody has noticed yet.
        DayNightCard.instance?.UpdateForTimeOfDay(dayTime: true);
        film.Watch(FinalTournament.instance!.cameraTarget, approach: 100);
        yield return Wait.Seconds(BlacknessTime);
        GameUI.instance?.FadeOutBlackness();
        film.SetFieldOfView(DeckView, DeckViewTime);
        yield return Linger(3);
        yield return film.Talk(shipTalk);
        yield return Linger(1.5f);
    }

    IEnumerator<Wait> AskForFiveMoreMinutes(CityFilm film)
    {
        film.SilenceStreet(0.3f);
        // The card is as large as every night's.
        GameUI.instance?.HideCinemaBars(BarsTime);
        SceneObject card = bedtimeCard.Copy(GameUI.instance!.dialogueSystemParent);
        card.LocalPosition = _cardPlace;
        Animator bulb = card.GetComponent<Animator>()!;
        bulb.Play("drop");
        yield return Linger(4.2f);
        if (bulb.CurrentState == "drop") bulb.Play("yawn");
        yield return film.Talk(bulbTalk, showBooth: false);

        // It wakes up, too. Whoever has pressed their way through the talk mustn't miss that.
        bulb.Play("peek");
        yield return Wait.Until(() => bulb.CurrentState == "rise");
        film.PlayStreetMusic();
        foreach (ShopFigureModel guest in _guests) guest.Object.GetComponentBelow<Animator>()?.Play("cheer");
        yield return Wait.Until(() => bulb.NormalizedTime >= 1);
        card.Destroy();
        yield return Linger(2);
    }

    IEnumerator<Wait> ShowFilms()
    {
        GameUI.instance?.FadeInBlackness();
        yield return Wait.Seconds(BlacknessTime);
        using (new Screening(cinema))
        {
            foreach (string film in films) yield return StartRoutine(cinema.Play(film));
            yield return StartRoutine(ShowLetter());
        }
        DayNightCard.instance?.UpdateForTimeOfDay(dayTime: false);
        GameUI.instance?.FadeOutBlackness();
    }

    /// <summary>The clock stands during a film, so the next day begins after it.</summary>
    static IEnumerator<Wait> WakeUp()
    {
        yield return Wait.Until(() => !CityFilm.isShown);
        yield return Wait.Seconds(BlacknessTime);
        Communicator.instance?.SkipTo(morning: true);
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
        yield return Wait.Until(IsPressed);
        letter.SetActive(false);
    }

    /// <summary>What is pressed on the pause screen is meant for that.</summary>
    static bool IsPressed() => Pointer.Pressed && Time.Scale > 0;

    static Wait Linger(float seconds)
    {
        double end = Time.Now + seconds;
        return Wait.Until(() => Time.Now >= end || IsPressed());
    }
}
