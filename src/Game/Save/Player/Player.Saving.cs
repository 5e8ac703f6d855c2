namespace Figwick.Save;

public sealed partial class Player
{
    const string FirstName = "Dovrel";
    static readonly int[] _secretFigures = [80, 81];

    /// <summary>Reasons not to save that last: content made the player up, or the saving was switched off.</summary>
    static readonly object _madeUp = new(), _switchedOff = new();

    static readonly WorldValue<PlayerTestData?> _standIn = new();

    /// <summary>While there are any, the player isn't saved.</summary>
    readonly Holders _savingHolders = new();

    readonly Unknowns<CharacterData> _unknownCharacters = new();
    readonly Unknowns<InventoryItemData> _unknownItems = new();
    readonly Unknowns<int> _unknownInParty = new(), _unknownAccessories = new(), _unknownActiveAccessories = new();

    /// <summary>Plays in place of the saved player for one run, whatever the settings say.</summary>
    public static PlayerTestData? standIn { get => _standIn.Value; set => _standIn.Value = value; }

    public bool usingTestData => _savingHolders.Has(_madeUp);

    public bool isSavingEnabled
    {
        get => !_savingHolders.Any;
        set
        {
            if (value) ReleaseSaving(_switchedOff);
            else HoldSaving(_switchedOff);
        }
    }

    /// <summary>Nothing is saved until the same holder lets go: what happens meanwhile belongs together.</summary>
    public void HoldSaving(object holder) => _savingHolders.Add(holder);
    public void ReleaseSaving(object holder) => _savingHolders.Remove(holder);

    /// <summary>False when there is a saved player who can't be read. Nobody is saved in their place then.</summary>
    public static bool LoadData() => instance.Load();

    public bool Load()
    {
        if (standIn is not null) LoadTestData(standIn);
        else if (GameManager.instance.gameSettings is { useTestDataInBuild: true, playerTestData: { } testData }) LoadTestData(testData);
        else if (SaveUtility.LoadPlayerData() is { } record) LoadSaved(record);
        else if (!SaveUtility.isUnreadable && !SaveUtility.PlayerDataAvailable()) BeginNewGame();
        else
        {
            Log.Error("NOTIFY THE PLAYER THAT THEIR SAVE DATA IS INCOMPATIBLE WITH THIS VERSION OF THE GAME. "
                + "PLEASE UPGRADE TO THE LATEST VERSION.");
            isSavingEnabled = false;
            return false;
        }
        return true;
    }

    void LoadTestData(PlayerTestData testData)
    {
        SaveUtility.PutAway();
        Take(new()
        {
            name = testData.playerName,
            nextPlayerCharacterUID = testData.nextPlayerCharacterUID,
            currency = testData.currency,
            rainbowCurrency = testData.rainbowCurrency,
            characters = testData.characters,
            activeParty = testData.activeParty,
            charactersAcquired = testData.charactersAcquired,
            unlockedTunnels = testData.unlockedTunnels,
            viewedLibraryCharacters = testData.viewedLibraryCharacters,
            triggers = testData.triggers,
            inventory = testData.inventory,
            activeMissions = testData.activeMissions.ConvertAll(mission => mission.Copy()),
            completedMissions = testData.completedMissions.ConvertAll(mission => mission.Copy()),
            accessoriesAcquired = testData.accessoriesAcquired,
            activeAccessories = testData.activeAccessories,
            playerStats = testData.playerStats.Copy(),
            pvpData = testData.pvpData,
        });
        Fill(activeTeam, testData.activeTeam.Select(GetCharacter));
        RepairMissions();
        LoseAbandonedBattle();
        SaveUtility.LoadTestGameData(testData.gameData);
        HoldSaving(_madeUp);
        if (!HasTriggered(NewGameIntroController.PlayedTrigger)) CoreGameTutorial.PassFirstHour();
        Log.Info($"Loaded Player Test Data for Player Named {name}");
    }

    void BeginNewGame()
    {
        Log.Info("Save File Doesn't Exist. Creating One...");
        DailyMissionManager.instance.Init();
        Save();
    }

    void LoadSaved(PlayerData record)
    {
        Take(record);
        foreach (int uid in _secretFigures)
            if (HasAcquiredCharacter(uid)) triggers.Add($"secret_figure_unlocked_{uid}");
        // Makes the mission of the day known, which is then looked up like all others.
        DailyMissionManager.instance.Init();
        RepairMissions();
        LoseAbandonedBattle();
        Log.Info($"Player, Load Player Data, pvpPlayerID: {pvpData.playerID}");
        if (CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.CityTutorialViewMapStart))
            CoreGameTutorial.MarkStepComplete(CoreGameTutorial.Step.CityTutorialAfterMap);
        if (IsFromBeforeLessons) CoreGameTutorial.PassFirstHour();
        MissionIntegrityChecker.CheckStoryMissionIntegrityForPlayer(this);
        DailyMissionManager.instance.EndOutdatedMission();
    }

    /// <summary>
    /// The first version of the game had neither intro nor lessons: its players have figures or missions, and haven't begun either.
    /// </summary>
    bool IsFromBeforeLessons => (completedMissions.Count > 0 || characters.Exists(IsEarned))
        && !HasTriggered(NewGameIntroController.PlayedTrigger)
        && !CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.FirstSwipe);

    /// <summary>Not one of those that a reset gives.</summary>
    static bool IsEarned(Character figure) =>
        !GameManager.instance.gameSettings.startingCharacters.Contains(figure.characterDefinition.uid);

    /// <summary>Becomes the player of the record. Older records lack lists, and may hold entries that say nothing.</summary>
    void Take(PlayerData record)
    {
        name = record.name;
        _nextPlayerCharacterUID = record.nextPlayerCharacterUID;
        currency = record.currency;
        rainbowCurrency = record.rainbowCurrency;
        currentDay = record.currentDay;
        currentTime = record.currentTime;
        currencyTickets = batteries = 0;
        Fill(_daysPassedInCity, record.daysPassedInCity);

        TakeCharacters(record.characters ?? []);
        TakeParty(record.activeParty);
        activeTeam.Clear();
        Fill(charactersAcquired, record.charactersAcquired?.Where(uid => uid >= 0));

        TakeInventory(record.inventory ?? []);
        TakeAccessories(record);
        Fill(repaintSlotsAcquired, record.repaintSlotsAcquired);
        Fill(freeRepaintSlots, record.freeRepaintSlots);

        Fill(activeMail, record.activeMail?.Where(mail => mail is { uid: >= 0 }));
        Fill(activeMissions, record.activeMissions?.Where(mission => mission is { uid: >= 0 }));
        Fill(completedMissions, record.completedMissions?.Where(mission => mission is { uid: >= 0 }));
        Fill(_newsFlashes, record.activeNewsFlashes?.Where(flash => flash is { uid: >= 0 }));
        Fill(_completedNewsFlashes, record.completedNewsFlashes?.Where(uid => uid >= 0));
        currentDailyMission = record.currentDailyMission;
        lastCompletedDailyMission = record.lastCompletedDailyMission;

        Fill(triggers, record.triggers);
        Fill(defeatedNPCs, record.defeatedNPCs?.Where(guid => guid != ""));
        Fill(completedTournaments, record.completedTournaments);
        Fill(_shopPurchaseData, record.shopPurchaseData);
        Fill(_unlockedTunnels, record.unlockedTunnels?.Where(guid => guid != ""));
        Fill(_viewedLibraryCharacters, record.viewedLibraryCharacters);
        playerStats = record.playerStats;
        pvpData = (record.pvpData ?? new()).Copy();
        EnsureFriendCode();
    }

    void TakeCharacters(List<CharacterData> records)
    {
        characters.Clear();
        CharacterDatabase kinds = GameManager.instance.characterDatabase;
        List<CharacterData> known = _unknownCharacters.Sift(
            records.Where(record => record is { uid: >= 0 }), record => kinds.GetCharacter(record.characterUID) is null);
        foreach (CharacterData record in known) characters.Add(new(record));
    }

    // No more than a full party: while a figure was unknown, its place may have gone to another.
    void TakeParty(List<int>? uids)
    {
        List<int> known = _unknownInParty.Sift(uids, uid => _unknownCharacters.All.Any(record => record.uid == uid));
        Fill(activeParty, known.Select(GetCharacter).OfType<Character>().Take(MostInParty));
    }

    void TakeInventory(List<InventoryItemData> records)
    {
        List<InventoryItemData> known = _unknownItems.Sift(
            records.Where(record => record is not null), record => GameManager.instance.itemDatabase.GetItem(record.itemID) is null);
        Fill(inventory, known.Select(record => new InventoryItem(record)));
    }

    void TakeAccessories(PlayerData record)
    {
        Fill(accessories, _unknownAccessories.Sift(record.accessoriesAcquired?.Distinct(), IsUnknown));
        Fill(activeAccessories, _unknownActiveAccessories.Sift(record.activeAccessories?.Distinct(), IsUnknown).Take(MostAccessories));

        static bool IsUnknown(int uid) => GameManager.instance.itemDatabase.GetItem(uid) is not AccessoryItemDefinition;
    }

    static void Fill<T>(ICollection<T> list, IEnumerable<T?>? items)
    {
        list.Clear();
        foreach (T? item in items ?? [])
            if (item is not null) list.Add(item);
    }

    void EnsureFriendCode()
    {
        if (!FriendCodeGenerator.IsValidFriendCode(pvpData.playerID)) pvpData.playerID = FriendCodeGenerator.Generate();
    }

    void RepairMissions()
    {
        activeMissions.RemoveAll(mission => !mission.isDaily && !Communications.HasMission(mission.uid));
        foreach (MissionData record in activeMissions)
        {
            if (Communications.GetMission(record.uid) is not { } mission) continue;
            FitCounts(record, mission);
            TickWhatIsDone(record, mission);
            // Not collected yet: a reward can't be shown while the game loads, and waits in the list of missions.
            bool countsWhatWasDone = mission.sideType is MissionSideType.MissionChecklist or MissionSideType.Tournament;
            if (countsWhatWasDone && record.currentAmount >= mission.amountNeeded) record.completed = true;
        }
    }

    /// <summary>A player who ends the game in the middle of a battle against another player has lost that battle.</summary>
    void LoseAbandonedBattle()
    {
        if (!pvpData.isInPvpBattle) return;
        pvpData.isInPvpBattle = false;
        if (pvpData.isInPvpBattleType != BattleType.Pvp) return;
        AddSkillRating(-GameManager.instance.morvaskSettings.lossSkillRating, updatePrevRating: true);
        pvpData.currentWinStreak = 0;
        pvpData.lastMatchIsLoss = true;
    }

    void AddStartingCharacters()
    {
        foreach (int uid in GameManager.instance.gameSettings.startingCharacters)
        {
            if (GameManager.instance.characterDatabase.GetCharacter(uid) is not { } definition) continue;
            AddCharacter(definition);
            AddOnce(charactersAcquired, uid);
            if (!isActivePartyFull) activeParty.Add(characters[^1]);
        }
    }

    public void Save()
    {
        if (!isSavingEnabled)
        {
            Log.Info(usingTestData ? "Skipping Save since using test data" : "Saving is currently disabled");
            return;
        }
        EnsureFriendCode();
        SaveUtility.SavePlayerData(ToRecord(), save: true);
        Saved?.Invoke();
    }

    /// <summary>Does what belongs together, and saves it in one go: nothing of it is in the file without the rest.</summary>
    public void SaveAsOne(Action deed)
    {
        HoldSaving(deed);
        try
        {
            deed();
        }
        finally
        {
            ReleaseSaving(deed);
        }
        Save();
    }

    /// <summary>Saves the coins alone, for the middle of a battle, when figures are hurt or changed for a while.</summary>
    public void SaveCoins()
    {
        if (!isSavingEnabled || SaveUtility.LoadPlayerData() is not { } record || record.currency == currency) return;
        record.currency = currency;
        SaveUtility.SavePlayerData(record, save: true);
    }

    /// <summary>Saves the versus profile alone, as friends may write in the middle of a battle.</summary>
    public void SaveProfile()
    {
        if (!isSavingEnabled || SaveUtility.LoadPlayerData() is not { } record) return;
        record.pvpData = pvpData.Copy();
        SaveUtility.SavePlayerData(record, save: false);
        SaveUtility.SavePlayerDataSoon();
    }

    /// <summary>For the moment of saving only: it holds the player's own lists.</summary>
    PlayerData ToRecord() => new()
    {
        name = name,
        nextPlayerCharacterUID = _nextPlayerCharacterUID,
        characters = _unknownCharacters.PutAmong(characters.Select(character => character.GetCharacterData())),
        activeParty = _unknownInParty.PutAmong(activeParty.Select(character => character.uid)),
        activeTeam = activeTeam.ConvertAll(character => character.uid),
        charactersAcquired = charactersAcquired,
        defeatedNPCs = defeatedNPCs,
        triggers = [.. triggers],
        accessoriesAcquired = _unknownAccessories.PutAmong(accessories),
        repaintSlotsAcquired = repaintSlotsAcquired,
        activeAccessories = _unknownActiveAccessories.PutAmong(activeAccessories),
        currentDay = currentDay,
        currentTime = currentTime,
        daysPassedInCity = _daysPassedInCity,
        inventory = _unknownItems.PutAmong(inventory.Select(stack => stack.GetInventoryItemData())),
        activeMail = activeMail,
        activeMissions = activeMissions,
        activeNewsFlashes = _newsFlashes,
        completedMissions = completedMissions,
        completedTournaments = completedTournaments,
        completedNewsFlashes = _completedNewsFlashes,
        unlockedTunnels = _unlockedTunnels,
        viewedLibraryCharacters = _viewedLibraryCharacters,
        shopPurchaseData = _shopPurchaseData,
        currentDailyMission = currentDailyMission,
        lastCompletedDailyMission = lastCompletedDailyMission,
        freeRepaintSlots = freeRepaintSlots,
        playerStats = playerStats,
        currency = currency,
        rainbowCurrency = rainbowCurrency,
        pvpData = pvpData.Copy(),
    };

    /// <summary>The player begins anew. On this machine only the language and the server stay as they were.</summary>
    public void ResetPlayerData()
    {
        // The save goes first, and in one write. Were the game killed halfway, a new player among the old one's flags would be stuck.
        (string language, string server) = (Preferences.GetString(Texts.LanguagePreference), ServerAddress.Remembered);
        SaveUtility.DeleteAll();
        Preferences.DeleteAll();
        if (language != "") Preferences.SetString(Texts.LanguagePreference, language);
        // No screen of the game could set the server's address again.
        if (server != "") ServerAddress.Remembered = server;

        GameSettings settings = GameManager.instance.gameSettings;
        Take(new() { name = FirstName, currency = settings.startingCurrency, rainbowCurrency = settings.startingRainbowCurrency });
        DailyMissionManager.instance.ForceGenerateMission();
        AddStartingCharacters();
        DataReset?.Invoke();
        Log.Info("Player's data has been reset");
    }
}
