using Xunit.Abstractions;

namespace Figwick.Game.Tests.Story;

// Two classes, so that both run at the same time.
public static class PlaythroughTests
{
    public sealed class InOneSitting(ITestOutputHelper output)
    {
        [Fact]
        public void Every_mission_can_be_done_from_a_new_game_with_the_story_first()
        {
            using var player = new StoryPlayer(output.WriteLine);
            player.PlayAll();
        }
    }

    public sealed class WithRestarts(ITestOutputHelper output)
    {
        [Fact]
        public void Nothing_is_lost_or_paid_twice_when_the_game_is_closed_at_each_step_and_errands_come_first()
        {
            using var player = new StoryPlayer(output.WriteLine) { QuitsAtEachStep = true, PutsTheStoryOff = true };
            player.PlayAll();
        }
    }
}
