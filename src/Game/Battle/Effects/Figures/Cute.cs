namespace Figwick.Battle;

/// <summary>Whoever hits a cute figure feels half of it, as soon as the battle goes on. Of several hits only the last one counts.</summary>
public sealed class Cute(Character character, ActionMeter actionMeter, float duration, Accessory? casterAccessory)
    : FigureStatusEffect(character, actionMeter, duration, casterAccessory)
{
    DamageResult? _resultToCounter;

    /// <summary>The damage that the attacker gets back for so much damage.</summary>
    public static int AnswerTo(int damage) => (int)MathF.Ceiling(0.5f * damage);

    public override void UpdateEffect()
    {
        if (!battle.waiting && _resultToCounter is { } hit)
        {
            _resultToCounter = null;
            Answer(hit.source!, AnswerTo(hit.totalDamage));
        }
        if (!isRemoved) base.UpdateEffect();
    }

    protected override void InitEffect()
    {
        base.InitEffect();
        character.DamageReceived += HandleDamageReceived;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        character.DamageReceived -= HandleDamageReceived;
    }

    protected override void ShowOn(BattleCharacter shown) => shown.LookCute(this);
    protected override void HideOn(BattleCharacter shown) => shown.StopLookingCute(this);

    void HandleDamageReceived(DamageResult result)
    {
        if (result is { source: not null, isDirect: true }) _resultToCounter = result;
    }

    static void Answer(Character attacker, int damage)
    {
        if (attacker.isAlive && damage > 0) attacker.DoDamage(new(damage, ImpactType.Small, isKillingBlow: true));
    }
}
