namespace Figwick.Battle;

/// <summary>
/// Steals life: the caster gets a part of what the "hit" took when the animation says "heal". Of a whole team it gets each one's
/// part by itself, at "heal1", "heal2" and "heal3".
/// </summary>
public sealed class AbilityScript_MindControl : AbilityScript
{
    /// <summary>The target's part comes first.</summary>
    List<int> _stolen = [];

    bool IsForTeam => abilityData.targetCount == TargetCount.All;

    public override string[] awaitedWords => ["hit", IsForTeam ? "heal1" : "heal"];
    protected override string usualState => "mind control";

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        (string what, string argument) = Split(evt);
        switch (what)
        {
            case "hit":
                Steal();
                if (argument == "shake") ShakeCamera(evt.Number);
                break;
            case "heal" when !IsForTeam: Take(0); break;
            case "heal1" when IsForTeam: Take(0); break;
            case "heal2" when IsForTeam: Take(1); break;
            case "heal3" when IsForTeam: Take(2); break;
        }
    }

    void Steal()
    {
        AbilityShinyEffect? shiny = isAbilityShiny ? abilityData.shinyEffect : null;
        (int least, float part) = shiny is { effectType: AbilityShinyEffectType.ModifyAbilityValues }
            ? (shiny.intValue2, shiny.floatValue1) : (abilityData.minLifeSteal, abilityData.lifeStealPercent);
        List<Character> victims = [target.character!];
        if (IsForTeam)
            victims.AddRange(targetSide.party.Where(member => member != target.character && !BattleController.IsShapeless(member)));
        List<int> before = victims.ConvertAll(victim => victim.hitPoints);
        ProcessAbility();
        // Even a blow that was dodged steals the least amount.
        _stolen = [.. victims.Zip(before, (victim, had) => Math.Max(least, (int)MathF.Floor(part * (had - victim.hitPoints))))];
    }

    void Take(int victim)
    {
        if (_stolen.ElementAtOrDefault(victim) is > 0 and int amount && caster.character is { isAlive: true } thief)
            thief.DoHeal(new(null, thief, amount));
    }
}
