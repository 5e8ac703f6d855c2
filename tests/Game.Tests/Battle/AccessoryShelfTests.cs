/*
 * Plays through the shelf on the screen before a battle, on which the player chooses an accessory.
 * Enter sets up the player and the battle definition, loads the scene and listens for
 * announcements; Open and Pick then work the shelf by taps on named objects. A choice shows in two
 * places that the tests compare: the accessoryUID of the definition and the list of announced
 * uids, where -1 means none. Enter has to run before anything that touches the shelf.
 */
using System.Numerics;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Modes;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

public sealed class AccessoryShelfTests : IDisposable
{
    /// <summary>
    /// Created with the test, so the player and the saved values can be changed before Enter loads
    /// the scene.
    /// </summary>
    readonly GameDriver _game = new(typeof(GameManager).Assembly);
    readonly List<int> _announced = [];
    /// <summary>
    /// The same object that the controller gets, which is why a pick can be read from it. It is
    /// unset until Enter.
    /// </summary>
    BattleDefinition _battle;

    /// <summary>
    /// Looked up at each use, because the controller exists only once the scene has been loaded.
    /// </summary>
    static AccessorySelectorBar Shelf => PreBattleController.Instance!.accessorySelectorBar!;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Player and definition must be in place before the load, since the scene is built from them.
    /// With ownsAny false the player keeps just what the test has given.
    /// </summary>
    void Enter(BattleType type = BattleType.Normal, bool ownsAny = true)
    {
        if (ownsAny) Player.standIn = Resources.Load<PlayerTestData>("Data/Test/AccessoriesA");
        PreBattleController.battleDefinition = _battle = new(type) { enemyTeam = [new(new CharacterData { characterUID = 2 })] };
        _game.Load("PreBattle");
        // Added after the load, so the list holds only what is announced from here on.
        EventMessenger.Instance.AddListener<AccessoryEquippedEvent>(equipped => _announced.Add(equipped.uid));
        _game.Run(5.5f);
    }

    void Open()
    {
        _game.Tap("Shelf/Handle");
        _game.Run(0.5f);
    }

    /// <summary>
    /// Opens the shelf each time, because a pick closes it. Places count from 1, and with the test
    /// data place 1 holds uid 100, place 2 holds 101 and place 3 holds 102.
    /// </summary>
    void Pick(int place)
    {
        Open();
        _game.Tap($"Accessory{place}/Touch");
        _game.Run(1);
    }

    /// <summary>
    /// Both conditions are needed; either one missing keeps the shelf hidden.
    /// </summary>
    [Theory]
    [InlineData(false, true, false), InlineData(true, false, false), InlineData(true, true, true)]
    public void The_shelf_is_for_who_owns_an_accessory_and_has_had_the_second_lesson(bool ownsOne, bool isTaught, bool isSeen)
    {
        if (ownsOne) Player.instance.AddAccessory(100);
        // The lesson counts as done unless this is set to 0.
        if (!isTaught) SaveUtility.SetInt("PreBattlePart2_Complete", 0);
        Enter(ownsAny: false);
        Assert.Equal(isSeen, Shelf.Object.IsActive);
    }

    [Fact]
    public void One_is_read_picked_and_taken_into_the_battle()
    {
        Enter();
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        Open();
        // Holding the finger down for a second opens the description and picks nothing, so the uid
        // is still -1 after the release.
        _game.Press("Accessory3/Touch");
        _game.Run(1);
        _game.Release();
        Assert.Equal(("Disco Duck", -1), (Shelf.accessoryInfoBox.nameText.Text, _battle.accessoryUID));
        // A tap beside the box closes only the box. The shelf stays open, and the next tap reaches
        // the accessory without opening it again.
        _game.Tap(new Vector2(0, 200));
        Assert.False(Shelf.accessoryInfoBox.Object.IsActive);

        _game.Tap("Accessory3/Touch");
        _game.Run(0.5f);
        _game.Tap("GoButton");
        Assert.False(Shelf.isEnabled);
        // The pattern also covers the time in which there is no battle controller yet.
        _game.RunUntil(() => BattleController.instance is { battleStarted: true }, 30);
        Assert.Equal(102, BattleController.instance!.playerAccessoryButton.accessoryUid);
    }

    /// <summary>
    /// Picking what is already chosen drops it: 100, then -1. After 101 the clearing announces -1
    /// as well.
    /// </summary>
    [Fact]
    public void A_pick_that_is_dropped_or_cleared_is_forgotten_and_announced()
    {
        Enter();
        Pick(1);
        Pick(1);
        Pick(2);
        Shelf.ClearAccessory();
        Pick(2);
        // With this off, the second pick of 101 no longer drops it, so nothing more is announced
        // and 101 stays chosen.
        Shelf.allowNonEquipExit = false;
        Pick(2);
        Assert.Equal([100, -1, 101, -1, 101], _announced);
        Assert.Equal(101, _battle.accessoryUID);
    }

    /// <summary>
    /// An accessory that has been used in the running tournament cannot be chosen, and starting the
    /// battle adds the chosen one to the used ones.
    /// </summary>
    [Fact]
    public void What_has_fought_in_the_tournament_stays_off()
    {
        TournamentTracker.TrackTournament(new());
        TournamentTracker.StartTournament();
        TournamentTracker.usedAccessories.Add(101);
        Enter(BattleType.Tournament);
        // Enabling the shelf as a whole must not bring back the button of the used accessory, 101
        // at index 1.
        Shelf.Disable();
        Shelf.Enable();
        Assert.Equal([true, false, true], Shelf.accessoryButtons.Take(3).Select(button => button.isEnabled));

        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        Pick(3);
        _game.Tap("GoButton");
        Assert.Equal([101, 102], TournamentTracker.usedAccessories);
    }

    /// <summary>
    /// The second click must undo nothing: neither close the shelf that the first one opened nor
    /// drop the accessory that it picked.
    /// </summary>
    [Theory]
    [InlineData(6), InlineData(10)]
    public void A_double_click_opens_and_picks_as_a_single_one_does(int framesApart)
    {
        Enter();
        DoubleClick("Shelf/Handle");
        Assert.Equal((true, -1), (Shelf.isOpen, _battle.accessoryUID));
        DoubleClick("Accessory1/Touch");
        Assert.Equal((false, 100), (Shelf.isOpen, _battle.accessoryUID));

        void DoubleClick(string name)
        {
            // Looked up once, so that both clicks hit the same point even if the shelf has begun
            // to move.
            Vector2 place = _game.Find(name);
            for (int click = 0; click < 2; click++)
            {
                _game.Press(place);
                _game.Release();
                _game.Step(framesApart);
            }
            _game.Run(0.5f);
        }
    }

    [Theory]
    [InlineData("Shelf/Handle"), InlineData("Accessory6/Touch")]
    public void A_second_click_after_the_one_that_closes_the_shelf_begins_no_battle(string closing)
    {
        Enter();
        _game.Drag("PlayerBar/Slot1", "CenterArrow");
        Open();
        // Taken while the shelf is open, because the second tap has to hit this same point after
        // the shelf has gone.
        Vector2 place = _game.Find(closing);
        _game.Tap(place);
        _game.Run(0.5f);
        _game.Tap(place);
        Assert.False(PreBattleController.Instance!.isLeaving);
        // After this further half second the button must work, which shows that the start is held
        // back only for a while.
        _game.Run(0.5f);
        _game.Tap("GoButton");
        Assert.True(PreBattleController.Instance.isLeaving);
    }

    /// <summary>
    /// A pick is made on release, so a press that began before the exit must not count when the
    /// finger is lifted after it.
    /// </summary>
    [Fact]
    public void Nothing_is_picked_after_exit()
    {
        Enter();
        Open();
        Vector2 place = _game.Find("Accessory1/Touch");
        _game.Press(place);
        PreBattleController.Instance!.HandleExitClick();
        _game.Release();
        Assert.Empty(_announced);
    }
}
