namespace Figwick.Battle;

// While a side's camera shows an ability that reaches a whole team, the rest of that team stands beside the one in front.
public abstract partial class AbilityScript
{
    const float LookTime = 0.25f;

    readonly List<BattleCharacter> _others = [];

    bool ReachesTeam => abilityData.targetCount == TargetCount.All;

    void StageTeam(BattleCamera camera)
    {
        camera.OffsetInStart += HandleOffsetInStart;
        camera.OffsetOutStart += HandleOffsetOutStart;
        // One's own team is in sight from the beginning, the others only come into it.
        if (abilityData.targetType == TargetType.Friendly) camera.OffsetInStart += HandleShowingTeam;
        else camera.OffsetInComplete += HandleShowingTeam;
        camera.OffsetOutComplete += HandleRemovingTeam;
    }

    void StopStagingTeam(BattleCamera camera)
    {
        camera.OffsetInStart -= HandleOffsetInStart;
        camera.OffsetOutStart -= HandleOffsetOutStart;
        camera.OffsetInStart -= HandleShowingTeam;
        camera.OffsetInComplete -= HandleShowingTeam;
        camera.OffsetOutComplete -= HandleRemovingTeam;
        _others.Clear();
    }

    void HandleOffsetInStart() => TurnLook(1);
    void HandleOffsetOutStart() => TurnLook(0);

    void TurnLook(float weight)
    {
        if (abilityData.type != AbilityType.Attack) return;
        BattleCharacter looking = target;
        Tween.To(() => looking.straightLookWeight, value => looking.straightLookWeight = value, weight, LookTime).Of(looking);
    }

    void HandleShowingTeam()
    {
        if (!ReachesTeam || abilityData.channelingData.speed > 0) return;
        _others.Clear();
        _others.AddRange(Bench.StepForward(targetSide, looksStraight: abilityData.targetType == TargetType.Enemy));
        casterSide.camera.ShowTeam(targetSide.camera);
    }

    void HandleRemovingTeam()
    {
        if (ReachesTeam) Bench.SendBack(_others);
    }

    /// <summary>
    /// An ability's small hits can take a figure's last health, but don't make it fall, and the last hit leaves out the dead. So those whom
    /// the small hits have killed fall here.
    /// </summary>
    protected void LetOthersFall()
    {
        foreach (BattleCharacter other in _others)
            if (other.character is { isDead: true }) other.PlayDeath();
    }
}
