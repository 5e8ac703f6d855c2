namespace Figwick.Modes;

/// <summary>An ability that has just been used is frozen for a while, so nobody wins with one alone.</summary>
public sealed class SkillChillRule : ChallengeRule
{
    const float DefaultDuration = 3;

    protected override void OnEnabled()
    {
        foreach (BattleSide side in sides) side.meter.AbilityUsed += Chill;
    }

    protected override void OnDisabled()
    {
        foreach (BattleSide side in sides) side.meter.AbilityUsed -= Chill;
    }

    static void Chill(ActionMeter meter, Character figure, AbilityData ability)
    {
        if (meter.HasStatusEffect<Immunity>()) return;
        StatusEffectManager.instance.AddCharacterStatusEffect(
            figure, new CharacterAbilityBlocker(figure, meter, ability, Values?.floatValue1 ?? DefaultDuration, casterAccessory: null));
    }
}
