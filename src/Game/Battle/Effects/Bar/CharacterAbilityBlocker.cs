/*
 * Listens to the meter's CharacterChanged and holds the ability's button only while the given
 * figure is in front. Each change first thaws the button held so far and then looks for one to
 * chill, so one blocker holds at most one button. Several blockers can share a button, so each
 * looks at the button property of the others before it resets the looks.
 */
namespace Figwick.Battle;

/// <summary>Chills the button of one ability, whenever its figure stands in front. Its time also passes on the bench.</summary>
public sealed class CharacterAbilityBlocker(
    Character character, ActionMeter meter, AbilityData ability, float duration, Accessory? casterAccessory)
    : TimedStatusEffect(duration, casterAccessory)
{
    SnowFlakeParticles? _snow;

    public AbilityButton? button { get; private set; }

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isStackable => true;

    protected override void InitEffect()
    {
        meter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        meter.CharacterChanged -= HandleCharacterChanged;
        Thaw();
    }

    void HandleCharacterChanged()
    {
        // With nobody in front, a chilled button stays as it is until a figure comes.
        if (meter.character?.character is not { } figure) return;
        Thaw();
        if (figure == character && meter.GetAbilityButton(ability.uid) is { } found) Chill(found);
    }

    void Chill(AbilityButton found)
    {
        button = found;
        button.Hold(this);
        button.SetStandardSprites();
        button.colorSet = new(ActionMeterFreeze.chilledColor);
        Vector3 place = new(0, button.uiItem.Object.LocalPosition.Y, -10);
        _snow = ObjectPool.GetObjectFromResourceBelow("Prefabs/GUI/Snowflake_PS", button.Object, place)?.GetComponent<SnowFlakeParticles>();
    }

    void Thaw()
    {
        AbilityButton? thawed = button;
        if (!thawed) return;
        _snow?.EndParticles();
        // Cleared before the search below, or this effect could find itself in the figure's list
        // and leave the button chilled.
        button = null;
        _snow = null;
        thawed.Release(this);
        // Whoever has just come in may have an ability of their own chilled in the same place.
        if (meter.character?.character?.statusEffects.Exists(Chills) == true) return;
        thawed.ResetColorSet();
        thawed.ResetSprites();

        bool Chills(StatusEffect effect) => effect is CharacterAbilityBlocker other && other.button == thawed;
    }
}
