/*
 * Ties a chip to the events of its figure and of the battle, and hands each moment that counts to
 * ProcessEffects. StartListening subscribes for the triggers that the chip's effects name, and
 * StopListening takes every handler away again; both need _battleController, so they run only
 * while the slot is ready for battle. The handlers filter their event and pass on its subject
 * where an effect needs one. Leaving the arena also undoes what OnActive has changed. The dance
 * tick has no event: a routine counts down to it, and asks for consent in a network battle.
 */
namespace Figwick.Figures;

// The moments of a battle at which a chip comes into play.
public sealed partial class CharacterModChipSlot
{
    /// <summary>
    /// Must be paired with StopListening, as a second call would subscribe the handlers twice.
    /// </summary>
    void StartListening(ModChipDefinition modChip)
    {
        _battleController.WaitingEnded += HandleWaitingEnded;
        // One subscription per trigger is enough, because ProcessEffects goes through all its
        // effects. Without Distinct, a chip with two OnDodge effects would handle each dodge
        // twice.
        foreach (ModChipEffectTriggerType trigger in modChip.effects.Select(effect => effect.triggerType).Distinct()) Listen(trigger);
    }

    /// <summary>
    /// Triggers without a case get no handler. OnEquip needs none, since Insert carries it out
    /// directly.
    /// </summary>
    void Listen(ModChipEffectTriggerType trigger)
    {
        switch (trigger)
        {
            case ModChipEffectTriggerType.OnDefeatOpponent: _character.DamageDealt += HandleOnDefeatOpponent; break;
            case ModChipEffectTriggerType.OnDefeated: _character.Death += HandleOnDefeated; break;
            case ModChipEffectTriggerType.OnActive:
                _battleController.CharacterSwappedIn += HandleOnActive;
                _battleController.CharacterSwappedOut += HandleOnActiveReversed;
                break;
            case ModChipEffectTriggerType.OnFirstActive: _battleController.CharacterSwappedIn += HandleOnFirstActive; break;
            case ModChipEffectTriggerType.OnIncomingInterrupt: _character.IncomingInterrupt += HandleOnIncomingInterrupt; break;
            case ModChipEffectTriggerType.OnDamageReceived: _character.DamageReceived += HandleOnDamageReceived; break;
            case ModChipEffectTriggerType.OnLuckyDuckHit: _character.DamageDealt += HandleOnLuckyDuckHit; break;
            case ModChipEffectTriggerType.OnDodge: _character.Dodged += HandleOnDodge; break;
            case ModChipEffectTriggerType.OnOutgoingHeal: _character.OutgoingHeal += HandleOnOutgoingHeal; break;
            case ModChipEffectTriggerType.OnBattleIntroStarted: _battleController.BattleIntroStarted += HandleOnBattleIntroStarted; break;
            case ModChipEffectTriggerType.OnDeathComplete: _character.DeathComplete += HandleOnDeathComplete; break;
            case ModChipEffectTriggerType.OnDanceTick:
                _danceTickCounter = DanceTickInterval;
                _dance = _battleController.StartRoutine(DanceTick());
                break;
        }
    }

    /// <summary>
    /// Taking away a handler that was never added does nothing, so there is no need to know which
    /// triggers the chip had.
    /// </summary>
    void StopListening()
    {
        _battleController.WaitingEnded -= HandleWaitingEnded;
        _battleController.CharacterSwappedIn -= HandleOnActive;
        _battleController.CharacterSwappedOut -= HandleOnActiveReversed;
        _battleController.CharacterSwappedIn -= HandleOnFirstActive;
        _battleController.BattleIntroStarted -= HandleOnBattleIntroStarted;
        _character.DamageDealt -= HandleOnDefeatOpponent;
        _character.Death -= HandleOnDefeated;
        _character.IncomingInterrupt -= HandleOnIncomingInterrupt;
        _character.DamageReceived -= HandleOnDamageReceived;
        _character.DamageDealt -= HandleOnLuckyDuckHit;
        _character.Dodged -= HandleOnDodge;
        _character.OutgoingHeal -= HandleOnOutgoingHeal;
        _character.DeathComplete -= HandleOnDeathComplete;
        _dance?.Stop();
        // A hit that still waits must not pass to the next chip or battle.
        _counterDamage = 0;
        _counterTarget = null;
    }

    void HandleOnDefeatOpponent(DamageResult result)
    {
        // Damage events come for hits that defeat nobody too. The fall of the last figure in the
        // other party brings nothing.
        if (!result.isKillingBlow || result.target is not { isDead: true } defeated || OwnSide.other.isPartyDead) return;
        Log.Info($"On Opponent Defeat - Mod Chip Owner: {_character.characterDefinition.characterName}, "
            + $"Defeated Target: {defeated.characterDefinition.characterName}");
        ProcessEffects(ModChipEffectTriggerType.OnDefeatOpponent, defeated);
    }

    void HandleOnDefeated() => ProcessEffects(ModChipEffectTriggerType.OnDefeated);

    void HandleOnActive(Character character)
    {
        if (character == _character) ProcessEffects(ModChipEffectTriggerType.OnActive);
    }

    void HandleOnActiveReversed(Character character)
    {
        // Changes from other triggers stay. Each return to the arena rolls the chances anew.
        if (character == _character) Undo(trigger => trigger == ModChipEffectTriggerType.OnActive);
    }

    void HandleOnFirstActive(Character character)
    {
        // Unlike those of OnActive, these changes outlast a swap out, and are undone when the
        // battle ends or the chip is removed.
        if (character == _character && _battleController.GetSwapInCount(character) == 1)
            ProcessEffects(ModChipEffectTriggerType.OnFirstActive);
    }

    void HandleOnIncomingInterrupt(InterruptResult result) => ProcessEffects(ModChipEffectTriggerType.OnIncomingInterrupt, result);

    void HandleOnDamageReceived(DamageResult result)
    {
        // Counter hits are left out, or chips that hit back could answer each other. isKillingBlow
        // alone doesn't mean a death: HandleWaitingEnded sets it on each hit, and
        // HandleOnDefeatOpponent tests isDead as well.
        if (result is { isDodged: false, isCounter: false, isKillingBlow: true }) ProcessEffects(ModChipEffectTriggerType.OnDamageReceived);
    }

    void HandleOnLuckyDuckHit(DamageResult result)
    {
        if (result is { isDodged: false, luckBonusDamage: > 0 }) ProcessEffects(ModChipEffectTriggerType.OnLuckyDuckHit);
    }

    void HandleOnDodge(DamageResult result) => ProcessEffects(ModChipEffectTriggerType.OnDodge);

    void HandleOnOutgoingHeal(HealResult result) => ProcessEffects(ModChipEffectTriggerType.OnOutgoingHeal, result);

    void HandleOnBattleIntroStarted() => ProcessEffects(ModChipEffectTriggerType.OnBattleIntroStarted);

    void HandleOnDeathComplete() => ProcessEffects(ModChipEffectTriggerType.OnDeathComplete);

    /// <summary>Counts from GO on, while the figure fights and time runs in the battle.</summary>
    IEnumerator<Wait> DanceTick()
    {
        // Has no end of its own; StopListening stops it through _dance.
        while (true)
        {
            // The meter serves the whole side, so its figure must be compared. While any of this
            // fails the countdown rests, and later goes on from where it was.
            if (_battleController is { isBattleRunning: true, waiting: false } && _actionMeter.character?.character == _character)
            {
                float before = _danceTickCounter;
                _danceTickCounter -= BattleClock.deltaTime;
                if (_danceTickCounter <= 0)
                {
                    // Adding keeps the overshoot: from 0.01, a frame of 0.03 leads to -0.02 and
                    // then 2.98. Setting it to 3 would make the ticks drift.
                    _danceTickCounter += DanceTickInterval;
                    // In a network battle only the player's own side asks. A tick that falls due
                    // while an answer is pending is passed over.
                    if (!BattleController.isNetworkBattle) DoDanceTick();
                    else if (!_isDanceTickAsked && OwnSide.isPlayer) AskForDanceTick(before);
                }
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>A tick that the other machine refuses is tried again at once.</summary>
    void AskForDanceTick(float counterBefore)
    {
        _isDanceTickAsked = true;
        PV2NetManager.Ask(PV2NetPlayerAction.ActionType.ModChipTriggerTick, isConfirmed =>
        {
            _isDanceTickAsked = false;
            // The old counter was still above 0, say 0.01, so the next counted frame falls due
            // again. Time counted while waiting for the answer is lost.
            if (isConfirmed) DoDanceTick();
            else _danceTickCounter = counterBefore;
        });
    }
}
