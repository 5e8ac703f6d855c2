namespace Figwick.Modes;

/// <summary>Finds what would leave a player stuck on a tournament's ladder, or without a prize that the tournament has promised.</summary>
public sealed class TournamentCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        List<CharacterDefinition> figures = [.. content.All<CharacterDefinition>()];
        HashSet<string> achievements = ["", .. content.All<AchievementData>().Select(achievement => achievement.id)];
        foreach (TournamentDefinition tournament in content.All<TournamentDefinition>())
        {
            if (tournament.rounds is not [{ type: TournamentRoundType.Battle }, ..])
                content.Report(tournament, "the first round is the final, and must be a battle");
            if (!achievements.Contains(tournament.achievementReward))
                content.Report(tournament, $"there is no achievement \"{tournament.achievementReward}\"");
            foreach (TournamentRound round in tournament.rounds)
                foreach (string mistake in round.type == TournamentRoundType.Tofu ? OfTofu(round) : OfBattle(round))
                    content.Report(round, mistake);
        }
        foreach ((string id, Func<CharacterDefinition, bool> fits) in TournamentRewards.PartyAchievements)
            if (figures.Count(kind => kind is { isActive: true, isSecret: false } && fits(kind)) < Player.MostInParty)
                foreach (AchievementData achievement in content.All<AchievementData>().Where(one => one.id == id))
                    content.Report(achievement, $"fewer than {Player.MostInParty} kinds on sale fit into the party that it asks for");

        static IEnumerable<string> OfBattle(TournamentRound round)
        {
            if (round.figures.Count == 0) yield return "the opponent has no figures";
            if (round.figures.Exists(figure => figure.characterUID < 0)) yield return "a figure has no name";
        }
    }

    static IEnumerable<string> OfTofu(TournamentRound round)
    {
        if (round.OfferedTofu(mayRevive: false).Count == 0) yield return "the tofu table has nothing for a party in which all live";
        if (round.tofuData.Count > Enum.GetValues<TournamentTofuType>().Length) yield return "there are more rows than kinds of tofu";
    }
}
