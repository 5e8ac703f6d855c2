namespace Figwick.Battle;

// The last figure of a side has fallen, or the player leaves.
public sealed partial class BattleController
{
    const string ThemeId = "battleTheme", PauseHold = "pause";
    const float DefeatPause = 2;

    /// <summary>The winner is settled. Nothing that happens afterwards counts, and the waiting never ends.</summary>
    internal bool isDecided { get; private set; }
    bool _isWon;

    /// <summary>True from the last blow on: also while the ability that dealt it still plays, and while the loser falls.</summary>
    bool HasWon => isDecided ? _isWon : battleStarted && Loser == enemySide;

    IEnumerator<Wait> Decide(BattleSide loser)
    {
        isDecided = true;
        _isWon = !loser.isPlayer;
        ForceStartWaiting(useDisabledVisuals: true);
        yield return StartRoutine(Watch(loser.character, "death"));
        yield return Wait.Until(() => Time.Scale >= 1);
        ReturnBattleCharacterToPool(loser.character);
        battleResult = new(isVictory: !loser.isPlayer);
        if (battleResult.isVictory) ShowVictory();
        else ShowDefeat();
        FinishBattle(battleResult.isVictory);
    }

    void NoteVictory() => victoryScreen.Init(
        Player.instance, battleDefinition, useFlashbackBattleEnding ? VictoryScreen.Mode.Tutorial : VictoryScreen.Mode.Normal);

    void ShowVictory()
    {
        NoteVictory();
        victoryScreen.Object.SetActive(true);
        if (!KeepsTheme)
        {
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_victory", 0.15f);
            WXAudioManager.instance?.PlayClipFromResources(
                "Audio/Music/music_resultsupgrades", WXAudioManager.MUSIC_GROUP, "music_results", delay: 3, loop: true);
        }
        ShowWinner(playerSide);
    }

    /// <summary>
    /// What the defeat costs is settled now, and saved at the battle's end, so that nobody escapes it by closing the window.
    /// </summary>
    void ShowDefeat()
    {
        if (TournamentTracker.isTournamentActive) StartRoutine(LeaveDefeated("Tournament"));
        else if (battleDefinition!.IsOfChallengeHub)
        {
            SaveUtility.SetInt(ChallengeWin.StreakKey, 0);
            StartRoutine(LeaveDefeated("Challenge"));
        }
        else if (battleDefinition.IsMVKBattle)
        {
            LoseVersusBattle();
            StartRoutine(LeaveDefeated(MorvaskController.SceneName));
        }
        else defeatScreen.Object.SetActive(true);
        ShowWinner(enemySide);
        enemySide.camera.Object.MoveLocalYTo(0.48f, 0.5f).Ease(Ease.InOutSine);
    }

    static IEnumerator<Wait> LeaveDefeated(string scene)
    {
        yield return Wait.Seconds(DefeatPause);
        LoadingScreenCover.LoadScene(scene);
    }

    void ShowWinner(BattleSide side)
    {
        side.camera.animator.States = battleVictoryAnimController;
        side.camera.OffsetIn(new() { Text = "fullscreen", Whole = 60 });
    }

    /// <summary>The arena's own music plays on over the results.</summary>
    bool KeepsTheme => arenaData is { overrideResultsMusic: true } and not { battleThemePath: "" };

    void FinishBattle(bool isVictory)
    {
        PauseManager.instance?.isEnabled = false;
        if (battleDefinition!.IsMVKBattle) SettleVersusBattle(isVictory);
        EndBattle();
        pauseButton.Object.SetActive(false);
        ClearInterface();
        // The winner may have fallen together with the loser.
        (isVictory ? playerCharacter : enemyCharacter).PlayRevive();
        if (isVictory) Celebrate();
        else
        {
            WXAudioManager.instance?.FadeOut(ThemeId, 2);
            battleTheme = null;
        }
        if (isVictory) battleDefinition = null;
    }

    void Celebrate()
    {
        if (!KeepsTheme) StopTheme();
        playerCharacter.dancingWeight = 1;
        playerCharacter.characterDefinition?.sounds?.victorySounds.Say();
        if (playerParty.Count > 2 && playerParty.TrueForAll(character => character.repaintColorID > 0))
            AchievementsDatabase.UnlockAchievementId("PV2_VICTORIOUSVARIANTS", 0, 0);
    }

    void StopTheme()
    {
        if (battleTheme) WXAudioManager.instance?.StopByAudioSource(battleTheme);
        battleTheme = null;
    }

    void ClearInterface()
    {
        Slide(playerActionMeter, -350);
        Slide(playerPortraits, -350);
        Slide(enemyActionMeter, 350);
        Slide(enemyPortraits, 350);
        Slide(batteryGUI, 350);

        static void Slide(Component shown, float way) =>
            shown.Object.MoveLocalXTo(way, 0.33f).Relative().Ease(Ease.InBack).OnDone(() => shown.Object.SetActive(false));
    }

    /// <summary>Tells everybody that the battle is over, gives the figures back as they came, and saves what was won.</summary>
    void EndBattle()
    {
        LeaveOpponent();
        CloseInfoBox();
        battleEnded = true;
        BattleEnded?.Invoke();
        EventMessenger.Instance.Raise(new BattleEndedEvent(battleDefinition!, battleResult));

        playerActionMeter.RemoveAllStatusEffects();
        enemyActionMeter.RemoveAllStatusEffects();
        battleDefinition!.playerCharactersTeamBoosted.Clear();
        battleDefinition.playerStatTeamBoostAmount = 0;
        foreach (Character character in playerParty)
        {
            character.Updated -= HandlePlayerCharacterUpdated;
            Release(character);
            Heal(character, battleDefinition.type);
        }
        enemyParty.ForEach(Release);
        if (battleDefinition.IsMVKBattle) PV2NetChat.Instance?.UpdateUserStatus(PV2NetChat.Online);
        diminishingReturnsUtil?.Dispose();
        diminishingReturnsUtil = null;
        if (_isWon) victoryScreen.Grant();
        if (_isWon && battleDefinition.type == BattleType.Tournament) TournamentTracker.NoteBattleWon();
        if (_isWon && battleDefinition.IsOfChallengeHub) ChallengeModeManager.NoteBattleWon();
        Player.instance.Save();
    }

    void Release(Character character)
    {
        character.modChipSlot.UnprepareChipForBattle();
        character.RemoveAllStatusEffects();
        character.ResetTransformation();
        character.DeathCharacter -= HandleOnDeathCharacter;
    }

    /// <summary>Tournaments and challenges go on with the wounds of this battle.</summary>
    static void Heal(Character character, BattleType type)
    {
        if (type == BattleType.Tournament) character.hitPoints = Math.Min(character.hitPoints, character.maxHitPoints);
        else if (type != BattleType.Challenge) character.hitPoints = character.maxHitPoints;
    }

    void HandlePaused(bool paused)
    {
        if (paused)
        {
            StopTime(PauseHold);
            Duck(pauseScreen);
        }
        else
        {
            ResumeTime(PauseHold);
            Unduck(pauseScreen);
        }
        // The screen's own buttons hide it too, but a battle between people can also end behind it.
        pauseScreen.Object.SetActive(paused);
    }

    /// <summary>A battle that is over leads to the next scene by itself, and nothing else may take the player away before that.</summary>
    public override bool isLeaving => battleEnded;
    public override bool showsRequests => battleDefinition is { IsMVKBattle: false };
    public override bool canBeLeft => battleDefinition is { type: BattleType.Normal or BattleType.Tournament };

    protected override void PutAway()
    {
        HandleOnHomeClicked();
        BattleDefinition.CallOff();
        PauseManager.instance?.Resume();
    }

    /// <summary>Ends a battle that the player leaves. The pause screen then leads out of the scene by itself.</summary>
    void HandleOnHomeClicked()
    {
        pauseScreen.HomeClicked -= HandleOnHomeClicked;
        if (battleEnded) return;
        // The scene stays for a moment yet, and the battle must not go on in it.
        StopAllRoutines();
        ForceStartWaiting(useDisabledVisuals: true);
        _isWon = HasWon;
        isDecided = true;
        Tween.Complete(BattleCharacter.SlowMotionTween);
        foreach (BattleSide side in (BattleSide[])[playerSide, enemySide])
        {
            side.meter.AbandonAbility();
            side.camera.Freeze();
        }
        if (_isWon)
        {
            battleResult = new(isVictory: true);
            NoteVictory();
            if (battleDefinition!.IsMVKBattle) SettleVersusBattle(isVictory: true);
        }
        else if (battleDefinition!.IsMVKBattle) AbandonVersusBattle();
        else if (battleDefinition.IsOfChallengeHub) SaveUtility.SetInt(ChallengeWin.StreakKey, 0);
        EndBattle();
        battleDefinition = null;
    }

    /// <summary>Closing the window must not cost the coins of this battle, nor a victory while the loser is still falling.</summary>
    void HandleQuitting()
    {
        Quitting?.Invoke();
        Player.instance.SaveCoins();
        if (HasWon) HandleOnHomeClicked();
    }
}
