namespace Figwick.Battle;

// While a side's camera shows an ability that reaches a whole team, the rest of that team stands beside the one in front.
public abstract partial class AbilityScript
{
    const float LookTime = 0.25f;

    readonly List<BattleCharacter> _others = [];

    bool ReachesTeam => abilityData.targetCount == TargetCount.All;

    void StageTeam(BattleCamera camera)
    {
        camera.OffsetInStart += LookStraight;
        camera.OffsetOutStart += LookAway;
        // One's own team is in sight from the beginning, the others only come into it.
        if (abilityData.targetType == TargetType.Friendly) camera.OffsetInStart += ShowTeam;
        else camera.OffsetInComplete += ShowTeam;
        camera.OffsetOutComplete += RemoveTeam;
    }

    void StopStagingTeam(BattleCamera camera)
    {
        camera.OffsetInStart -= LookStraight;
        camera.OffsetOutStart -= LookAway;
        camera.OffsetInStart -= ShowTeam;
        camera.OffsetInComplete -= ShowTeam;
        camera.OffsetOutComplete -= RemoveTeam;
        _others.Clear();
    }

    void LookStraight() => TurnLook(1);
    void LookAway() => TurnLook(0);

    void TurnLook(float weight)
    {
        if (abilityData.type != AbilityType.Attack) return;
        BattleCharacter looking = target;
        Tween.To(() => looking.straightLookWeight, value => looking.straightLookWeight = value, weight, LookTime).Of(looking);
    }

    void ShowTeam()
    {
        if (!ReachesTeam || abilityData.channelingData.speed > 0) return;
        _others.Clear();
        List<Character> party = targetSide.party;
        foreach (Character member in party.RoundFrom(party.IndexOf(target.character!) + 1).Take(party.Count - 1))
            if (!member.isDead && !BattleController.IsShapeless(member)) _others.Add(PlaceBesideTarget(member));
        casterSide.camera.ShowTeam(targetSide.camera);
    }

    BattleCharacter PlaceBesideTarget(Character member)
    {
        (Vector3 first, Vector3 second) = targetSide.isPlayer
            ? (Battle.thirdCharacterOffset, Battle.secondCharacterOffset) : (-Battle.secondCharacterOffset, -Battle.thirdCharacterOffset);
        BattleCharacter model = targetSide.TakeModel(member);
        model.Object.LocalPosition = target.Object.LocalPosition + (_others.Count == 0 ? first : second);
        model.Play("swap in", isAbilityAnimation: false);
        if (target.dancingWeight >= 1) model.dancingWeight = 1;
        else if (abilityData.targetType == TargetType.Enemy) model.straightLookWeight = 1;
        return model;
    }

    void RemoveTeam()
    {
        if (!ReachesTeam) return;
        // The way out takes longer than the ability.
        foreach (BattleCharacter other in _others) Battle.StartRoutine(Leave(other));
    }

    static IEnumerator<Wait> Leave(BattleCharacter model)
    {
        bool hasFallen = model.character!.isDead;
        if (!hasFallen) model.Play("swap out", isAbilityAnimation: false);
        yield return Battle.StartRoutine(BattleController.Watch(model, hasFallen ? "death" : "swap out"));
        model.character = null;
        ObjectPool.PoolObject(model.Object);
    }

    /// <summary>Small hits strike nobody down, and the last one no longer reaches those who are done for.</summary>
    protected void LetOthersFall()
    {
        foreach (BattleCharacter other in _others)
            if (other.character is { isDead: true }) other.PlayDeath();
    }
}
