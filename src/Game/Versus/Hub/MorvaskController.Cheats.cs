namespace Figwick.Versus;

/// <remarks>
/// Developers' keys at the hub's home. Keypad 1: a victory, with Left Shift a defeat; 3: look for an opponent; 4: those who talk come
/// and go; 5: choose a name; 8: tell the log about the profile and a rolled opponent; B: coins.
/// </remarks>
public sealed partial class MorvaskController
{
    const int CheatCoins = 1000;

    /// <summary>What a made-up victory brings.</summary>
    public int debugXPGain = 40;

    /// <summary>Pretends a battle that has brought just the experience that is missing for the next level.</summary>
    public void HandleDebugLevelUpBtnClicked()
    {
        if (curPage is PageName.Connect or PageName.RankUp) return;
        if (GameManager.instance.morvaskLevelTable.GetLevelData(Profile.level) is not { } row) return;
        PretendBattle(row.xpToLevelUp - Profile.currentXP);
    }

    void AnswerCheats()
    {
        if (curPage != PageName.Base || _startedExitingScene) return;
        if (Keys.CheatPressed(Key.Keypad4)) ToggleTestSpeakers();
        // The test speakers cover every page, and only the key above sends them away.
        if (_dialogueTree) return;
        if (Keys.CheatPressed(Key.Keypad1))
            PretendBattle(Keys.Held(Key.LeftShift) ? GameManager.instance.morvaskSettings.lossXP : debugXPGain);
        if (Keys.CheatPressed(Key.Keypad3)) ShowPage(PageName.Matchmaking);
        if (Keys.CheatPressed(Key.Keypad5)) ShowPage(PageName.NameSelector);
        if (Keys.CheatPressed(Key.Keypad8)) LogProfile();
        if (Keys.CheatPressed(Key.B)) Player.instance.AddCurrency(CheatCoins);
    }

    void PretendBattle(int xp)
    {
        Player.instance.AddPvpXP(xp, 0);
        ShowPage(PageName.RankUp);
    }

    void ToggleTestSpeakers()
    {
        if (_dialogueTree) _dialogueTree!.Object.Destroy();
        else
        {
            OpenDialogue();
            var talk = Resources.Load<Conversation>("Data/Conversations/CONVO_KVT_EMPTY")!;
            StartRoutine(_dialogueTree!.BringInCharacters(talk, dialogueCamera));
        }
    }

    static void LogProfile()
    {
        Log.Info($"{Profile.PlayerName}: level {Profile.level}, {Profile.currentXP} experience, rating {Profile.skillRating}");
        var seen = Profile.viewedPortraits.Where(static one => one.isViewed).Select(static one => one.portrait);
        Log.Info($"Portraits seen: {string.Join(", ", seen)}");
        var party = RollParty().Select(static one => $"{one.characterDefinition.characterName} {one.level}");
        Log.Info($"An opponent might bring {string.Join(", ", party)}");
    }
}
