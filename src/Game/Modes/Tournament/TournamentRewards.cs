namespace Figwick.Modes;

/// <summary>What winning a whole tournament brings. Coins and experience aren't among it: each battle pays its own.</summary>
static class TournamentRewards
{
    /// <summary>For a party of which every figure fits.</summary>
    internal static readonly (string Id, Func<CharacterDefinition, bool> Fits)[] PartyAchievements =
    [
        ("PV2_THROWBACKVORLANS", kind => kind.tags.Contains("80s") || kind.tags.Contains("Radical")),
        ("PV2_LEAGUEOFCUTENESS", kind => kind.characterClass == CharacterClass.Cute),
        ("PV2_PIMBLEMEANIES", kind => kind.tags.Contains("Villain")),
    ];

    /// <summary>Gives all of it, saves, and tells which figures there are to show.</summary>
    internal static List<FigurePrize> Grant(TournamentDefinition tournament)
    {
        Player player = Player.instance;
        foreach ((string id, Func<CharacterDefinition, bool> fits) in PartyAchievements)
            if (player.activeParty.TrueForAll(figure => fits(figure.characterDefinition)))
                AchievementsDatabase.UnlockAchievementId(id, 0, 0);
        if (tournament.achievementReward != "") AchievementsDatabase.UnlockAchievementId(tournament.achievementReward, 0, 0);
        IEnumerable<CharacterRewardData> rewards = tournament.figureRewards
            .Select(static figure => new CharacterRewardData(figure.characterUID) { characterLvl = figure.characterLvl });
        List<FigurePrize> figures = [.. rewards.Select(FigurePrize.Grant).OfType<FigurePrize>()];
        if (!TournamentController.isDebugTournament)
        {
            CommunicatorManager.instance.UpdateMissionWithTargetMessage(tournament.tournamentName, 1);
            player.AddCompletedTournament(tournament);
        }
        player.Save();
        return figures;
    }
}
