using Figwick.City;
using Figwick.Core;
using Figwick.Game.Tests.Monkeys;
using Figwick.Story;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Story;

// A class each, so that they run at the same time.
public static class PlaythroughTests
{
    /// <summary>Of the dice, for players who fight their battles. Without it each is won by a word, which is quicker.</summary>
    static readonly int? _seed = RandomHand.Setting("STORY_SEED");

    public sealed class InOneSitting(ITestOutputHelper output)
    {
        /// <summary>What one player doesn't get in a reasonable time.</summary>
        static readonly string[] _leftOut =
        [
            // Ten victories over other players. One is fought for here.
            "PV2_PIMBLEPVP",
            // The versus levels 15 and 50: some 60 and 400 victories.
            "PV2_CHALLENGEROFTHEPELMORIA", "PV2_MOVEOVERTALVIK",
        ];

        [Fact]
        public void Everything_can_be_done_in_one_game()
        {
            using var player = new StoryPlayer(output.WriteLine)
            {
                DoesEverything = _seed is null, IsFair = _seed is not null, Seed = _seed ?? 0,
            };
            player.PlayAll();
            // Whoever fights their battles shows what the story costs, and no more.
            if (_seed is not null) return;
            player.BeatFriend();
            Assert.Equal(_leftOut, GameManager.instance.achievementsDatabase.achievements.Select(row => row.id)
                .Where(id => !AchievementsDatabase.IsAchievementUnlocked(id)));
            // There is no ad server to speak to.
            Assert.Equal(["Warning: AdServerGameConfiguration is null!"], player.Warnings);
        }
    }

    public sealed class WithRestarts(ITestOutputHelper output)
    {
        [Fact]
        public void Nothing_is_lost_or_paid_twice_when_the_game_is_closed_at_each_step_and_errands_come_first()
        {
            using var player = new StoryPlayer(output.WriteLine)
            {
                QuitsAtEachStep = true, PutsTheStoryOff = true, FirstAbroad = CityName.Solandria, IsFair = _seed is not null, Seed = _seed ?? 0,
            };
            player.PlayAll();
        }
    }

    public sealed class OfALaterStory(ITestOutputHelper output)
    {
        [Theory, InlineData(false), InlineData(true)]
        public void The_player_uses_things_in_battle_and_goes_by_doors_talks_and_the_taxi(bool quitsAtEachStep)
        {
            using var content = new ContentOverlay("Playthrough/Journey", "Story/Maravel", "Story/Duskeron", "Story/Solandria");
            using var player = new StoryPlayer(output.WriteLine) { ContentFolder = content.Folder, QuitsAtEachStep = quitsAtEachStep };
            player.PlayAll();
        }
    }
}
