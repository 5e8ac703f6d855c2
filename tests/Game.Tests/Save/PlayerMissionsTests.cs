/*
 * Follows missions from being given to being collected, along with the pin that marks one of them.
 * The constructor empties the list of open missions and writes each mission event into _told, so
 * that a test can check the order of events as well as the state. xUnit makes a new instance for
 * each test, so nothing in _told carries over.
 */
using Figwick.Save;
using Figwick.Story;

namespace Figwick.Game.Tests.Save;

public sealed class PlayerMissionsTests : PlayerTest
{
    readonly List<string> _told = [];

    public PlayerMissionsTests()
    {
        Player.activeMissions.Clear();
        Player.MissionAdded += (uid, isFromTalk) => _told.Add(isFromTalk ? $"told {uid}" : $"added {uid}");
        Player.MissionUpdated += uid => _told.Add($"updated {uid}");
        Player.MissionCompleted += uid => _told.Add($"completed {uid}");
        Player.MissionCollected += uid => _told.Add($"collected {uid}");
        Player.MissionPinned += uid => _told.Add($"pinned {uid}");
    }

    /// <summary>
    /// Registers the missions and hands them to the player in the order given, then forgets what
    /// that told, so that a test sees only the events of its own steps.
    /// </summary>
    void Give(params Mission[] missions)
    {
        foreach (Mission mission in missions) Player.AddMission(AddMission(mission).uid);
        _told.Clear();
    }

    [Fact]
    public void A_mission_goes_from_given_to_collected_once()
    {
        AddMission(new() { uid = 9000 });
        Player.AddDialogueMission(9000);
        // The mission is open already, so this second giving tells nothing.
        Player.AddMission(9000);
        Assert.Equal(["told 9000", "pinned 9000"], _told);

        _told.Clear();
        Player.CompleteMission(9000, autoCollect: false);
        Player.CollectMission(9000, notify: true);
        // The pin goes to -1 because no other mission is left to take it.
        Assert.Equal(["completed 9000", "updated 9000", "pinned -1", "collected 9000"], _told);
        Assert.True(Player.HasMissionCompleted(9000));

        // What has been collected can't be given again in this way.
        Player.AddMission(9000);
        Assert.Empty(Player.activeMissions);
    }

    [Fact]
    public void A_collected_mission_passes_its_pin_to_what_follows()
    {
        AddMission(new() { uid = 9003 });
        // 9002 is open as well, so the pin has two places to go, and the mission that 9001
        // activates must win.
        Give(new() { uid = 9001, activatesMission = 9003 }, new() { uid = 9002, type = MissionType.Side });

        Player.CompleteMission(9001, autoCollect: true);
        Assert.Equal(9003, Player.GetPinnedMission()!.uid);
        // The follower is added and pinned before 9001 is reported as done, and its pin is told
        // twice. When collecting at once, "collected" comes before "completed", the other way
        // round than in two separate steps.
        Assert.Equal(["added 9003", "pinned 9003", "updated 9001", "collected 9001", "completed 9001", "pinned 9003"], _told);
    }

    [Fact]
    public void The_next_leg_of_the_story_takes_the_pin_from_a_mission_on_the_side()
    {
        AddMission(new() { uid = 9003 });
        AddMission(new() { uid = 9004 });
        Give(new() { uid = 9001, activatesMission = 9003 }, new() { uid = 9002, type = MissionType.Side });
        Player.PinMission(9002);
        Player.CompleteMission(9001, autoCollect: true);
        Assert.Equal(9003, Player.GetPinnedMission()!.uid);
        // Nothing follows 9003, so the pin falls back to the side mission that is still open.
        Player.CompleteMission(9003, autoCollect: true);
        Assert.Equal(9002, Player.GetPinnedMission()!.uid);

        // A mission from a talk takes the pin from a side mission too.
        Player.AddDialogueMission(9004);
        Assert.Equal(9004, Player.GetPinnedMission()!.uid);
    }

    /// <summary>The game may be killed after any of them.</summary>
    [Fact]
    public void No_save_holds_a_mission_as_done_and_open_at_once()
    {
        AddMission(new() { uid = 9002 });
        Give(new Mission { uid = 9001, activatesMission = 9002 });
        int saves = 0;
        // Looks at the state at the moment of each save, since a wrong one in between would no
        // longer show at the end.
        Player.Saved += () =>
        {
            saves++;
            Assert.False(Player.HasMissionCompleted(9001) && Player.HasActiveMission(9001));
        };
        Player.CollectMission(9001, notify: true);
        // Without a save the check above would never have run.
        Assert.NotEqual(0, saves);
    }

    [Fact]
    public void Pinning_the_pinned_mission_pins_the_story_instead()
    {
        Give(new() { uid = 9001, type = MissionType.Side }, new() { uid = 9002, type = MissionType.Side }, new() { uid = 9003 });
        Player.PinMission(9002);
        Assert.Equal([9002], Player.activeMissions.Where(mission => mission.pinned).Select(mission => mission.uid));
        // The second call takes the pin off 9002 and gives it to 9003, the only one here that
        // isn't a side mission. It tells of 9002 once more before that.
        Player.PinMission(9002);
        Assert.Equal([9003], Player.activeMissions.Where(mission => mission.pinned).Select(mission => mission.uid));
        Assert.Equal(["pinned 9002", "pinned 9002", "pinned 9003"], _told);
    }

    [Fact]
    public void A_checklist_counts_what_is_done_already()
    {
        Give(new() { uid = 9001 }, new() { uid = 9002 });
        // Done but not collected is enough to count for the checklist.
        Player.CompleteMission(9001, autoCollect: false);
        Player.CompleteMission(9002, autoCollect: false);

        AddMission(new() { uid = 9003, sideType = MissionSideType.MissionChecklist, collectUIDS = [9001, 9002], amountNeeded = 2 });
        Player.AddMission(9003);
        // Both were done before the checklist came, so it starts at 2 of 2 and is complete at
        // once, with no further event needed.
        Assert.True(Player.GetMissionDataByType(MissionSideType.MissionChecklist) is { uid: 9003, completed: true, currentAmount: 2 });
    }

    [Fact]
    public void The_mission_of_the_day_comes_back_next_week()
    {
        List<string> progress = [];
        Player.DailyMissionWeeklyProgress += uid => progress.Add($"week {uid}");
        Player.DailyMissionCompleted += uid => progress.Add($"day {uid}");
        AddMission(new() { uid = 9000, type = MissionType.Side });
        var daily = new DailyMissionData { uid = 9000 };

        Player.SetCurrentDailyMission(daily);
        Player.AddMission(9000, isDaily: true);
        Player.CompleteMission(9000, autoCollect: true);
        // The week's progress is told before the day's completion.
        Assert.Equal(["week 9000", "day 9000"], progress);
        Assert.Equal(1, Player.playerStats.numDailyMissionsCompleted);
        Assert.Same(daily, Player.lastCompletedDailyMission);

        // New data with the same uid stands for the next time the mission comes up. Given as a
        // daily one it opens again, although it has been collected before.
        Player.SetCurrentDailyMission(new() { uid = 9000 });
        Player.AddMission(9000, isDaily: true);
        Assert.True(Player.HasActiveMission(9000));
    }
}
