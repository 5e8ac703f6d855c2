/*
 * Takes the player through the first battle in three parts: TeachAttack, TeachHolding and
 * TeachCoin, in that order. PlayTutorial sets up the restrictions around them and lifts each one
 * when its part is over. The drop chances, luck and dodges stay under control until the battle
 * ends. _isTaught tells canGoOn whether the end of the battle breaks the lesson off or completes
 * it.
 */
namespace Figwick.Tutorial;

/// <summary>
/// The very first battle: an attack, what its number means, what holding it tells, and a coin. Nothing is left to luck, and the opponent
/// stands until the coin is collected.
/// </summary>
public sealed class Tutorial_Battle_Part1() : BattleLesson("First Battle")
{
    const float ButtonsReturnTime = 0.33f;
    /// <summary>How long a hit's numbers are seen, in seconds.</summary>
    const float NumbersTime = 1.35f;
    static readonly Vector3 _aboveButton = new(0, 20, 0), _aboveRing = new(0, 35, 0);

    bool _isTaught;

    /// <summary>The bar must show something to attack with.</summary>
    public override bool isGameStateValid => BattleController.instance is { battleEnded: false } && FindAttack();
    /// <summary>
    /// Before the coin is collected, an ended battle breaks the lesson off. Afterwards it must not,
    /// since PlayTutorial itself waits for that end.
    /// </summary>
    public override bool canGoOn => BattleController.instance && (_isTaught || !battle.battleEnded);

    static BattleObjectManager Drops => BattleObjectManager.instance;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        Log.Info("START TUTORIAL BATTLE PART 1");
        _isTaught = false;
        AbilityButton attack = FindAttack()!;
        // Hidden before the battle starts, so that the attack is the only ability to choose until
        // TeachAttack is over.
        IDisposable others = loan.HideAbilitiesBut(attack);
        BattleController battle = BattleController.instance!;
        loan.Set(() => battle.pauseScreen.showHomeButton, value => battle.pauseScreen.showHomeButton = value, false);
        yield return Wait.Until(() => battle.battleStarted);

        IDisposable guards = TakeChances();
        IDisposable opponent = loan.StopOpponent(battle);
        IDisposable wheel = loan.Disable(battle.playerPortraits.uiItem?.GetComponent<Collider>());
        // Long presses would open the descriptions too early. TeachHolding allows them, and the
        // loan does so if the lesson ends before that.
        battle.ignoreLongPress = true;
        loan.OnEnd(() => battle.ignoreLongPress = false);
        yield return Wait.Until(() => attack.isActivated);

        yield return loan.Run(battle, TeachAttack(attack));
        // Spared until the coin is collected, because TeachCoin may need several more hits before
        // a coin stays long enough.
        IDisposable spared = loan.SpareOpponent(battle);
        yield return Wait.Until(() => !battle.waiting);
        others.Dispose();
        // The other buttons are back now and grow from nothing to their size. That size has to be
        // read before the scale is set to zero, or they would stay invisible.
        foreach (AbilityButton button in meter.abilityButtons.Where(button => button != attack && button.abilityData is not null))
        {
            Vector3 full = button.Object.LocalScale;
            button.Object.LocalScale = Vector3.Zero;
            button.Object.ScaleTo(full, ButtonsReturnTime).Ease(Ease.OutBounce);
        }
        yield return Wait.Seconds(ButtonsReturnTime);

        yield return loan.Run(battle, TeachHolding(attack));
        // The opponent may act again while TeachCoin waits for a coin, but remains spared.
        opponent.Dispose();
        yield return loan.Run(battle, TeachCoin());
        spared.Dispose();
        wheel.Dispose();
        _isTaught = true;
        yield return Wait.Until(() => battle.battleEnded);
        guards.Dispose();
    }

    static AbilityButton? FindAttack() => BattleController.instance?.playerActionMeter.abilityButtons
        .Find(static button => button is { canActivate: true, abilityData.type: AbilityType.Attack });

    /// <summary>Neither luck nor dodges, and nothing lies about before it is explained.</summary>
    IDisposable TakeChances()
    {
        // Each figure gets its own pair of loans, which put back its own former values. They last
        // as long as the lesson's loan, while the returned handle resets only the drop chances.
        foreach (Character figure in battle.playerParty.Concat(battle.enemyParty))
        {
            loan.Set(() => figure.luckModifier, value => figure.luckModifier = value, 0);
            loan.Set(() => figure.dodgeModifier, value => figure.dodgeModifier = value, 0);
        }
        Drops.spawnChanceTofu = Drops.spawnChanceCoin = Drops.spawnChanceBattery = 0;
        return loan.OnEnd(Drops.ResetSpawnChances);
    }

    IEnumerator<Wait> TeachAttack(AbilityButton attack)
    {
        TutorialHands arrow = loan.TakeHands(
            hands => hands.ShowArrow(attack.uiItem.Object.Position + _aboveButton, TutorialArrowDirection.Down));
        bool isUsed = false;
        ActionMeter meter = attack.actionMeter;
        // Unsubscribed through the loan, so that the handler also goes when the lesson is broken
        // off during the wait.
        meter.AbilityUsed += Notice;
        using (loan.OnEnd(() => meter.AbilityUsed -= Notice)) yield return Wait.Until(() => isUsed);
        loan.Return(arrow);

        using (loan.StopBattle())
        {
            TutorialPopup words = loan.ShowPopup("TUTORIAL_BATTLE_5", () => attack.uiItem.Object.Position + _aboveButton);
            yield return Wait.ForTap();
            loan.Return(words);
        }

        // Once true, it stays true: a different ability used later can't undo it.
        void Notice(ActionMeter _, Character figure, AbilityData used) => isUsed |= used == attack.abilityData;
    }

    /// <summary>What an ability does is told by a long press. Short ones do nothing meanwhile.</summary>
    IEnumerator<Wait> TeachHolding(AbilityButton attack)
    {
        using (loan.StopBattle())
        using (loan.IgnoreShortPresses(meter))
        {
            SceneObject button = attack.uiItem.Object;
            // The drag starts and ends at the same point, so the hand shows a press that is held
            // in place.
            TutorialHands hand = loan.TakeHands(hands => hands.ShowDrag(button.Position, button.Position, speed: 1, holdDelay: 1));
            TutorialPopup words = loan.ShowPopup("TUTORIAL_BATTLE_6", () => button.Position + _aboveRing);
            // PlayTutorial had switched long presses off, and the wait below needs one.
            battle.ignoreLongPress = false;
            yield return Wait.Until(() => battle.isViewingAbilityDescriptions);
            loan.Return(hand);
            loan.Return(words);
        }
        yield return Wait.Until(() => !battle.isViewingAbilityDescriptions);
    }

    IEnumerator<Wait> TeachCoin()
    {
        // TakeChances had set this to 0, which would leave the loop waiting for a coin.
        Drops.spawnChanceCoin = 1;
        CoinPickup? taught = null;
        // Each round takes a coin that is still there after the numbers have gone. If it vanished
        // within those 1.35 seconds, Find returns null, the round's locks are released so that the
        // player can strike again, and the loop waits for the next coin.
        while (!taught)
        {
            yield return Wait.Until(() => Drops.GetAllObjects<CoinPickup>().Exists(static coin => !coin.collected));
            using IDisposable untouched = loan.Disable(Drops.GetAllObjects<CoinPickup>().Select(static coin => coin.boxCollider2D));
            yield return Wait.Until(() => !battle.waiting);
            // The hit's numbers would stand still with the battle, over the coin. Nobody strikes until they have gone.
            using IDisposable idle = loan.StopOpponent(battle);
            using IDisposable held = loan.IgnoreShortPresses(meter);
            yield return Wait.Seconds(NumbersTime);
            // Coins don't wait for ever, but the next hit throws out more.
            taught = Drops.GetAllObjects<CoinPickup>().Find(static coin => !coin.collected);
        }
        // The locks of the loop ended with its last round, so the coin can be clicked again. Short
        // and long presses are shut off anew, since the battle stands still until that click.
        using (loan.StopBattle())
        {
            battle.ignoreLongPress = true;
            TutorialHands hand = loan.TakeHands(hands => hands.ShowTap(taught.Object.Position));
            using IDisposable abilities = loan.IgnoreShortPresses(meter);
            PopUpBubble bubble = ShowWordsAbout(taught, "TUTORIAL_BATTLE_7");
            yield return Wait.Until(() => taught.collected);
            loan.Return(hand);
            loan.Return(bubble);
        }
        battle.ignoreLongPress = false;
        // The order matters: the reset brings tofus back too, so their chance is set to 0 after
        // it. It stays there until guards is disposed at the end of the battle.
        Drops.ResetSpawnChances();
        Drops.spawnChanceTofu = 0;
    }
}
