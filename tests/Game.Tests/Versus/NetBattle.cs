using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Ui;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

/// <summary>
/// Two people fight each other over the network, each with a hand that taps at random what can be tapped. Teams, delays and all that
/// happens come from the seed alone. Both games must tell the same story, as long as they have a line to each other.
/// </summary>
sealed partial class NetBattle(int seed, NetBattle.Trouble trouble = NetBattle.Trouble.None)
{
    /// <summary>
    /// What happens at some moment between the loading of the battle and its end. All but a frozen machine end the battle between the two.
    /// </summary>
    public enum Trouble { None, Cut, Silence, ServerStops, PlayerLeaves, PlayerQuits, NoAnswers, Refusals, Freeze }

    /// <summary>One of the <see cref="Uses"/>: a player whom the other one had left has beaten the computer.</summary>
    public const string WonAlone = "won alone";

    const int LongestInSeconds = 900, LatestTrouble = 60;
    /// <summary>
    /// Seconds until the computer plays on for somebody who is gone, doesn't answer, or refuses everything. Who doesn't answer gets 20 s
    /// from the first question on. Who refuses gets 20 questions, for which a player whose bar is emptied again and again takes a while.
    /// </summary>
    const float LongestSilence = 12, LongestPatience = 40, LongestInsistence = 90;
    /// <summary>So short that the line holds.</summary>
    const double FreezeTime = 5;
    /// <summary>In seconds, from one thing that both must see to the next. The longest beginning takes 17.</summary>
    const double LongestStandstill = 40;
    const int MostFramesToTap = 20;
    const float SavingTime = 12;

    readonly System.Random _dice = new(seed);
    readonly TwoGames _two = new(seed);
    readonly BattleController[] _battles = new BattleController[2];
    readonly List<string>[] _courses = [[], []];
    readonly List<string> _uses = [];
    int _compared;
    double _lastNote;

    TwoGames.Seat[] Seats => [_two.First, _two.Second];

    /// <summary>What each of the two has seen.</summary>
    public IReadOnlyList<List<string>> Courses => _courses;
    /// <summary>The names of all that has acted, once for each time: abilities, effects, accessories and tofu.</summary>
    public IReadOnlyList<string> Uses => _uses;

    public void Play()
    {
        using TwoGames two = _two;
        Begin();
        double troubleAt = trouble == Trouble.None ? double.PositiveInfinity : two.Now + _dice.NextDouble() * LatestTrouble;
        while (_battles.Any(battle => !battle.battleEnded))
        {
            Assert.True(two.Now < LongestInSeconds, "The battle never ends");
            Assert.True(two.Now < _lastNote + LongestStandstill, "The battle stands still");
            for (int i = 0; i < 2; i++) TapSomething(Seats[i], _battles[i]);
            if (two.Now >= troubleAt)
            {
                troubleAt = double.PositiveInfinity;
                if (trouble == Trouble.Freeze) Seats[_dice.Next(2)].Freeze(FreezeTime);
                else MakeTrouble();
            }
            else if (!_isTroubled) AssertSameCourse();
        }
        if (_isTroubled) AssertPaidOnce();
        else AssertSameEnd();
    }

    /// <summary>
    /// The first player asks for something impossible, and at once for fire. The second machine agrees to that while its refusal is still
    /// on the way.
    /// </summary>
    /// <returns>By which seed each machine draws when it burns there.</returns>
    public List<int> KindleAfterRefusal()
    {
        using TwoGames two = _two;
        Begin();
        two.Second.DelayOut = two.Second.DelayIn = LongestDelay;
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        List<int> seeds = [];
        ActionMeter[] meters = [_battles[0].playerActionMeter, _battles[1].enemyActionMeter];
        foreach (ActionMeter meter in meters) meter.StatusEffectAdded += _ => seeds.Add(PV2NetManager.LastSeed);
        two.First.World.Activate();
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.StatusEffectTick, static _ => { }, -1);
        PV2NetManager.Ask(
            PV2NetPlayerAction.ActionType.BonusUsed, _ => FirePickup.Kindle(meters[0], 1), (int)BattlePickupType.Fire, 1);
        two.Run(1);
        return seeds;
    }

    /// <summary>
    /// The first player charges their accessory with batteries that lie only on their own screen. The last one arrives just after the click
    /// that sets it to work. Then they pause until it has run down.
    /// </summary>
    /// <returns>By how many percent the two machines disagree about the charge: when it is full, at work, and in the pause.</returns>
    public float[] RunDownInPause()
    {
        const int Full = 5;
        const float ArrivalTime = 0.95f, AskingTime = 0.3f;
        using TwoGames two = _two;
        Begin();
        two.Second.DelayOut = two.Second.DelayIn = LongestDelay;
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        AccessoryBattleButton own = _battles[0].playerAccessoryButton, seen = _battles[1].enemyAccessoryButton;
        float Disagreement() => Math.Abs(own.currentFillAmount - seen.currentFillAmount) * 100;

        CollectBatteries(Full);
        two.Run(ArrivalTime + AskingTime);
        float whenFull = Disagreement();
        CollectBatteries(1);
        two.Run(ArrivalTime - AskingTime / 2);
        float charge = own.currentFillAmount;
        two.First.World.Activate();
        own.ClickAccessory();
        two.First.RunUntil(() => own.isActivated && seen.isActivated);
        Assert.InRange(own.currentFillAmount - charge, 0.19f, 0.22f);
        two.First.RunUntil(() => !_battles[0].waiting && !_battles[1].waiting, 20);
        float atWork = Disagreement();
        two.First.World.Activate();
        PauseManager.instance!.Pause();
        two.Run(3);
        float inPause = Disagreement();
        two.First.RunUntil(() => !own.isActivated && !seen.isActivated, 60);
        Assert.True(PauseManager.instance!.isPaused);
        return [whenFull, atWork, inPause];
    }

    /// <summary>
    /// The first player's accessory begins in the moment in which enough batteries have landed, and they collect one more at once. The
    /// other machine is slow.
    /// </summary>
    /// <returns>By how many percent the two machines then disagree about its charge.</returns>
    public float ClickUntilItWorks()
    {
        using TwoGames two = _two;
        Begin();
        (two.First.IsUneven, two.Second.IsUneven) = (false, true);
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        AccessoryBattleButton own = _battles[0].playerAccessoryButton, seen = _battles[1].enemyAccessoryButton;
        CollectBatteries(5);
        two.First.RunUntil(() =>
        {
            own.ClickAccessory();
            return _battles[0].isAsking;
        }, 30);
        CollectBatteries(1);
        two.First.RunUntil(() => own.isActivated && seen.isActivated);
        two.First.RunUntil(() => !_battles[0].waiting && !_battles[1].waiting, 20);
        two.Run(1);
        return Math.Abs(own.currentFillAmount - seen.currentFillAmount) * 100;
    }

    void CollectBatteries(int count)
    {
        _two.First.World.Activate();
        BattleObjectManager.instance.SpawnBatteryRow(default, count, isPlayerBattery: true);
        BattleObjectManager.instance.GetAllObjects<BatteryPickup>().ForEach(static battery => battery.ForceCollect());
    }

    /// <summary>What the two read when one of them, or both, lose the line.</summary>
    public string[] ReadNotices()
    {
        using TwoGames two = _two;
        Begin();
        two.First.RunUntil(() => Array.TrueForAll(_battles, battle => battle.isBattleRunning), 30);
        MakeTrouble();
        return [.. Seats.Select(seat => seat.Ask(() => SceneObject.FindComponent<DepartureNotice>()!.text.Text)).Order()];
    }

    /// <summary>
    /// Mostly abilities, or the figures would only take turns; and first those that haven't been seen yet. By turns it saves the bar for
    /// them and spends it.
    /// </summary>
    void TapSomething(TwoGames.Seat seat, BattleController battle)
    {
        if (seat.IsFrozen) return;
        seat.Step(_dice.Next(1, MostFramesToTap));
        if (!battle || !battle.isBattleRunning) return;
        // Each kind of tofu has its turn, too.
        TofuType tofu = Deal(Enum.GetValues<TofuType>(), seed * Seats.Length + Array.IndexOf(Seats, seat));
        BattleObjectManager.instance.GetObject<TofuBubble>()?.ForceTofuType(tofu);
        bool isSaving = false;
        List<Vector2> finds = [], newAbilities = [], abilities = [], others = [];
        foreach ((SceneObject target, Vector2 point) in seat.FindAll())
        {
            if (target.GetComponentAbove<AbilityButton>() is { } button)
            {
                bool isNew = !_uses.Contains(button.abilityData!.abilityNameKey);
                if (button.isActivated) (isNew ? newAbilities : abilities).Add(point);
                else isSaving |= isNew && (int)(_two.Now / SavingTime) % 2 == 0;
            }
            else if (target.GetComponentAbove<FloatingPickup>() || target.GetComponentAbove<TofuBubble>()) finds.Add(point);
            else if (!target.GetComponentAbove<PauseButton>()) others.Add(point);
        }
        if (isSaving) abilities = others = [];
        List<Vector2> targets = new[] { finds, newAbilities, abilities }.FirstOrDefault(some => some.Count > 0 && _dice.Next(4) > 0) ?? others;
        if (targets.Count == 0) return;
        seat.Press(targets[_dice.Next(targets.Count)]);
        seat.Release();
    }

    void AssertSameCourse()
    {
        int known = Math.Min(_courses[0].Count, _courses[1].Count);
        for (; _compared < known; _compared++)
            Assert.True(_courses[0][_compared] == _courses[1][_compared],
                $"The first difference: \"{_courses[0][_compared]}\" and \"{_courses[1][_compared]}\"");
    }

    void AssertSameEnd()
    {
        AssertSameCourse();
        Assert.Equal(_courses[0].Count, _courses[1].Count);
        Assert.Single(Seats, seat => seat.Ask(() => BattleController.battleResult!.isVictory));
        // Whoever sees the end first also leaves first.
        Assert.All(Seats, seat => Assert.False(seat.Ask(() => SceneObject.FindComponent<DepartureNotice>())));
    }
}
