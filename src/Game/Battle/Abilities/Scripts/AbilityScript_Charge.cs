namespace Figwick.Battle;

/// <summary>Plays a press on an ability that needs several. The last press plays the ability itself instead.</summary>
public sealed class AbilityScript_Charge : AbilityScript
{
    public override IEnumerator<Wait> Play()
    {
        PlayState($"{abilityData.animName} charge");
        yield break;
    }
}
