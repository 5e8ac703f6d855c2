/*
 * Moves missions from activeMissions to completedMissions and keeps the pin on a sensible one,
 * with mail, news flashes and the daily mission alongside. A mission comes in through AddMission,
 * is marked by CompleteMission and leaves through CollectMission, whose MoveToCompleted may give
 * the next mission and so enter AddMission again. The records hold only progress; type, amounts
 * and successor are looked up by uid in Communications, which may not know a uid. Because one step
 * can set off others, the order of list changes, events and saves matters throughout.
 */
namespace Figwick.Save;

// Missions go from given (active) to completed to collected, which is when their reward is paid.
public sealed partial class Player
{
    static CommunicatorDatabase Communications => GameManager.instance.communicatorDatabase;

    /// <summary>Completed or not.</summary>
    public bool HasActiveMission(int missionUID) => GetMissionData(missionUID) is not null;
    /// <summary>Only those not completed yet.</summary>
    public bool HasActiveMissionOfSideType(MissionSideType sideType) =>
        GetMissionDatasByType(sideType).Exists(mission => !mission.completed);
    /// <summary>Completed and collected.</summary>
    public bool HasMissionCompleted(int missionUID) => GetMissionCompletedData(missionUID) is not null;
    public MissionCompletedData? GetMissionCompletedData(int missionUID) => completedMissions.Find(mission => mission.uid == missionUID);
    public MissionData? GetMissionData(int missionUID) => activeMissions.Find(mission => mission.uid == missionUID);
    public MissionData? GetMissionDataByType(MissionSideType sideType) => GetMissionDatasByType(sideType).GetFirstItem();
    /// <summary>
    /// A record whose uid has no definition compares null with the type and is left out.
    /// </summary>
    public List<MissionData> GetMissionDatasByType(MissionSideType sideType) =>
        activeMissions.FindAll(mission => Communications.GetMission(mission.uid)?.sideType == sideType);
    /// <summary>
    /// Collected records are skipped because MoveToCompleted gives the next mission while the old
    /// one is still in the list. Its pin must not count as taken then.
    /// </summary>
    public MissionData? GetPinnedMission() => activeMissions.Find(mission => mission is { pinned: true, collected: false });

    public void AddMission(int missionUID, bool isDaily = false) => AddMission(missionUID, isDaily, OnMissionAdded);
    public void AddDialogueMission(int missionUID) => AddMission(missionUID, isDaily: false, OnDialogueMissionAdded);

    void AddMission(int missionUID, bool isDaily, Action<int> announce)
    {
        // A uid in either list is refused without event or save, so a mission can't be given
        // twice. To give it again, its completed record has to be deleted first.
        if (HasActiveMission(missionUID) || HasMissionCompleted(missionUID)) return;
        if (Communications.GetMission(missionUID) is not { } mission) return;
        // If a side mission is pinned, the new mission of the story takes its place, so that the pin doesn't lead the player away from the
        // story.
        bool resumesStory = mission.type == MissionType.Story
            && (GetPinnedMission() is not { } pinned || Communications.GetMission(pinned.uid)?.type != MissionType.Story);
        MissionData record = NewRecord(mission, isDaily);
        activeMissions.Add(record);
        // The record is already in the list, so listeners can look it up. The pin is settled only
        // afterwards.
        announce(missionUID);
        if (activeMissions.Count == 1 || resumesStory) PinMission(missionUID);
        // A fresh record can start with progress from TickWhatIsDone. If that already meets the
        // amount, the mission is completed at once; allowSave is false because the Save below
        // stores everything together.
        if (record.currentAmount > 0)
        {
            if (record.currentAmount >= mission.amountNeeded) CommunicatorManager.instance.CompleteMission(record, allowSave: false);
            UpdateMission(missionUID);
        }
        Save();
    }

    /// <summary>
    /// Only builds the record; the caller puts it into activeMissions.
    /// </summary>
    MissionData NewRecord(Mission mission, bool isDaily)
    {
        var record = new MissionData { uid = mission.uid, active = true, isDaily = isDaily };
        record.Initialize();
        FitCounts(record, mission);
        TickWhatIsDone(record, mission);
        return record;
    }

    /// <summary>Gives the record a counter for each thing to do. When content has changed these, counting begins anew.</summary>
    static void FitCounts(MissionData record, Mission mission)
    {
        if (mission.sideType == MissionSideType.Battle)
            record.configBattleCounts = Fit(record.configBattleCounts, mission.battleConfigs?.Length ?? 0);
        if (mission.sideType == MissionSideType.Buy)
            record.counts = Fit(record.counts, mission.buyConfigs?.Length ?? 0);

        // A matching length keeps the counts. Otherwise they are dropped: counts of 2 and 1 for a
        // mission that now has three configs become 0, 0, 0.
        static int[] Fit(int[] counts, int length) => counts.Length == length ? counts : new int[length];
    }

    /// <summary>
    /// On a checklist every listed mission counts, whenever it was done. So does a cup of the story: older versions let players win it
    /// before its mission was given.
    /// </summary>
    void TickWhatIsDone(MissionData record, Mission mission)
    {
        // Sets the full amount, which makes AddMission complete the mission as soon as it is
        // given.
        if (mission is { type: MissionType.Story, sideType: MissionSideType.Tournament, tournamentDef: { } cup }
            && HasCompletedTournament(cup))
            record.currentAmount = mission.amountNeeded;
        if (mission.sideType != MissionSideType.MissionChecklist) return;
        foreach (int uid in mission.collectUIDS.Except(record.collectedUIDs).ToList())
        {
            // A listed mission that is completed but not yet collected counts too. With 4, 5 and 6
            // listed, 4 already in collectedUIDs and only 5 done since, the amount rises by one
            // and 6 stays open.
            if (!HasMissionCompleted(uid) && GetMissionData(uid) is not { completed: true }) continue;
            record.collectedUIDs.Add(uid);
            record.currentAmount++;
        }
    }

    public void CompleteMission(int missionUID, bool autoCollect)
    {
        if (autoCollect)
        {
            // Has to be read before CollectMission, which removes the record.
            bool wasPinned = GetMissionData(missionUID) is { pinned: true };
            CollectMission(missionUID, notify: true);
            OnMissionCompleted(missionUID);
            if (wasPinned) PinFirstMissionIfAvailable(missionUID);
        }
        // After a collection above, the record has left the list and this finds nothing. It serves
        // missions that stay to be collected, and the test for completed keeps the event from
        // being raised twice.
        if (activeMissions.Find(mission => mission.uid == missionUID && !mission.completed) is { } record)
        {
            Log.Info("Complete Mission J");
            record.completed = true;
            OnMissionCompleted(missionUID);
            if (record.pinned) PinFirstMissionIfAvailable(missionUID);
        }
        Save();
    }

    /// <summary>
    /// Doesn't test whether the mission was completed; that is up to the caller. A false notify
    /// silences MissionUpdated alone, while MissionCollected is raised either way.
    /// </summary>
    public void CollectMission(int missionUID, bool notify)
    {
        Mission? mission = Communications.GetMission(missionUID);
        if (GetMissionData(missionUID) is { } record)
        {
            // Moving the mission may save halfway, and the file would then hold it as done and open at once.
            HoldSaving(record);
            /// <summary>
            /// A listener called during the move may throw. Without the finally, saving would then
            /// stay held.
            /// </summary>
            try
            {
                MoveToCompleted(record, mission);
            }
            finally
            {
                ReleaseSaving(record);
            }
            if (notify) OnMissionUpdated(missionUID);
        }
        // While MoveToCompleted passes on the pin, the old record is still in the list, so
        // PinFirstMissionIfAvailable finds no other mission and raises nothing. The -1 for an
        // emptied list therefore comes from here.
        if (activeMissions.Count == 0) OnMissionPinned(-1);
        OnMissionCollected(missionUID);
        Communicator.instance?.CheckCollectedMissionNewsFlashes();
        if (mission?.type == MissionType.Side) CheckIfAllSideMissionsComplete();
        Save();
    }

    void MoveToCompleted(MissionData record, Mission? mission)
    {
        record.collected = true;
        // Stored before the next mission is given, so that a checklist that follows already counts
        // this one. The days per city are the starting point from which news flashes count their
        // delay.
        completedMissions.Add(new()
        {
            uid = record.uid,
            dayCompleted = currentDay,
            maravelDayCompleted = GetDaysPassedInCity(CityName.Maravel),
            duskeronDayCompleted = GetDaysPassedInCity(CityName.Duskeron),
            solandriaDayCompleted = GetDaysPassedInCity(CityName.Solandria),
        });
        if (record.isDaily) CompleteDailyMission(currentDailyMission, debugCompleted: false);
        // The mission that follows is given first, so that it may be pinned in this one's place.
        if (mission is { activatesMission: >= 0 }) AddMission(mission.activatesMission);
        // If a story mission that follows took the pin in AddMission, PinMission has already
        // cleared this flag and the step is skipped. Otherwise the pin goes to another mission
        // here.
        if (record.pinned) PinFirstMissionIfAvailable(record.uid);
        activeMissions.Remove(record);
    }

    /// <summary>Completes and collects a mission without any reward screen, whether or not it was given before.</summary>
    public void SilentlyCompleteMission(int missionUID, bool save)
    {
        Log.Info($"Silently Complete Mission: {missionUID}");
        if (HasMissionCompleted(missionUID)) return;
        MissionData? record = GetMissionData(missionUID);
        if (record is null)
        {
            if (Communications.GetMission(missionUID) is not { } mission) return;
            record = NewRecord(mission, isDaily: false);
            if (mission.sideType == MissionSideType.DailyMissionCount) record.currentAmount = mission.amountNeeded;
            // Goes into the list without MissionAdded or a pin, because CollectMission moves only
            // what it finds there.
            activeMissions.Add(record);
        }
        record.completed = true;
        CollectMission(missionUID, notify: false);
        if (save) Save();
    }

    /// <summary>
    /// Drops the mission without recording it as completed, so AddMission can give it again. The
    /// pin is passed on before the removal.
    /// </summary>
    public void RemoveMission(int missionUID)
    {
        Log.Info($"REMOVE MISSION {missionUID}");
        if (GetMissionData(missionUID) is { } record)
        {
            if (record.pinned) PinFirstMissionIfAvailable(missionUID);
            activeMissions.Remove(record);
        }
        OnMissionUpdated(missionUID);
    }

    public void DeleteCompletedMission(int missionUID)
    {
        if (GetMissionCompletedData(missionUID) is { } record) completedMissions.Remove(record);
    }

    /// <summary>
    /// Changes nothing in the record; it only tells listeners to read it again.
    /// </summary>
    public void UpdateMission(int missionUID)
    {
        if (HasActiveMission(missionUID)) OnMissionUpdated(missionUID);
    }

    public void ViewMission(int missionUID)
    {
        if (GetMissionData(missionUID) is not { } record) return;
        record.viewed = true;
        OnMissionViewed(missionUID);
    }

    /// <summary>Unpins it when it is pinned. A mission that is the only one is always pinned.</summary>
    public void PinMission(int missionUID)
    {
        if (activeMissions is [var only])
        {
            only.pinned = true;
            OnMissionPinned(only.uid);
            return;
        }
        // Despite its name, this is true when the mission is pinned at the start, in which case
        // the call takes the pin away. Listeners then hear of this uid first and of the mission
        // that replaces it second.
        bool isUnpinned = GetMissionData(missionUID) is { pinned: true };
        foreach (MissionData mission in activeMissions) mission.pinned = mission.uid == missionUID && !isUnpinned;
        OnMissionPinned(missionUID);
        if (isUnpinned && missionUID > 0) PinFirstMissionIfAvailable(missionUID);
    }

    /// <summary>The story comes before everything else.</summary>
    public void PinFirstMissionIfAvailable(int unpinnedMissionUID)
    {
        if (activeMissions.Count == 0)
        {
            OnMissionPinned(-1);
            return;
        }
        // The named mission is left out of the loop below as well, so its own flag stays. A
        // finished mission can thus still be marked as pinned while it waits, and it passes the
        // pin on once more when it is collected.
        List<MissionData> others = activeMissions.FindAll(mission => mission.uid != unpinnedMissionUID);
        // With a side mission 3, a story mission 8 and a side mission 5 in the list, unpinning 3
        // picks 8. Without 8 it picks 5, the first one left.
        MissionData? next = others.Find(mission => Communications.GetMission(mission.uid)?.type == MissionType.Story)
            ?? others.GetFirstItem();
        if (next is null) return;
        // A mission that took the pin while a finished one waited to be collected gives it up to the one that follows.
        foreach (MissionData other in others) other.pinned = other == next;
        OnMissionPinned(next.uid);
    }

    public void CheckIfAllSideMissionsComplete()
    {
        List<Mission> missions = Communications.GetAllSideMissions(includeDailyMissions: false);
        // TrueForAll is true for an empty list, hence the test of the count. Daily missions are
        // left out; their completed records are deleted when the day's mission changes.
        if (missions.Count > 0 && missions.TrueForAll(mission => HasMissionCompleted(mission.uid)))
            AchievementsDatabase.UnlockAchievementId("PV2_NOFIGUNTURNED", 0, 0);
    }

    public void AddMail(int mailUID)
    {
        if (GetMailData(mailUID) is null) activeMail.Add(new() { uid = mailUID });
        OnMailAdded(mailUID);
    }

    public void ViewMail(int mailUID)
    {
        if (GetMailData(mailUID) is { } mail) mail.viewed = true;
        OnMailViewed(mailUID);
    }

    public MailData? GetMailData(int mailUID) => activeMail.Find(mail => mail.uid == mailUID);
    public int GetMailIndex(int mailUID) => activeMail.FindIndex(mail => mail.uid == mailUID);

    public void AddNewsFlash(int newsFlashUID)
    {
        // A second record would restart the flash's days, so a known uid is ignored, as is one
        // without a definition.
        if (GetNewsFlashData(newsFlashUID) is not null || Communications.GetNewsFlash(newsFlashUID) is not { } flash) return;
        _newsFlashes.Add(new()
        {
            uid = newsFlashUID,
            dayActive = GetDaysPassedInCity(flash.cityName),
            timeActive = currentTime,
            active = true,
        });
    }

    public void CompleteNewsFlash(int newsFlashUID)
    {
        if (GetNewsFlashData(newsFlashUID) is not { } record || Communications.GetNewsFlash(newsFlashUID) is not { } flash) return;
        record.completed = true;
        record.dayCompleted = GetDaysPassedInCity(flash.cityName);
        record.timeCompleted = Time.LocalNow;
    }

    public NewsFlashData? GetNewsFlashData(int newsFlashUID) => _newsFlashes.Find(flash => flash.uid == newsFlashUID);
    public bool HasCompletedNewsFlash(int newsFlashUID) => GetNewsFlashData(newsFlashUID) is { completed: true };

    /// <summary>Nothing stays of the mission before, so that its uid can be given again on another day.</summary>
    public void SetCurrentDailyMission(DailyMissionData? newCurrentDailyMission)
    {
        if (currentDailyMission is { } old)
        {
            RemoveMission(old.uid);
            DeleteCompletedMission(old.uid);
        }
        // Only names the mission of the day; giving it takes AddMission with isDaily.
        // MoveToCompleted reads this field when a daily mission is collected, so it must be set by
        // then.
        currentDailyMission = newCurrentDailyMission;
    }

    public void CompleteDailyMission(DailyMissionData? dailyMissionData, bool debugCompleted)
    {
        if (dailyMissionData is null) return;
        Log.Info("Complete Daily Mission...");
        // Time, count and last mission are stored before the two events, so that listeners read
        // the new state.
        dailyMissionData.RecordCompletedTime();
        playerStats.numDailyMissionsCompleted++;
        lastCompletedDailyMission = dailyMissionData;
        DailyMissionWeeklyProgress?.Invoke(dailyMissionData.uid);
        DailyMissionCompleted?.Invoke(dailyMissionData.uid);
    }
}
