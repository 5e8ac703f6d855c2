namespace Figwick.Battle;

/// <summary>Weakens an ability that a side uses again and again, whichever of its figures does.</summary>
public sealed class DiminishingReturns
{
    /// <summary>
    /// The birthday bomb is planted by one ability and set off by another. Only setting it off is counted, and planting it weakens as much.
    /// </summary>
    const int SetOffBombUID = 274, PlantBombUID = 273;

    static readonly WorldValue<DiminishingReturns?> _instance = new();

    readonly BattleController _battle;
    DiminishedAbility _player, _enemy;

    /// <summary>The present battle's, or the last one's. None before the first battle.</summary>
    public static DiminishingReturns? instance => _instance.Value;

    public event Action? DiminishedAbilityUpdated;

    public DiminishingReturns(BattleController battleController)
    {
        _battle = battleController;
        foreach (ActionMeter meter in new[] { _battle.playerActionMeter, _battle.enemyActionMeter })
        {
            meter.AbilityFinished += HandleAbilityFinished;
            meter.ChannelFinished += HandleChannelAbilityFinished;
        }
        _instance.Value = this;
    }

    /// <summary>Listens no longer.</summary>
    public void Dispose()
    {
        foreach (ActionMeter meter in new[] { _battle.playerActionMeter, _battle.enemyActionMeter })
        {
            meter.AbilityFinished -= HandleAbilityFinished;
            meter.ChannelFinished -= HandleChannelAbilityFinished;
        }
    }

    /// <summary>The part that is lost, from 0 to 1.</summary>
    public float GetDiminishingReturnsFactor(Character character, AbilityData ability)
    {
        if (!ability.useDiminishingReturns || FindLast(character) is not { } last) return 0;
        int uid = ability.uid == PlantBombUID ? SetOffBombUID : ability.uid;
        if (last.AbilityUID != uid) return 0;
        return GameManager.instance.gameSettings.diminishingReturnsSettings
            .FindLast(row => row.uses <= last.Uses)?.effectPowerReduction ?? 0;
    }

    /// <param name="minValueReduction">What is lost at least, where anything is lost at all.</param>
    public float GetDiminishedValue(
        float initialValue, Character character, AbilityData ability, float minValueReduction, float minPossibleValue)
    {
        float factor = GetDiminishingReturnsFactor(character, ability);
        float value = Math.Max(minPossibleValue, (1 - factor) * initialValue);
        bool isUnchanged = MathF.Abs(value - initialValue) <= 1e-6f * Math.Max(value, initialValue);
        return initialValue > 0 && factor > 0 && isUnchanged ? Math.Max(minPossibleValue, value - minValueReduction) : value;
    }

    /// <inheritdoc cref="GetDiminishedValue(float, Character, AbilityData, float, float)"/>
    public int GetDiminishedValue(int initialValue, Character character, AbilityData ability, int minValueReduction, int minPossibleValue)
    {
        float factor = GetDiminishingReturnsFactor(character, ability);
        int value = Math.Max(minPossibleValue, (int)MathF.Round((1 - factor) * initialValue));
        return initialValue >= 1 && factor > 0 && value == initialValue
            ? Math.Max(minPossibleValue, initialValue - minValueReduction) : value;
    }

    void HandleAbilityFinished(ActionMeter meter, Character character, AbilityData ability)
    {
        // A channel has only begun now. It counts when it ends.
        if (ability.channelingData.speed <= 0) Count(character, ability);
    }

    void HandleChannelAbilityFinished(AbilityData ability, Character character)
    {
        if (ability.channelingData.speed > 0) Count(character, ability);
    }

    void Count(Character character, AbilityData ability)
    {
        if (ability.uid == PlantBombUID || FindLast(character) is not { } last) return;
        bool isSame = last.AbilityUID == ability.uid;
        BattleSide side = _battle.SideOf(character);
        if (ability.numChargesRequired != 0 && side.meter.GetAbilityChargeCount(character, ability) != 0)
            last = isSame ? last : new(ability.uid, 0);
        else if (!ability.useDiminishingReturns) last = new(ability.uid, 0);
        else last = new(ability.uid, isSame ? last.Uses + 1 : 1);
        if (side.isPlayer) _player = last;
        else _enemy = last;
        DiminishedAbilityUpdated?.Invoke();
    }

    /// <summary>Only for the two who stand in front.</summary>
    DiminishedAbility? FindLast(Character character)
    {
        if (character == _battle.playerCharacter.character) return _player;
        return character == _battle.enemyCharacter.character ? _enemy : null;
    }

    readonly record struct DiminishedAbility(int AbilityUID, int Uses);
}
