namespace Figwick.City;

// What the buttons of a developer's pause screen do.
public sealed partial class CityController
{
    /// <summary>Some lessons have a second form, which is shown only while this trigger is set.</summary>
    public const string SpareLessons = "SpareLessons";

    static readonly int[] _showcaseKinds = [0, 8, 26, 78, 85, 90];
    static readonly string[] _towerLessons = ["Enhancement", "EnhancementUnlocked", "FirstModChip", "FirstModChipFound", "SquadFull"];
    static readonly string[] _spareLessonsDone = ["tutorialSpareChip", "tutorialCastAbility"];

    static IEnumerable<CharacterDefinition> ActiveKinds => GameManager.instance.characterDatabase.characters.Where(kind => kind.isActive);

    public void UnlockPV2Chars()
    {
        Player.instance.AddCurrency(3000);
        foreach (CharacterDefinition kind in ActiveKinds.Where(kind => _showcaseKinds.Contains(kind.uid))) GiveFigure(kind, level: 5);
    }

    public void AcquireAllCharacters()
    {
        foreach (CharacterDefinition kind in ActiveKinds) GiveFigure(kind, level: 10);
    }

    public void UnlockAllModChips()
    {
        foreach (ModChipDefinition chip in GameManager.instance.itemDatabase.modChips) Player.instance.AddItem(chip);
    }

    public void UnlockAllItems()
    {
        AcquireAllCharacters();
        UnlockAllModChips();
        Player.instance.Save();
    }

    public void UnlockAllTunnels()
    {
        foreach (Tunnel tunnel in SceneObject.FindComponents<Tunnel>()) tunnel.ForceUnlock();
    }

    public void UnlockAllAccessories()
    {
        foreach (AccessoryItemDefinition accessory in GameManager.instance.itemDatabase.accessories)
        {
            Player.instance.AddAccessory(accessory.uid);
            if (accessory.showInTower) Player.instance.AddToEquippedAccessories(accessory.uid);
        }
    }

    public void UnlockAllRepaints() => Player.instance.UnlockAllRepaints();

    /// <summary>Has the tower's lessons shown again, as far as the player owns what they are about.</summary>
    public void ResetTowerTutorials()
    {
        Player player = Player.instance;
        foreach (string lesson in _towerLessons)
        {
            player.UnsetTrigger($"tutorial{lesson}");
            player.UnsetTrigger($"runTutorial{lesson}");
        }
        if (player.HasCharacterAtLevel(Character.EnhancementLevel)) player.SetTrigger("runTutorialEnhancementUnlocked");
        if (player.modChipItems.Count > 0)
        {
            player.SetTrigger("tutorialFirstModChipFound");
            player.SetTrigger("runTutorialFirstModChip");
        }
        if (player.isActivePartyFull) player.SetTrigger("runTutorialSquadFull");
        player.Save();
    }

    /// <summary>Has the second forms of lessons come, even those that the player has had.</summary>
    public void ResetSpareTutorials()
    {
        foreach (Tutorial.Tutorial lesson in TutorialManager.instance?.allTutorials ?? [])
            if (lesson.tutorialPrerequisites.Contains(SpareLessons)) SaveUtility.SetInt(lesson.completionKey, 0);
        Array.ForEach(_spareLessonsDone, Player.instance.UnsetTrigger);
        // The lesson on accessories waits for one, and all others would wait for the lesson.
        if (AccessorySelect.ShownInTower(Player.instance).Count == 0)
            Player.instance.AddAccessory(GameManager.instance.itemDatabase.accessories.First(accessory => accessory.showInTower).uid);
        Player.instance.SetTrigger(SpareLessons);
        Player.instance.Save();
    }

    /// <summary>Goes on as a made-up player with something to show. The real save stays as it is.</summary>
    public void LoadDemoSave()
    {
        Player.instance.Save();
        Player.standIn = Resources.Load<PlayerTestData>("Data/Test/Collector");
        Player.instance.Load();
        PauseManager.instance?.Resume();
        TitleScreenController.shouldShowTitleScreen = true;
        LeaveFor(Scenes.ActiveName);
    }

    public void DebugPlayTournament(TournamentDefinition tournament) => LeaveForTournament(tournament, isDebug: true);

    static void GiveFigure(CharacterDefinition kind, int level)
    {
        Player player = Player.instance;
        player.AddCharacter(CharacterRoller.RollCharacterData(kind, -1, kind.uid, level));
        player.AcquireCharacter(kind.uid);
        bool isWanted = _showcaseKinds.Contains(kind.uid) && !player.activeParty.Exists(figure => figure.characterDefinition == kind);
        if (isWanted) player.AddToParty(player.characters[^1]);
    }
}
