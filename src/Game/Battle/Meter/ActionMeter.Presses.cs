/*
 * A button's Pressed event reaches HandlePressed, which drops it while the meter is disabled,
 * casting, channeling or still showing spent bar. Answer then goes through the reasons to refuse
 * and, if none holds, builds an AbilityUse and draws its cast time. In a network battle both go to
 * AskToPlay; otherwise PlayAbility starts at once.
 */
namespace Figwick.Battle;

// Decides whether a press is accepted. The computer's presses come the same way.
public sealed partial class ActionMeter
{
    bool TakesPresses => isEnabled && !isCasting && !isChanneling && !IsSpending;

    void HandlePressed(AbilityButton button)
    {
        Log.Info($"Pressed a button: enabled {isEnabled}, casting {isCasting}, channeling {isChanneling}, spending {IsSpending}");
        if (TakesPresses) Answer(button, Side);
    }

    /// <summary>
    /// The order of the branches counts: while a battery is in use, the player's press only ends
    /// that mode, even on a paused bar.
    /// </summary>
    void Answer(AbilityButton button, BattleSide side)
    {
        BatteryGUI batteries = BattleController.instance!.batteryGUI;
        if (side.isPlayer && batteries.isUsingBattery)
        {
            PlaySound("Audio/SFX/sfx_gui_button_press");
            batteries.StopUsingBatteryMode();
        }
        else if (isPaused)
        {
            // A bar that stands still ignores presses quietly. Only a shock is to be felt.
            if (HasStatusEffect<ActionMeterElectrify>()) Refuse(button);
        }
        else if (!button.isActivated) Refuse(button);
        else if (IsDeadly(button))
        {
            Refuse(button);
            PulseHealth(side);
        }
        else if (button.isUsedUp) Refuse(button);
        else
        {
            if (side.isPlayer) PlaySound("Audio/SFX/sfx_gui_button_press");
            var use = new AbilityUse(button, character!);
            // An instant cast is rolled once, here, and the same result goes on to the request or
            // the routine.
            float castTime = DrawCastTime(use);
            if (BattleController.isNetworkBattle) AskToPlay(use, castTime);
            else StartRoutine(PlayAbility(use, castTime));
        }
    }

    /// <summary>Whether the figure would strike itself down, which isn't allowed.</summary>
    bool IsDeadly(AbilityButton button)
    {
        (Character figure, AbilityData ability) = (button.character!, button.abilityData!);
        // Paying counts as damage, which is rounded up.
        float price = MathF.Ceiling(ability.GetHealthCost(figure) * (GetStatusEffect<AmplifyDamage>()?.DamageMultiplier ?? 1));
        // A cost of 7 under a multiplier of 1.5 is 10.5 and counts as 11: a figure with 11 hit
        // points is refused, one with 12 may pay. An ability without a price passes.
        if (price > 0 && price >= figure.hitPoints) return true;
        if (!BattleController.isNetworkBattle || ability.targetCount != TargetCount.SelfAndTarget) return false;
        int damage = VYGAbilityCalculator.CalculateDamage(
            ability, figure, button.position, useAttackStat: true, useAttackModifier: true, useTempBonus: true,
            useShiny: figure.IsAbilityShiny(ability), useRangedIntValue2: false, minDamage: 1);
        return damage > 0 && damage >= figure.hitPoints;
    }

    static void Refuse(AbilityButton button)
    {
        PlaySound("Audio/SFX/sfx_battle_abilitynotready");
        button.FlashRed();
    }

    static void PulseHealth(BattleSide side)
    {
        if (side.portraits.selectedPortrait?.healthText.Object is not { } health) return;
        // Ends a pulse that still runs, so that refusals in quick succession don't start the next
        // one from a half-grown size.
        Tween.Complete(health);
        health.ScaleTo(new Vector3(1.7f, 1.7f, 1), 0.15f).Ease(Ease.OutSine).Loops(4, thereAndBack: true);
    }

    /// <summary>Every press is answered, however fast they follow each other.</summary>
    static void PlaySound(string path, string group = WXAudioManager.SFX_GROUP, float delay = 0) =>
        WXAudioManager.instance?.PlayClipFromResources(path, group, delay: delay, ignoreLastPlayTime: true);
}
