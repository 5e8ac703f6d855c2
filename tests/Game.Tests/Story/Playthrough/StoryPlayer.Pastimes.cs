using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Modes;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests.Story;

// What there is beside the missions.
sealed partial class StoryPlayer
{
    /// <summary>Places that are left by Escape.</summary>
    static readonly string[] _halls = ["Challenge", MorvaskController.SceneName, RepaintController.SceneName];

    Pastime[] _pastimes = [];
    Sparring? _sparring;

    /// <summary>From the agreement on, with all lessons, and with all that there is beside the missions.</summary>
    public bool DoesEverything
    {
        get;
        init
        {
            field = value;
            if (!value) return;
            _sparring = new(this);
            _pastimes =
            [
                new Shopping(this), new Painting(this), new EarlyRising(this), new CupHunt(this), new Club(this), new VersusHall(this),
                new Homework(this), new Feast(this),
            ];
        }
    }

    public GameDriver Game => _game;
    public HashSet<string> PagesSeen { get; } = [];
    public HashSet<ChallengeModeDefinition> RulesSeen { get; } = [];

    /// <summary>The goals of all pastimes.</summary>
    public IEnumerable<string> Goals => _pastimes.SelectMany(pastime => pastime.Goals);

    /// <summary>A shop that is open only to whoever has run for its tickets.</summary>
    public IEnumerable<(int ShopUID, Action Enter)> FlashSales(int tickets) =>
        from one in People
        where HasButton(one.Person, ConvoButtonType.FlashSale)
        select (GameManager.instance.shopDatabase.GetShopDefByType(ShopType.BlinkbuyShop)!.uid, (Action)(() =>
        {
            RunForTickets(one.Person, tickets);
        }));

    public static IEnumerable<CityEntityBuilding> VersusHalls => SceneObject.FindComponents<CityEntityBuilding>()
        .Where(door => door.cityBuilding.isOpen
            && door.activeState is CityEntityStateBuilding { interactConfig.sceneName: MorvaskController.SceneName });

    public void EnterVersusHall(CityEntityBuilding door)
    {
        GoAndTap(door);
        _game.RunUntil(() => MorvaskController.instance, 30);
        if (Player.pvpData.PlayerName != "") return;
        _game.WaitForHub(MorvaskController.PageName.NameSelector);
        Press("Dice");
        Press("SaveName");
    }

    public void FightComputer(List<Character> team)
    {
        GatherParty(team);
        _game.WaitForHub();
        _game.Tap("Computer");
        FightFrom(MorvaskController.SceneName);
    }

    /// <summary>Goes through the battle that has just been asked for, until the player is back there.</summary>
    public void FightFrom(string hall)
    {
        _game.RunUntil(() => Scenes.ActiveName != hall, 20);
        _game.RunUntil(() =>
        {
            if (Scenes.ActiveName != hall) DealWithScreen();
            return Scenes.ActiveName == hall && !LoadingScreenCover.isActive;
        }, LongestBattle);
    }

    void LeaveHall()
    {
        if (_game.CanTap("Next")) _game.Tap("Next");
        else if (DialogueTree.instance is { } talk) Listen(talk);
        else _game.PressKey(Key.Escape);
    }

    void NoteWhatIsSeen()
    {
        if (VorlanTowerController.instance is { } tower) PagesSeen.Add(tower.CurPage);
        if (BattleController.instance && ChallengeModeManager.isChallengeModeActive) RulesSeen.Add(ChallengeModeManager.modeDefinition!);
    }
}
