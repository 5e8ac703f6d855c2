namespace Figwick.Battle;

/// <summary>Missiles that come in three ways, taken in turn.</summary>
public sealed class AbilityScript_Rockets : AbilityScript_Missiles
{
    public override string[] states => ["rockets1", "rockets2", "rockets3"];
    protected override string state =>
        states[BattleController.instance!.GetAbilityUseCount(caster.character!, abilityData) % states.Length];
    protected override string explosionPath => "Prefabs/FX/RocketsExplosion_Tarnex";
}
