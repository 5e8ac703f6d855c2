namespace Figwick.Modes;

/// <summary>
/// The figure whose class beats the other's hits harder, and as soon as there is one, nobody may swap until a number has counted down.
/// </summary>
public sealed class KeepItClassyRule : ChallengeRule
{
    /// <summary>Seconds after which a buff that somebody took away comes back.</summary>
    const float ReapplyDelay = 1;

    CharacterStatBuff? _buff;
    float _timeToBuff, _timeToSwap;

    protected override void OnEnabled() => battle.BattleStarted += HandleBattleStarted;

    protected override void OnDisabled()
    {
        battle.BattleStarted -= HandleBattleStarted;
        foreach (BattleSide side in sides) side.meter.CharacterChanged -= Judge;
        LockSwaps(0);
    }

    protected override void OnStep()
    {
        if (!IsBattleFree) return;
        if (_timeToBuff > 0)
        {
            _timeToBuff -= Time.Delta;
            if (_timeToBuff <= 0) Judge();
        }
        if (_timeToSwap <= 0) return;
        float timeLeft = _timeToSwap - Time.Delta;
        if (MathF.Ceiling(timeLeft) == MathF.Ceiling(_timeToSwap)) _timeToSwap = timeLeft;
        else LockSwaps(timeLeft);
    }

    void HandleBattleStarted()
    {
        foreach (BattleSide side in sides) side.meter.CharacterChanged += Judge;
        Judge();
    }

    void Judge()
    {
        _buff?.Removed -= HandleBuffRemoved;
        _buff?.Remove();
        _buff = null;
        _timeToBuff = 0;
        if (Values is not { } values || Array.Find(sides, HasUpperHand) is not { } stronger)
        {
            LockSwaps(0);
            return;
        }
        Character figure = stronger.character.character!;
        _buff = new(
            figure, stronger.meter, CharacterStatType.Attack, statBonus: 0, statModifier: values.floatValue1, casterAccessory: null);
        _buff.Removed += HandleBuffRemoved;
        StatusEffectManager.instance.AddCharacterStatusEffect(figure, _buff);
        LockSwaps(values.floatValue2);
    }

    static bool HasUpperHand(BattleSide side) =>
        side.character.character is { } own && side.other.character.character is { } other
        && AbilityScript.IsStrongAgainst(own.characterClass, other.characterClass);

    void HandleBuffRemoved(StatusEffect _) => _timeToBuff = ReapplyDelay;

    /// <param name="seconds">At 0 or less both sides may swap again.</param>
    void LockSwaps(float seconds)
    {
        _timeToSwap = seconds;
        foreach (BattleSide side in sides)
        {
            Label timer = side.isPlayer ? battle.playerPortraitSwitcherTimer : battle.enemyPortraitSwitcherTimer;
            timer.Text = $"{MathF.Ceiling(seconds)}";
            timer.Object.SetActive(seconds > 0);
            if (seconds > 0) side.portraits.Hold(this);
            else side.portraits.Release(this);
        }
    }
}
