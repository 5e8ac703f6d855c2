namespace Figwick.Tutorial;

// What lessons take in a battle.
public sealed partial class Loan
{
    /// <summary>From this part of its health down, a figure isn't hurt any more.</summary>
    const float SparedHealth = 0.2f;

    /// <summary>It stands still and silent while the player reads or presses what a lesson points at.</summary>
    public IDisposable StopBattle()
    {
        var still = new Loan(lesson);
        still.StopPausing();
        still.StopTime();
        still.StopSounds();
        return OnEnd(still.Dispose);
    }

    /// <summary>The computer does nothing.</summary>
    public IDisposable StopOpponent(BattleController battle)
    {
        var hold = new object();
        PlayerAI? opponent = battle.enemyActionMeter.GetComponent<PlayerAI>();
        opponent?.Hold(hold);
        return OnEnd(() => opponent?.Release(hold));
    }

    /// <summary>One button is left on its bar.</summary>
    public IDisposable HideAbilitiesBut(AbilityButton only)
    {
        AbilityButton[] others = [.. only.actionMeter.abilityButtons.Where(button => button != only)];
        IDisposable hidden = Hide(others.Select(static button => button.Object));
        foreach (AbilityButton button in others) button.Hold(this);
        return OnEnd(() =>
        {
            hidden.Dispose();
            foreach (AbilityButton button in others) button.Release(this);
        });
    }

    /// <summary>The abilities can be read, but not used.</summary>
    public IDisposable IgnoreShortPresses(ActionMeter meter)
    {
        foreach (AbilityButton button in meter.abilityButtons) button.ignorePress = true;
        return OnEnd(() =>
        {
            foreach (AbilityButton button in meter.abilityButtons) button.ignorePress = false;
        });
    }

    /// <summary>The accessory can't be set to work.</summary>
    public IDisposable HoldAccessory(AccessoryBattleButton button)
    {
        button.Hold(this);
        return OnEnd(button, () => button.Release(this));
    }

    /// <summary>Nobody can be sent in.</summary>
    public IDisposable HoldWheel(PortraitSwitcher wheel, bool useDisabledVisuals)
    {
        wheel.Hold(this, useDisabledVisuals);
        return OnEnd(wheel, () => wheel.Release(this));
    }

    /// <summary>No single blow fells whoever stands against the player: a last bit of health is left.</summary>
    public IDisposable SpareOpponent(BattleController battle)
    {
        Character[] spared = [.. battle.enemyParty];
        foreach (Character figure in spared) figure.IncomingDamage += Soften;
        return OnEnd(() =>
        {
            foreach (Character figure in spared) figure.IncomingDamage -= Soften;
        });

        static void Soften(DamageResult hit)
        {
            if (hit.target is not { } figure || hit.totalDamage < figure.hitPoints) return;
            hit.damage = Math.Max(1, figure.hitPoints - 1);
            hit.luckBonusDamage = 0;
            hit.classBonusDamage = 0;
        }
    }

    /// <summary>The player can't lose: their figures take neither the last blow nor, when they are weak, any other.</summary>
    public IDisposable SparePlayer(BattleController battle)
    {
        // The party may not have gathered yet. Whoever comes to the front is spared from then on.
        HashSet<Character> spared = [];
        battle.CharacterSwappedIn += Notice;
        foreach (Character figure in battle.playerParty) Notice(figure);
        return OnEnd(() =>
        {
            battle.CharacterSwappedIn -= Notice;
            foreach (Character figure in spared) figure.IncomingDamage -= Soften;
        });

        void Notice(Character figure)
        {
            if (battle.playerParty.Contains(figure) && spared.Add(figure)) figure.IncomingDamage += Soften;
        }

        static void Soften(DamageResult hit)
        {
            if (hit.target is not { } figure || figure.hitPointsRatio > SparedHealth && hit.totalDamage < figure.hitPoints) return;
            hit.damage = hit.luckBonusDamage = hit.classBonusDamage = 0;
        }
    }
}
