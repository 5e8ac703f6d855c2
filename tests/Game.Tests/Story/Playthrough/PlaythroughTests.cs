using System.Collections.Concurrent;
using Figwick.City;
using Figwick.Core;
using Figwick.Game.Tests.Monkeys;
using Figwick.Story;
using Xunit.Abstractions;

namespace Figwick.Game.Tests.Story;

// A class each, so that they run at the same time.
public static class PlaythroughTests
{
    /// <summary>
    /// The seed of the dice for players who fight their battles. Without it the test simply wins each battle, which is quicker.
    /// </summary>
    static readonly int? _seed = RandomHand.Setting("STORY_SEED");

    public sealed class InOneSitting(ITestOutputHelper output)
    {
        /// <summary>The achievements that one player doesn't get in a reasonable time.</summary>
        static readonly string[] _leftOut =
        [
            // Ten victories over other players. One is fought for here.
            "PV2_PIMBLEPVP",
            // The versus levels 15 and 50: some 60 and 400 victories.
            "PV2_CHALLENGEROFTHEPELMORIA", "PV2_MOVEOVERTALVIK",
        ];

        /// <summary>
        /// Lessons that the player can't defy: those of the first battles, one about tofu, which not every battle has, and spare ones that
        /// the game doesn't use.
        /// </summary>
        static readonly string[] _otherLessons =
            ["BattlePart1", "PreBattlePart1", "BattlePart2", "BattleTofu", "ChipCity", "SpareAccessories", "SpareEnhancement"];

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
            Assert.InRange(player.LooksAtTheWay, 100, int.MaxValue);
            Assert.Empty(Resources.LoadAll<Figwick.Tutorial.Tutorial>("Data/Tutorials").Select(lesson => lesson.tutorialName)
                .Except(player.DefiedLessons).Except(_otherLessons));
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

    /// <summary>
    /// At moments that hurt: before cups that need six figures, in each city, in jail and before the last battle.
    /// <c>-e FOOL_SAVES=all</c> tries it at each story mission.
    /// </summary>
    public abstract class OfAFool(ITestOutputHelper output, CityName firstAbroad)
    {
        static readonly int[] _worstMoments = [8, 103, 112, 18, 36, 129];

        [Fact]
        public void Whoever_throws_everything_away_and_always_says_no_reaches_the_end()
        {
            using StoryPlayer player = MakeFool(output.WriteLine, _worstMoments);
            player.PlayAll();
            Assert.Equal(_worstMoments.Length, player.FollyCount);
        }

        [EverySaveFact]
        public void Wherever_that_happens_the_next_mission_can_still_be_done()
        {
            ConcurrentBag<(int Minutes, string Mission)> results = [];
            ConcurrentBag<string> failures = [];
            var beginnings = StorySaves.OfPath(firstAbroad).Where(save => save.Mission >= 0).DistinctBy(save => save.Mission);
            Parallel.ForEach(beginnings, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, beginning =>
            {
                using StoryPlayer player = MakeFool(static _ => { }, beginning.Mission);
                GameDriver.PutSave(player.Folder, beginning.Save);
                if (Record.Exception(() => player.GoOn(1)) is { } deadEnd)
                    failures.Add($"Mission {beginning.Mission}. {player.LastErrands}\n{deadEnd}");
                else results.Add(((int)player.MinutesSinceFolly, $"{beginning.Mission}"));
            });
            foreach ((int minutes, string mission) in results.OrderDescending())
                output.WriteLine($"{minutes,4} minutes to get over it at mission {mission}");
            Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
        }

        StoryPlayer MakeFool(Action<string> note, params int[] moments) => new(note)
        {
            IsFoolishAt = mission => moments.Contains(mission.uid), IsFair = _seed is not null, Seed = _seed ?? 0,
            LeavesSideMissions = true, FirstAbroad = firstAbroad,
        };
    }

    public sealed class OfAFoolUnderTheBed(ITestOutputHelper output) : OfAFool(output, CityName.Duskeron);
    public sealed class OfAFoolOnTheShelf(ITestOutputHelper output) : OfAFool(output, CityName.Solandria);

    sealed class EverySaveFactAttribute : FactAttribute
    {
        public EverySaveFactAttribute()
        {
            if (Environment.GetEnvironmentVariable("FOOL_SAVES") != "all") Skip = "Takes some minutes: -e FOOL_SAVES=all";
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
