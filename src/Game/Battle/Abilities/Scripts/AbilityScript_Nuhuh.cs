namespace Figwick.Battle;

/// <summary>Washes all debuffs off the caster's team and all buffs off the other one, before the ability itself works.</summary>
public sealed class AbilityScript_Nuhuh : AbilityScript
{
    public override bool isOnceInARow => true;
    protected override string usualState => "nuhuh";

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text != "hit") return;
        if (casterSide.meter.HasStatusEffect<HealBuffBlocker>())
        {
            ShowMessage("BLOCKED", casterSide.meter);
            return;
        }
        Cleansing.Favour(casterSide);
        Cleansing.Show(GetCenterPosition(caster));
        ProcessAbility();
    }
}
