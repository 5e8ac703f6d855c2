namespace Figwick.Battle;

/// <summary>
/// Throws a tofu into the battle, for the caster's side to collect. It comes out of the part of the caster's model that <c>stringValue1</c>
/// names.
/// </summary>
public sealed class AbilityScript_Tofu : AbilityScript_Default
{
    public override bool isOnceInARow => true;
    public override bool shinesOnHit => true;
    protected override string usualState => "tofu";

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (Split(evt).What == "hit") Throw();
        else base.HandleEventTriggered(evt);
    }

    void Throw()
    {
        SceneObject origin = caster.animator.Object.FindDescendant(abilityData.stringValue1) ?? caster.middle;
        Vector3 offset = abilityData.vector3Value1 * new Vector3(MathF.Sign(caster.Object.LocalScale.Z), 1, 0);
        BattleObjectManager.instance.SpawnTofuAt(ToInterface(origin.Position) + offset, casterSide.isPlayer);
        if (FiresShinyEffect(AbilityShinyEffectTriggerType.OnHit)) ProcessShinyEffect();
        PayHealth();
    }
}
