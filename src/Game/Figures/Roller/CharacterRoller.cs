namespace Figwick.Figures;

/// <summary>Makes figures of a given level by picking their rewards at random, level by level.</summary>
public static class CharacterRoller
{
    public const int maxChallengeModeHealth = 80;

    public static CharacterData RollCharacterData(CharacterDefinition charDef, int uid, int characterUID, int level) =>
        throw new NotSupportedException("comes with the roller");

    public static CharacterData RollCharacterDataChallengeMode(
        CharacterDefinition charDef, int uid, int characterUID, int level, bool hardMode) =>
        throw new NotSupportedException("comes with the roller");

    /// <summary>Rewrites the given record.</summary>
    public static void RollTournamentFigure(TournamentRoundFigureData figureData) =>
        throw new NotSupportedException("comes with the roller");

    public static CharacterData RollCharacterDataWeighted(
        CharacterDefinition charDef, int uid, int characterUID, int level, StatWeights statWeights, int overLevel) =>
        throw new NotSupportedException("comes with the roller");

    public static int BiasedRandom(int[] chances) => throw new NotSupportedException("comes with the roller");

    public static int Sum(int[] values) => throw new NotSupportedException("comes with the roller");

    public static int RandomRange(int min, int max) => throw new NotSupportedException("comes with the roller");
}
