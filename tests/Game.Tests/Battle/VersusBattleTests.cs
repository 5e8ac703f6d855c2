/*
 * Checks what a defeat does to the player's PvpData when the fight is lost, given up or cut off by
 * closing the game. Each test first marks the profile as being in a battle of some type with a
 * streak of 3, then ends the fight in its own way. AssertLoss compares the result with the rating
 * noted beforehand, and the amount lost is read from the settings.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Save;
using Figwick.Versus;

namespace Figwick.Game.Tests.Battle;

/// <summary>What a lost fight against other players costs, and what giving up does.</summary>
public sealed class VersusBattleTests : IDisposable
{
    const int Streak = 3;

    readonly Duel _duel = new(teamSize: 1, new AbilityData { uid = 9100, animName = "attack" });

    public void Dispose() => _duel.Dispose();

    [Theory]
    [InlineData(BattleType.Pvp, false, true, true)]
    [InlineData(BattleType.PvpCpu, false, true, false)]
    [InlineData(BattleType.Pvp, true, true, true)]
    [InlineData(BattleType.PvpCpu, true, true, false)]
    // One may walk out on a friend.
    [InlineData(BattleType.PvpFriend, true, false, false)]
    public void Losers_lose_their_streak_and_only_among_people_their_rating(BattleType type, bool givesUp, bool losesStreak, bool losesRating)
    {
        PvpData profile = Player.instance.pvpData;
        (profile.isInPvpBattle, profile.isInPvpBattleType, profile.currentWinStreak) = (true, type, Streak);
        BattleController.battleDefinition!.type = type;
        int rating = profile.skillRating;

        if (givesUp)
        {
            _duel.Game.Tap("Pause");
            // Has to come before the tap on Home, so that leaving loads an empty scene under that
            // name instead of the real one.
            _duel.Game.Replace("MorvaskMode", "Test/Empty");
            _duel.Game.Tap("PauseScreen/Home");
        }
        else
        {
            _duel.Figure.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
            _duel.Game.RunUntil(() => _duel.Battle.battleEnded);
            _duel.Game.Replace("MorvaskMode", "Test/Empty");
            _duel.Game.RunUntil(() => Scenes.ActiveName == "MorvaskMode");
        }

        AssertLoss(profile, losesStreak, losesRating ? rating - GameManager.instance.morvaskSettings.lossSkillRating : rating);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Closing_the_window_saves_no_loser_from_a_ranked_defeat(bool isStillFalling)
    {
        BattleController.battleDefinition!.type = BattleType.Pvp;
        PvpData profile = Player.instance.pvpData;
        (profile.isInPvpBattle, profile.isInPvpBattleType, profile.currentWinStreak) = (true, BattleType.Pvp, Streak);
        // Writes the mark of a running battle to the save, as the next start has only the save to
        // go by.
        Player.instance.Save();
        int rating = profile.skillRating;

        _duel.Figure.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        _duel.Game.Step();
        if (!isStillFalling) _duel.Game.RunUntil(() => _duel.Battle.battleEnded);
        _duel.Game.World.Quit();

        // Starting again with the same settings stands for the next launch. The profile is then
        // read anew from Player.instance, because the variable above belongs to the closed game.
        using var next = new GameDriver(_duel.Game.World.Settings);
        AssertLoss(Player.instance.pvpData, losesStreak: true, rating - GameManager.instance.morvaskSettings.lossSkillRating);
    }

    /// <summary>
    /// The mark of a running battle must be gone in every case, even when nothing was lost;
    /// otherwise the same fight could be counted again.
    /// </summary>
    static void AssertLoss(PvpData profile, bool losesStreak, int rating)
    {
        Assert.False(profile.isInPvpBattle);
        Assert.Equal((losesStreak ? 0 : Streak, losesStreak), (profile.currentWinStreak, profile.lastMatchIsLoss));
        Assert.Equal(rating, profile.skillRating);
    }
}
