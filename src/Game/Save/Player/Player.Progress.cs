/*
 * Records what the player has done and how far the calendar has moved, and answers questions about
 * it. Triggers, defeated figures, tournaments and shop purchases sit in the player's own
 * collections, while conversations, glints and keys are numbers in SaveUtility under their bare
 * names. The calendar has one current day and time plus a day count per city; news flashes are
 * timed by the city's count and can stop IncreaseCurrentTime from moving the clock.
 * AddCompletedTournament calls Save itself, and the other methods here don't.
 */
namespace Figwick.Save;

// Story flags, the calendar, tournaments, the versus mode and what the shops have sold.
public sealed partial class Player
{
    public void SetTrigger(string trigger)
    {
        // Add returns false for a trigger that is already there, so listeners hear of it once
        // until it is unset.
        if (triggers.Add(trigger)) OnTriggerSet(trigger);
        else Log.Info($"Trigger '{trigger}' has already been set");
    }

    public void UnsetTrigger(string trigger)
    {
        if (triggers.Remove(trigger)) OnTriggerUnset(trigger);
    }

    public bool HasTriggered(string trigger) => triggers.Contains(trigger);

    public void AddToDefeatedNPCs(string? npcGUID)
    {
        if (string.IsNullOrEmpty(npcGUID) || HasDefeatedNPC(npcGUID)) return;
        defeatedNPCs.Add(npcGUID);
        DefeatedNPC?.Invoke(npcGUID);
    }

    public bool HasDefeatedNPC(string npcGUID) => defeatedNPCs.Contains(npcGUID);
    public void ClearDefeatedNPCs() => defeatedNPCs.Clear();

    public void TrackConversationPlayed(Conversation conversation)
    {
        // The name is the key, so renaming a conversation makes it count as not played. Names must
        // also differ from glint guids and key names, which go to SaveUtility without a prefix.
        if (SaveUtility.GetInt(conversation.Name) != 0) return;
        SaveUtility.SetInt(conversation.Name, 1);
        OnConversationPlayed(conversation);
    }

    public bool IsConversationPlayed(Conversation conversation) => SaveUtility.GetInt(conversation.Name) == 1;

    public void CollectGlint(string guid, int dayCollected) => SaveUtility.SetInt(guid, dayCollected);
    /// <summary>
    /// Day 0 is a valid day, so -1 stands for not collected, both as the default and as the value
    /// that clearing writes.
    /// </summary>
    public bool HasCollectedGlintGUID(string guid) => SaveUtility.GetInt(guid, -1) >= 0;
    public int GetCollectedGlintGUIDDay(string guid) => SaveUtility.GetInt(guid);
    public void ClearCollectedGlintGUID(string guid) => SaveUtility.SetInt(guid, -1);

    public void AddToKeyTotal(string keyName) => SetKeyTotal(keyName, TotalForKey(keyName) + 1);
    /// <summary>
    /// Stops at 0, but raises the event even when the total was 0 already.
    /// </summary>
    public void RemoveFromKeyTotal(string keyName) => SetKeyTotal(keyName, Math.Max(0, TotalForKey(keyName) - 1));
    public int TotalForKey(string keyName) => SaveUtility.GetInt(keyName);

    void SetKeyTotal(string keyName, int total)
    {
        SaveUtility.SetInt(keyName, total);
        OnGameKeyTotalChange();
    }

    public void AddUnlockedTunnel(string guid) => AddOnce(_unlockedTunnels, guid);
    public bool HasUnlockedTunnel(string guid) => _unlockedTunnels.Contains(guid);
    public void AddViewedLibraryCharacter(int uid) => AddOnce(_viewedLibraryCharacters, uid);
    public bool HasViewedLibraryCharacter(int uid) => _viewedLibraryCharacters.Contains(uid);
    public int GetViewedLibraryCharacterCount() => _viewedLibraryCharacters.Count;

    public void SetCurrentDay(int day) => currentDay = day;
    public void SetCurrentTime(int time) => currentTime = time;

    public void SetDaysPassedInCity(CityName city, int day)
    {
        // Replaces an existing entry so that a city appears only once. GetDaysPassedInCities
        // builds a dictionary from this list, and a doubled city would make that throw.
        int index = _daysPassedInCity.FindIndex(days => days.Key == city);
        if (index < 0) _daysPassedInCity.Add(new(city, day));
        else _daysPassedInCity[index] = new(city, day);
    }

    public void SetDaysPassedInCity(Dictionary<CityName, int> daysPassedInCities)
    {
        foreach ((CityName city, int day) in daysPassedInCities) SetDaysPassedInCity(city, day);
    }

    public int GetDaysPassedInCity(CityName city)
    {
        // Asking about an unknown city adds it with 0 days, so this read can change the list.
        if (!_daysPassedInCity.Exists(days => days.Key == city)) _daysPassedInCity.Add(new(city, 0));
        return _daysPassedInCity.Find(days => days.Key == city).Value;
    }

    public Dictionary<CityName, int> GetDaysPassedInCities() => new(_daysPassedInCity);

    /// <summary>Never skips into or past a news flash that is due. While one lasts, it only skips to after its end.</summary>
    public void IncreaseCurrentTime(int increaseTime)
    {
        int newTime = currentTime + increaseTime;
        // One flash in the way refuses the whole step; time isn't moved part of the way.
        List<NewsFlash> inTheWay = Communications.newsFlashes.FindAll(flash => IsDueToday(flash) && IsInTheWay(flash, newTime));
        foreach (NewsFlash flash in inTheWay) Log.Info($"Increasing time will pass news flash: {flash.title}");
        if (inTheWay.Count > 0) Log.Info("Do not allow time increase");
        else currentTime = newTime;
    }

    bool IsDueToday(NewsFlash flash)
    {
        // A flash waits until its mission is collected, not merely completed.
        if (GetMissionCompletedData(flash.missionUIDRequired) is not { } mission) return false;
        int day = GetDaysPassedInCity(flash.cityName);
        if (day < mission.GetDayCompleted(flash.cityName) + flash.daysAfter) return false;
        // Without a record the flash is still to come and counts as due. With one, it stays due
        // until completed or past its days: active since day 6 with durationDays 1, it is due
        // through day 7.
        return GetNewsFlashData(flash.uid) is not { } record || !record.completed && day <= record.dayActive + flash.durationDays;
    }

    bool IsInTheWay(NewsFlash flash, int newTime)
    {
        int end = flash.timeOfDay + flash.durationTime;
        // Take a flash at 600 that lasts 60. From 500 a step to 599 passes and one to 600 is
        // refused. From 610 a step to 660 is refused and one to 661 passes.
        return currentTime < flash.timeOfDay ? newTime >= flash.timeOfDay : newTime <= end;
    }

    public void AddCompletedTournament(TournamentDefinition tournamentDef)
    {
        // Tells tournaments apart by name. A repeated win keeps the first day and doesn't save.
        if (HasCompletedTournament(tournamentDef)) return;
        completedTournaments.Add(new() { tournamentName = tournamentDef.tournamentName, dayCompleted = currentDay });
        Save();
    }

    public bool HasCompletedTournament(TournamentDefinition tournamentDef) => HasCompletedTournament(tournamentDef.tournamentName);
    public bool HasCompletedTournament(string tournamentName) =>
        completedTournaments.Exists(tournament => tournament.tournamentName == tournamentName);
    public TournamentCompletedData? GetTournamentCompletedData(TournamentDefinition tournamentDef) =>
        completedTournaments.Find(tournament => tournament.tournamentName == tournamentDef.tournamentName);

    public void AddPvpXP(int baseXPGained, int humanXPGained)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        int streak = pvpData.currentWinStreak;
        // A single win earns no streak bonus. With winStreakXP 10 and maxWinStreak 5, a streak of
        // 3 gives 30 and one of 7 gives 50.
        int streakXP = streak < 2 ? 0 : settings.winStreakXP * Math.Min(settings.maxWinStreak, streak);
        pvpData.winXPReceived += baseXPGained;
        pvpData.humanWinXPReceived += humanXPGained;
        pvpData.winStreakXPReceived += streakXP;

        pvpData.currentXP += baseXPGained + humanXPGained + streakXP;
        MorvaskLevelTable levels = GameManager.instance.morvaskLevelTable;
        // On the last level there is nothing left to rise to; experience keeps gathering.
        while (levels.GetLevelData(pvpData.level) is { } row && pvpData.currentXP >= row.xpToLevelUp
            && levels.GetLevelData(pvpData.level + 1) is not null)
        {
            // The rest carries over, so one call can raise several levels: 250 points against rows
            // of 100 and 120 give two levels and leave 30.
            pvpData.currentXP -= row.xpToLevelUp;
            pvpData.level++;
        }
    }

    public void AddSkillRating(int rating, bool updatePrevRating = false)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        // The rating passed in is a change and may be negative. The clamp comes before the copy,
        // so previousSkillRating also stays within the limits.
        pvpData.skillRating = Math.Clamp(pvpData.skillRating + rating, settings.minSkillRating, settings.maxSkillRating);
        if (updatePrevRating) pvpData.previousSkillRating = pvpData.skillRating;
    }

    public ShopPurchaseData? GetShopPurchaseData(string inventoryName) =>
        _shopPurchaseData.Find(shop => shop.storeInventoryName == inventoryName);

    public void AddFigureToPurchaseData(string inventoryName, string figureSpot)
    {
        // The first purchase creates the shop's entry with today as its restock day. The lookup
        // below therefore finds one.
        if (GetShopPurchaseData(inventoryName) is null)
            _shopPurchaseData.Add(new() { storeInventoryName = inventoryName, lastRestockDay = currentDay });
        AddOnce(GetShopPurchaseData(inventoryName)!.purchasedFigures, figureSpot);
    }

    public bool HasPurchasedShopFigure(string inventoryName, string figureSpot) =>
        GetShopPurchaseData(inventoryName) is { } shop && shop.purchasedFigures.Contains(figureSpot);

    public void ClearShopPurchaseData() => _shopPurchaseData.Clear();
}
