/*
 * Works out from the given and completed missions which one the player should have now, and adds
 * it. The check picks a case by which city's first mission was given. CheckStoryPath then looks up
 * the last completed story mission in that path and takes the one after it, while GiveHomecoming
 * handles saves with both paths begun. Whatever is chosen goes through Give, which also supplies
 * an item that one mission needs.
 */
namespace Figwick.Story;

/// <summary>After the first city a player always has the next mission of their path. A save that has lost it gets it back.</summary>
public static class MissionIntegrityChecker
{
    /// <summary>
    /// These are mission uids, except IceBulb, which is the uid of an item.
    /// </summary>
    const int LastOfFirstCity = 101;
    const int FirstInDuskeron = 98;
    const int FirstInSolandria = 105;
    const int OnToSolandria = 119;
    const int OnToDuskeron = 94;
    const int LastInDuskeron = 103;
    const int LastInSolandria = 113;
    const int HomeAgain = 120;
    const int NeedsIceBulb = 93;
    const int IceBulb = 55;

    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;

    public static void CheckStoryMissionIntegrityForPlayer(Player player)
    {
        if (!player.HasMissionCompleted(LastOfFirstCity)) return;
        // The order of cases matters: with both first missions given, the later branches would
        // follow just one path. In those branches a completed mission that leads on to the other
        // city shows where the player began, so 98 given with 94 completed means the Solandria
        // path.
        if (IsOnBothTrails()) GiveHomecoming(player);
        else if (WasGiven(FirstInDuskeron)) CheckStoryPath(player, isDuskeron: !player.HasMissionCompleted(OnToDuskeron));
        else if (WasGiven(FirstInSolandria)) CheckStoryPath(player, isDuskeron: player.HasMissionCompleted(OnToSolandria));
        else Give(player, player.HasTriggered("visited_Duskeron") ? FirstInDuskeron : FirstInSolandria);

        // In saves of older versions the paths of both cities may have begun. In newer ones a mission that leads to the second city comes
        // first.
        bool IsOnBothTrails() =>
            WasGiven(FirstInDuskeron) && WasGiven(FirstInSolandria)
            && !WasGiven(OnToSolandria) && !WasGiven(OnToDuskeron) && !WasGiven(HomeAgain);

        bool WasGiven(int uid) => player.HasActiveMission(uid) || player.HasMissionCompleted(uid);
    }

    static void GiveHomecoming(Player player)
    {
        // Until both cities are finished nothing is given, and neither path is checked.
        if (player.HasMissionCompleted(LastInDuskeron) && player.HasMissionCompleted(LastInSolandria)) Give(player, HomeAgain);
    }

    static void CheckStoryPath(Player player, bool isDuskeron)
    {
        StoryMissionPaths paths = GameManager.instance.storyMissionPaths;
        (string city, int[] path) = isDuskeron ? ("DUSKERON", paths.duskeronPath) : ("SOLANDRIA", paths.solandriaPath);
        Log.Info($"PLAYER STARTED IN {city}");
        // Searches from the end of the list, passing over side missions and uids that the database
        // doesn't know.
        if (player.completedMissions.FindLast(done => Communications.GetMission(done.uid)?.type == MissionType.Story) is not { } last)
            return;
        Log.Info($"Last story mission completed was \"{Communications.GetMission(last.uid)!.title}\"");
        int place = Array.IndexOf(path, last.uid);
        // In a path of five, place 2 gives the entry at 3. Place 4 is the end and -1 means not in
        // this path, so both give nothing.
        if (place >= 0 && place + 1 < path.Length) Give(player, path[place + 1]);
    }

    static void Give(Player player, int missionUID)
    {
        if (Communications.GetMission(missionUID) is not { } mission) return;
        Log.Info($"Current story mission should be \"{mission.title}\"");
        // The item is added only when the player has none, so repeated checks don't pile up
        // copies.
        if (missionUID == NeedsIceBulb && player.GetItemCount(IceBulb) == 0)
        {
            Log.Info("Adding the \"Ice Bulb\" quest item to the player's inventory");
            player.AddItem(IceBulb, 1);
        }
        player.AddMission(missionUID);
    }
}
