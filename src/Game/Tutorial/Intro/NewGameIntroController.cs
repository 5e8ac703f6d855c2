namespace Figwick.Tutorial;

/// <summary>
/// What a new player sees first: a film, a battle that goes well, a film about what came of it, and the choice of a hero. It goes along
/// from scene to scene, and ends in the city.
/// </summary>
public sealed class NewGameIntroController : Component
{
    public const string SceneName = "NewGameIntro";
    public const string PlayedTrigger = "PLAYER_PLAYED_INTRO_SEQUENCE";
    const string FirstBattleTrigger = "FirstBattleTutorial";
    const float BeforeFirstFilm = 0.25f, AfterChoice = 0.5f;

    static readonly WorldValue<bool> _completeAllTutorialsMode = new();

    public FilmScreen films;
    /// <summary>The names of films in Videos.</summary>
    public string cinematicPart1, cinematicPart2;
    public string characterSelectSceneName;

    // Seconds.
    public float fadeOutTimeToFirstBattle = 1;
    public float endOfBattleDelayToSecondCinematic = 3.5f;
    public float endOfBattleFadeInTime = 1;
    public float fadeOutTimeToSelectScreen = 2.5f;

    public string enemyPortraitSprite = "";
    public string battleThemePath = "";
    [NameOf(Named.Arena)] public int battleArenaUID = -1;
    /// <summary>Only their figures count, in this order.</summary>
    public BattleConfiguration playerBattleConfiguration, enemyBattleConfiguration;
    public List<CharacterMission> characterMissions = [];

    /// <summary>A developer wants only the choice of the hero.</summary>
    public static bool completeAllTutorialsMode { get => _completeAllTutorialsMode.Value; set => _completeAllTutorialsMode.Value = value; }

    protected override void OnCreated() => Object.KeepAcrossScenes();
    protected override void OnStart() => StartRoutine(Play());

    IEnumerator<Wait> Play()
    {
        yield return Wait.Until(() => LoadingScreenCover.outroFinished);
        if (!completeAllTutorialsMode)
        {
            yield return Wait.Seconds(BeforeFirstFilm);
            yield return StartRoutine(films.Play(cinematicPart1));
            yield return StartRoutine(Fight());
            yield return StartRoutine(films.Play(cinematicPart2));
        }
        completeAllTutorialsMode = false;
        yield return StartRoutine(ChooseHero());
        yield return Wait.Seconds(AfterChoice);
        Finish();
    }

    /// <summary>It can be neither lost nor left: the story goes on with a victory.</summary>
    IEnumerator<Wait> Fight()
    {
        BattleController.battleDefinition = MakeFirstBattle();
        Player.instance.SetTrigger(FirstBattleTrigger);
        yield return Scenes.LoadInBackground("Battle");
        BattleController battle = BattleController.instance!;
        battle.useFlashbackBattleEnding = true;
        battle.pauseScreen.showHomeButton = false;
        using Loan loan = new(SceneName);
        loan.SparePlayer(battle);
        films.FadeBlack(0, fadeOutTimeToFirstBattle);

        yield return Wait.Until(() => battle.battleEnded);
        yield return Wait.Seconds(endOfBattleDelayToSecondCinematic);
        foreach (string group in (string[])[WXAudioManager.MUSIC_GROUP, WXAudioManager.SFX_GROUP, WXAudioManager.VOICEOVER_GROUP])
            WXAudioManager.instance?.FadeOutGroup(group, endOfBattleFadeInTime);
        yield return films.FadeBlack(1, endOfBattleFadeInTime);
        // An empty place: nothing of the battle is to be heard or pressed during the film.
        yield return Scenes.LoadInBackground("Transition");
    }

    IEnumerator<Wait> ChooseHero()
    {
        yield return Scenes.LoadInBackground(characterSelectSceneName);
        films.FadeBlack(0, fadeOutTimeToSelectScreen);
        bool hasChosen = false;
        CharacterSelectElevator.instance!.CharacterSelected += () => hasChosen = true;
        yield return Wait.Until(() => hasChosen);
    }

    BattleDefinition MakeFirstBattle() => new(BattleType.Normal)
    {
        battleThemePath = battleThemePath,
        enemyCharacterName = CharacterName.Grevane,
        coinReward = 0,
        arenaUID = battleArenaUID,
        enemyName = "The Grevane",
        enemyPortraitSprite = enemyPortraitSprite,
        enemyTeam = MakeTeam(enemyBattleConfiguration),
        playerTeamOverride = MakeTeam(playerBattleConfiguration),
    };

    static List<Character> MakeTeam(BattleConfiguration configuration) =>
        [.. configuration.figures.Select(static (figure, index) => new Character(index, figure))];

    /// <summary>
    /// All of it is saved together, so that whoever closes the game a moment earlier meets the whole intro again, and never a part of it.
    /// </summary>
    void Finish()
    {
        Player player = Player.instance;
        CharacterMission? own = characterMissions.Find(static mission => mission.characterType == CityCharacter.characterType);
        using (Loan loan = new(SceneName))
        {
            loan.StopSaving();
            foreach (int uid in own?.missionUIDs ?? []) player.SilentlyCompleteMission(uid, save: false);
            player.SetTrigger(PlayedTrigger);
        }
        player.Save();

        string? scene = SaveUtility.GetString("PlayerScene");
        LoadingScreenCover.LoadScene(string.IsNullOrEmpty(scene) ? GameManager.instance.gameSettings.citySceneName : scene);
        Object.Destroy();
    }

    /// <summary>Missions that count as done for one of the heroes, as they would send him to himself.</summary>
    public sealed class CharacterMission
    {
        public CityCharacterType characterType { get; init; }
        [NameOf(Named.Mission)] public List<int> missionUIDs { get; init; } = [];
    }
}
