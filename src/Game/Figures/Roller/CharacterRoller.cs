namespace Figwick.Figures;

/// <summary>Makes figures of a given level by picking their rewards at random, level by level.</summary>
public static class CharacterRoller
{
    public const int maxChallengeModeHealth = 80;

    public static CharacterData RollCharacterData(CharacterDefinition charDef, int uid, int characterUID, int level) =>
        new FigureRoll(charDef).RiseTo(Math.Min(level, charDef.levelTable.maxLevel)).ToCharacterData(uid, characterUID, level);

    /// <param name="hardMode">Offers health up to a limit of its own.</param>
    public static CharacterData RollCharacterDataChallengeMode(
        CharacterDefinition charDef, int uid, int characterUID, int level, bool hardMode)
    {
        var roll = new FigureRoll(charDef)
        {
            DrawStat = stats => BiasedRandom([.. stats.Select(ChallengeWeight)]),
            MostHitPoints = hardMode
                ? maxChallengeModeHealth - charDef.baseHitPointsOffset : charDef.GetStatCeiling(CharacterStatType.HitPoints),
        };
        return roll.RiseTo(Math.Min(level, charDef.levelTable.maxLevel)).ToCharacterData(uid, characterUID, level);
    }

    /// <summary>Rewrites the given record.</summary>
    public static void RollTournamentFigure(TournamentRoundFigureData figureData)
    {
        CharacterDefinition kind = GameManager.instance.characterDatabase.GetCharacter(figureData.characterUID)!;
        new FigureRoll(kind) { IsUnlimited = true }.RiseTo(Math.Min(figureData.level, kind.levelTable.maxLevel)).WriteTo(figureData);
    }

    /// <param name="overLevel">How many times more a figure of the highest level gets the last level's reward.</param>
    public static CharacterData RollCharacterDataWeighted(
        CharacterDefinition charDef, int uid, int characterUID, int level, StatWeights statWeights, int overLevel)
    {
        int rewarded = level < charDef.levelTable.maxLevel ? level : charDef.levelTable.maxLevel + overLevel;
        return new FigureRoll(charDef) { PickWeights = statWeights }.RiseTo(rewarded).ToCharacterData(uid, characterUID, level);
    }

    /// <summary>An index into the chances. The last one is a little more likely than it says.</summary>
    public static int BiasedRandom(int[] chances)
    {
        int rest = RandomRange(0, Sum(chances));
        for (int i = 0; i < chances.Length; i++)
        {
            rest -= chances[i];
            if (rest < 0) return i;
        }
        return chances.Length - 1;
    }

    public static int Sum(int[] values) => values.Sum();

    /// <summary>Both ends included. Rolls no dice when there is no choice.</summary>
    public static int RandomRange(int min, int max) => min == max ? min : Random.Range(min, max + 1);

    static int ChallengeWeight(CharacterStatType stat) => stat is CharacterStatType.HitPoints or CharacterStatType.Attack ? 30 : 20;
}
