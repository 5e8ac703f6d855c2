namespace Figwick.Battle;

/// <summary>A press that only brings an ability nearer: all but the last one.</summary>
public sealed class AbilityScript_Charge : AbilityScript
{
    public override IEnumerator<Wait> Play() => throw new NotSupportedException("comes with the ability scripts");
}
