namespace Figwick.Battle;

/// <summary>Throws across the arena, which looks different from either side.</summary>
public sealed class AbilityScript_Waffles : AbilityScript_Default
{
    public override IEnumerator<Wait> Play()
    {
        string state = string.IsNullOrEmpty(abilityData.animName) ? "waffle" : abilityData.animName;
        PlayState(state + (casterSide.isPlayer ? " p1" : " p2"));
        yield break;
    }
}
