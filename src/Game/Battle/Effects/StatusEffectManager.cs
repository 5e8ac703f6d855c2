namespace Figwick.Battle;

/// <summary>The one way for effects into a battle.</summary>
public sealed class StatusEffectManager : Component
{
    static readonly WorldValue<StatusEffectManager?> _instance = new();

    public static StatusEffectManager instance =>
        _instance.Value ? _instance.Value : _instance.Value = new SceneObject("StatusEffectManager").AddComponent<StatusEffectManager>();

    public void AddCharacterStatusEffect(Character character, StatusEffect effect) => throw new NotSupportedException("comes with the effects");

    public void AddActionMeterStatusEffect(ActionMeter meter, StatusEffect effect) => throw new NotSupportedException("comes with the effects");
}
