namespace Figwick.Battle;

// One figure leaves, another takes its place.
public sealed partial class BattleController
{
    const float MissingEntranceTime = 0.5f;

    /// <summary>Another model takes the place of the side's present one at once: a figure has changed its form.</summary>
    public void SwapBattleCharacter(BattleCharacter battleCharacter, bool isPlayer)
    {
        BattleSide side = isPlayer ? playerSide : enemySide;
        ReturnBattleCharacterToPool(side.character);
        StandInFront(side, battleCharacter);
        // The figure's new form may be much smaller or larger.
        side.camera.UpdateCameraOffsetPosition(0.5f, force: false);
        side.meter.character = battleCharacter;
    }

    /// <summary>The model stays until the end of the frame.</summary>
    public void ReturnBattleCharacterToPool(BattleCharacter battleCharacter)
    {
        battleCharacter.character = null;
        ObjectPool.PoolObject(battleCharacter.Object);
    }

    void StandInFront(BattleSide side, BattleCharacter model)
    {
        side.character = model;
        side.camera.animator.States = model.cameraController;
        side.camera.character = model.character;
    }

    void HandlePlayerCharacterChanged(Character character) => StartRoutine(Swap(playerSide, character));
    void HandleEnemyCharacterChanged(Character character) => StartRoutine(Swap(enemySide, character));

    IEnumerator<Wait> Swap(BattleSide side, Character incoming)
    {
        ForceStartWaiting(useDisabledVisuals: true);
        Character outgoing = side.character.character!;
        yield return StartRoutine(PlayExit(side.character, outgoing));
        OnCharacterSwappedOut(outgoing);
        ReturnBattleCharacterToPool(side.character);

        if (!side.isPlayer && !isNetworkBattle && IsShapeless(incoming)) incoming.Transform(_shapes[BattleDice.Range(0, _shapes.Count)]);
        StandInFront(side, side.TakeModel(incoming));
        side.camera.UpdateCameraOffsetPosition(0.5f, force: false);
        side.meter.character = side.character;
        if (outgoing.isDead || GameManager.instance.gameSettings.resetActionMeterOnSwitch) side.meter.progress = 0;
        side.other.portraits.RefreshClassBonusIcons(incoming.characterClass);
        if (!side.isPlayer) playerActionMeter.ForceUpdateButtons();
        yield return StartRoutine(PlayEntrance(side.character, incoming));

        if (!side.isPlayer && !isNetworkBattle && IsShapeless(outgoing) && HasMaster(side)) Restore(outgoing);
        yield return EndSharedAction();
        ForceEndWaiting();
        OnCharacterSwappedIn(incoming);
        // The same blow may have felled the other side's figure too. If something else has begun to play, that has it replaced at its end.
        if (!waiting) CheckCharacterDeath();
    }

    IEnumerator<Wait> PlayExit(BattleCharacter model, Character outgoing)
    {
        if (outgoing.isDead)
        {
            yield return StartRoutine(Watch(model, "death"));
            outgoing.OnDeathComplete();
            yield break;
        }
        if (outgoing.isKnockedOut) yield break;
        if (outgoing.GetStatusEffect<Flight>() is { } flight)
        {
            flight.ForceEndFlightSquence(allowChangingBattleWaitingState: false);
            yield return Wait.Until(() => !outgoing.HasStatusEffect<Flight>());
        }
        if (!model.Play("swap out", isAbilityAnimation: false)) yield break;
        outgoing.characterDefinition.sounds?.swapOutSounds.Say();
        CharacterSwapOutStart?.Invoke(outgoing);
        yield return StartRoutine(Watch(model, "swap out"));
    }

    IEnumerator<Wait> PlayEntrance(BattleCharacter model, Character incoming)
    {
        incoming.characterDefinition.sounds?.swapInSounds.Say(delay: 0.75f);
        if (!model.Play("swap in", isAbilityAnimation: false))
        {
            yield return Wait.Seconds(MissingEntranceTime);
            yield break;
        }
        CharacterSwapInStart?.Invoke(incoming);
        yield return StartRoutine(Watch(model, "swap in"));
    }

    /// <summary>
    /// Waits until the model says that it is done with a state, or isn't in it: it plays something else, is out of sight, or has never
    /// begun.
    /// </summary>
    internal static IEnumerator<Wait> Watch(BattleCharacter model, string state)
    {
        bool isComplete = false;
        model.animatorEventListener.EventTriggered += Note;
        // What was asked of the animator in this frame may only show in the next one.
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Until(() => isComplete || !model.animator.IsName(state));
        model.animatorEventListener.EventTriggered -= Note;

        void Note(AnimationEvent evt) => isComplete |= evt.Text == "complete";
    }

    // Some opponents bring decoys. A decoy has a different shape each time it steps forward, and is healed when it leaves.
    const int DecoyUID = 82;
    static readonly List<string> _shapes = ["default", "kolvira", "tarnex", "vessin"];
    internal static bool IsShapeless(Character character) => IsShapeless(character.characterDefinition);
    internal static bool IsShapeless(CharacterDefinition kind) => kind.uid == DecoyUID;

    /// <summary>
    /// Whether the side has anybody but decoys. Decoys that are left alone aren't healed, or they would take turns for ever.
    /// </summary>
    static bool HasMaster(BattleSide side) => side.party.Exists(character => character.isAlive && !IsShapeless(character));

    static void Restore(Character character)
    {
        character.hitPoints = character.maxHitPoints;
        character.RemoveAllStatusEffects();
    }
}
