namespace Figwick.Modes;

/// <summary>
/// Checks that the wheel can tell the rules apart, that no rule acts in every frame, and that every kind of figure that may wait behind a
/// door can fight.
/// </summary>
public sealed class ChallengeCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (ChallengeModeDatabase database in content.All<ChallengeModeDatabase>())
            foreach (string mistake in FindMistakes(database)) content.Report(database, mistake);
        foreach (ValdrenPointsLevel ranks in content.All<ValdrenPointsLevel>())
            if (ranks.levels.Exists(row => row.amount <= 0))
                content.Report(ranks, "a level that needs no points would be gained without end");
        foreach (CharacterDefinition kind in content.All<CharacterDefinition>())
            if (MayBeDrawnUnfit(kind)) content.Report(kind, "a challenge may draw it as an opponent, but it can't fight");
    }

    public static IEnumerable<string> FindMistakes(ChallengeModeDatabase database)
    {
        HashSet<string> icons = [];
        HashSet<int> uids = [];
        foreach (ChallengeModeDefinition rule in database.items)
        {
            ChallengeModeType type = rule.challengeModeType;
            if (!uids.Add(rule.uid)) yield return $"{type} needs a uid of its own";
            if (!icons.Add(rule.challengeModeSprite)) yield return $"{type} needs an icon of its own";
            if (HasTimeOfZero(type, rule.easyModeValues) || HasTimeOfZero(type, rule.hardModeValues))
                yield return $"{type} has a time of 0";
        }
    }

    public static bool MayBeDrawnUnfit(CharacterDefinition kind) =>
        ChallengeModeBattleRandomizor.MayEverBeDrawn(kind) && !kind.canUseInBattle;

    static bool HasTimeOfZero(ChallengeModeType type, ChallengeModeValues values) => values.timer <= 0 || type switch
    {
        ChallengeModeType.ChatteringTeeth or ChallengeModeType.HotPotato => values.floatValue1 <= 0 || values.floatValue2 <= 0,
        ChallengeModeType.SkillChill or ChallengeModeType.BossFight => values.floatValue1 <= 0,
        ChallengeModeType.KeepItClassy => values.floatValue2 <= 0,
        _ => false,
    };
}
