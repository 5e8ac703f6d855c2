using Figwick.City;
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
        [Fact]
        public void Every_mission_can_be_done_from_a_new_game_with_the_story_first()
        {
            using var player = new StoryPlayer(output.WriteLine) { IsPupil = _seed is null, IsFair = _seed is not null, Seed = _seed ?? 0 };
            player.PlayAll();
            string[] earned = ["PV2_TALKOFTHETOWN", "PV2_CRUMBSOFWISDOM", "PV2_MINTNOMORE", "PV2_NOFIGUNTURNED"];
            Assert.All(earned, id => Assert.True(AchievementsDatabase.IsAchievementUnlocked(id), id));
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
