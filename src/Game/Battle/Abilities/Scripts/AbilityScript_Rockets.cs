namespace Figwick.Battle;

/// <summary>Missiles that come in three ways, taken in turn.</summary>
public sealed class AbilityScript_Rockets : AbilityScript_Missiles
{
    const int Ways = 3;

    protected override string stateName =>
        $"rockets{BattleController.instance!.GetAbilityUseCount(caster.character!, abilityData) % Ways + 1}";
    protected override string explosionPath => "Prefabs/FX/RocketsExplosion_Tarnex";
}
