namespace Figwick.Battle;

/// <summary>A press that only brings an ability nearer: all but the last one.</summary>
public sealed class AbilityScript_Charge : AbilityScript
{
    public override IEnumerator<Wait> Play()
    {
        PlayState($"{abilityData.animName} charge");
        yield break;
    }
}
