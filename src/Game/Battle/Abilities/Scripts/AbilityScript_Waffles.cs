namespace Figwick.Battle;

/// <summary>Throws something across the arena. That looks different from either side, so each side has an animation of its own.</summary>
public sealed class AbilityScript_Waffles : AbilityScript_Default
{
    public override IEnumerator<Wait> Play()
    {
        string state = string.IsNullOrEmpty(abilityData.animName) ? "waffle" : abilityData.animName;
        PlayState(state + (casterSide.isPlayer ? " p1" : " p2"));
        yield break;
    }
}
