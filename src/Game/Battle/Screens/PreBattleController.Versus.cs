namespace Figwick.Battle;

// What a battle of the versus mode adds. Two players choose at the same time, against the same clock, and tell each other
// their teams when both are ready.
public sealed partial class PreBattleController
{
    const int LastSeconds = 10;

    int _prevCountdown = -1;
    /// <summary>The player has pressed Go and waits for the opponent. They may still turn back.</summary>
    bool _hasAnnouncedTeam;

    static bool IsOnline(BattleDefinition battle) => battle.playerAIType == PlayerAIType.Network;

    void ShowVersusProfile(BattleDefinition battle)
    {
        PvpData profile = Player.instance.pvpData;
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        versusScreen.playerPortraitSprite.SetSprite(battle.pvpPortraitSpriteCollection!, profile.portraitSpriteName);
        ShowName(versusScreen.playerNameText, profile.playerName);
        versusScreen.playerLevelTextMesh.Text = $"{profile.level}";
        versusScreen.playerSkillRatingTextMesh.Text = $"{profile.skillRating}";
        versusScreen.playerPortraitBacking.SpriteName = settings.GetBorderSpriteForRank(profile.level);
        versusScreen.playerRankPlateBacking.SpriteName = settings.GetNumberPlateSpriteForRank(profile.level);
        teamSelectScreen.readyForBattleMessage.SetActive(false);
        if (battle.type != BattleType.PvpCpu) return;
        foreach (Renderer ofAPerson in (ReadOnlySpan<Renderer>)[
            versusScreen.enemySkillRatingSprite, versusScreen.enemyPortraitBacking, versusScreen.enemyRankPlateBacking,
            versusScreen.enemySkillRatingTextMesh, versusScreen.enemyLevelTextMesh,
            enemyNameIcon, enemyNameTextMesh, enemySkillRatingIcon, enemySkillRatingTextMesh])
            ofAPerson.Visible = false;
    }

    void ShowNetworkPlayer(BattleDefinition battle)
    {
        ShowEnemyTeam(battle.enemyActiveParty ?? []);
        if (PV2NetManager.otherNetworkPlayer is not { } opponent) return;
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        versusScreen.enemyPortraitSprite.SetSprite(battle.pvpPortraitSpriteCollection!, opponent.PortraitSpriteName);
        versusScreen.enemySkillRatingTextMesh.Text = enemySkillRatingTextMesh.Text = $"{opponent.SkillRating}";
        versusScreen.enemyLevelTextMesh.Text = $"{opponent.Rank}";
        versusScreen.enemyPortraitBacking.SpriteName = settings.GetBorderSpriteForRank(opponent.Rank);
        versusScreen.enemyRankPlateBacking.SpriteName = settings.GetNumberPlateSpriteForRank(opponent.Rank);
        ShowName(enemyNameTextMesh, battle.enemyName);
        ShowName(teamSelectScreen.waitingForPlayerText, Texts.Get("WAITINGFOROPPONENT2", arguments: opponent.PlayerName));
        if (PV2NetManager.myNetworkPlayer is { IsMasterClient: true }) PV2NetCountdownTimer.Create();
        PV2NetCountdownTimer.CountdownTimerExpired += PV2NetCountdownTimer_CountdownTimerExpired;
        opponent.Ready += OtherNetworkPlayer_Ready;
    }

    void HideSkillRating()
    {
        versusScreen.enemySkillRatingSprite.FadeTo(0, 0.15f);
        versusScreen.enemySkillRatingTextMesh.FadeTo(0, 0.15f);
    }

    void StopListeningToOpponent()
    {
        PV2NetCountdownTimer.CountdownTimerExpired -= PV2NetCountdownTimer_CountdownTimerExpired;
        PV2NetManager.otherNetworkPlayer?.Ready -= OtherNetworkPlayer_Ready;
        if (PV2NetManager.myNetworkPlayer is { IsMasterClient: true }) PV2NetCountdownTimer.Instance?.Remove();
    }

    static void StartSharedCountdown(BattleDefinition battle)
    {
        if (IsOnline(battle) && PV2NetManager.myNetworkPlayer is { IsMasterClient: true }) PV2NetCountdownTimer.Begin();
    }

    void ShowCountdown()
    {
        if (PV2NetCountdownTimer.Instance is not { isTimerRunning: true } timer) return;
        int left = (int)MathF.Round(timer.countdown);
        if (left == _prevCountdown) return;
        Label text = teamSelectScreen.countdownTimerText;
        text.Text = $"{left}";
        teamSelectScreen.countdownTimer.SetActive(true);
        if (left <= LastSeconds && _prevCountdown >= 0)
        {
            Tween.Complete(text.Object);
            text.Object.ScaleTo(1.75f, 0.25f).Ease(Ease.OutCubic).Loops(2, thereAndBack: true);
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_prebattle_countdown");
        }
        _prevCountdown = left;
    }

    /// <summary>Who hasn't chosen by now gets a team by chance. Without a single figure that may fight there is no battle.</summary>
    void PV2NetCountdownTimer_CountdownTimerExpired()
    {
        if (isLeaving || _hasAnnouncedTeam) return;
        Log.Info("COUNTDOWN EXPIRED: We should now randomly fill in all character slots and force this player to be ready.");
        teamSelectScreen.countdownTimer.SetActive(false);
        preBattleParty.ForceStopDragging();
        preBattleParty.ForceStopEquipping();
        Player player = Player.instance;
        List<Character> candidates = player.activeParty.FindAll(preBattleParty.IsFree);
        foreach (PreBattleArrow arrow in handheldConsole.arrows)
        {
            if (arrow.character is not null || candidates.GetRandomItem() is not { } chosen) continue;
            preBattleParty.SetCharacterForArrow(chosen, arrow);
            candidates.Remove(chosen);
        }
        if (player.activeTeam.Count > 0) HandleOnGoClick();
        else HandleExitClick();
    }

    void OtherNetworkPlayer_Ready()
    {
        SceneObject text = teamSelectScreen.otherPlayerReadyText.Object;
        text.SetActive(true);
        Tween.Kill(text);
        text.LocalScale = new(0.1f);
        new Sequence().Append(text.ScaleTo(2, 0.15f).Ease(Ease.OutCubic)).Append(text.ScaleTo(1, 0.15f).Ease(Ease.InCubic))
            .OnDone(() => text.ScaleTo(1.2f, 0.5f).Ease(Ease.InOutSine).Loops(thereAndBack: true));
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_prebattle_ready");
    }

    void AnnounceTeam(BattleDefinition battle)
    {
        _hasAnnouncedTeam = true;
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        foreach (PreBattleArrow arrow in handheldConsole.arrows) arrow.uiItem.Enabled = false;
        preBattleParty.EnableButtons(false);
        accessorySelectorBar?.Disable();
        List<int> team = Player.instance.activeTeam.ConvertAll(Player.instance.activeParty.IndexOf);
        PV2NetManager.SetPlayerProperties(("Team", SerializationUtility.SerializeToBytes(team)), ("AccessoryUid", battle.accessoryUID));
        PV2NetManager.SendUpdateBattleReady(true);
        teamSelectScreen.DisableGoSpriteButton();
        StartRoutine(TransitionToNetBattle(battle));
    }

    IEnumerator<Wait> TransitionToNetBattle(BattleDefinition battle)
    {
        preBattleParty.ForceStopEquipping();
        if (PV2NetManager.otherNetworkPlayer is { Team.Count: 0 })
        {
            teamSelectScreen.goButtonScaleGroup.SetActive(false);
            teamSelectScreen.readyForBattleMessage.SetActive(true);
            teamSelectScreen.readyForBattleMessage.MoveLocalXTo(0, SlideTime).From(OffScreen).Ease(Ease.OutSine);
        }
        yield return Wait.Frame;
        Log.Info("[PreBattleController::TransitionToNetBattle] - Waiting for MatchState to equal \"Ready\"");
        // When the opponent leaves, PV2NetMatch leads out of the scene.
        yield return Wait.Until(() =>
            exiting || PV2NetMatch.MatchState == "Ready" && PV2NetManager.otherNetworkPlayer is { Team.Count: > 0 });
        if (exiting) yield break;
        Log.Info("[PreBattleController::TransitionToNetBattle] - MatchState equals \"Ready\"");
        PV2NetCountdownTimer.Instance?.ForceStop();
        teamSelectScreen.otherPlayerReadyText.Object.SetActive(false);
        PV2NetPlayer opponent = PV2NetManager.otherNetworkPlayer!;
        battle.enemyTeam = [.. opponent.Team];
        battle.enemyAccessoryUID = opponent.AccessoryUid;
        TeamStatBonusDatabase.BonusResult bonus = GameManager.instance.teamStatBonusDatabase.GetBonusResult(opponent.Team);
        if (bonus.IsBonus)
        {
            battle.enemyStatTeamBoosted = bonus.statType;
            battle.enemyStatTeamBoostAmount = bonus.bonusAmount;
            battle.enemyCharactersTeamBoosted = [.. bonus.characters];
        }
        StartRoutine(TransitionToBattle());
    }

    /// <summary>The cover lifts for both at once. When the opponent has gone there is nobody to wait for.</summary>
    static IEnumerator<Wait> WaitForBattleLoaded()
    {
        yield return Wait.Until(() => BattleController.instance is { isMeetingOpponent: false });
    }
}
