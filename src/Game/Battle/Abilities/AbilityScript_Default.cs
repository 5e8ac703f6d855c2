namespace Figwick.Battle;

/// <summary>Plays the caster's animation, and lets the ability work when that says "hit".</summary>
public class AbilityScript_Default : AbilityScript
{
    public override IEnumerator<Wait> Play() => throw new NotSupportedException("comes with the ability scripts");
}
