namespace Figwick.Battle;

// What a battle against another player, or their team, asks for on top.
public sealed partial class BattleController
{
    /// <summary>Both machines must see to its end what either of them plays.</summary>
    static void BeginSharedAction()
    {
        if (isNetworkBattle) PV2NetManager.SendPlayingAction(true, viaServer: false);
    }

    static IEnumerator<Wait> EndSharedAction()
    {
        if (!isNetworkBattle) yield break;
        PV2NetManager.SendPlayingAction(false, viaServer: true);
        yield return Wait.Until(() => !PV2NetManager.IsPlayerPlayingAction);
    }

    IEnumerator<Wait> MeetOpponent(BattleDefinition definition)
    {
        PV2NetManager.SendUpdateBattleLoaded(true);
        BattleObjectManager.instance.SpawnedTofu += PV2NetManager.SendTofuSpawned;
        PV2NetManager.Instance?.OnPlayerDisconnectedEvent += HandlePlayerDisconnected;
        PV2NetManager.Instance?.DisconnectedFromNetworkEvent += HandleDisconnectedFromNetworkEvent;
        pvpEnemyPlayerName.Text = PV2NetManager.otherNetworkPlayer?.PlayerName ?? definition.enemyName;
        yield return Wait.Until(() =>
            PV2NetManager.otherNetworkPlayer is not { } other
            || other.battleLoaded && PV2NetManager.myNetworkPlayer is { battleLoaded: true });
        if (PV2NetManager.otherNetworkPlayer is not null) yield break;
        // They have left before it began. The computer plays for them.
        StopListeningToNetwork();
        HandleDisconnectedFromNetworkEvent();
        definition.playerAIType = PlayerAIType.Default;
    }

    void HandlePlayerDisconnected(RoomMember _) => HandleDisconnectedFromNetworkEvent();
    void HandleDisconnectedFromNetworkEvent() => pvpEnemyPlayerName.Color = new(0.5f, 0.5f, 0.5f);

    void StopListeningToNetwork()
    {
        PV2NetManager.Instance?.OnPlayerDisconnectedEvent -= HandlePlayerDisconnected;
        PV2NetManager.Instance?.DisconnectedFromNetworkEvent -= HandleDisconnectedFromNetworkEvent;
    }

    void StopVersus()
    {
        StopListeningToNetwork();
        PV2NetChat.Instance?.UpdateUserStatus(2);
    }

    /// <summary>Whoever quits the game now has lost, and the next start settles that.</summary>
    static void RememberVersusBattle(BattleType type)
    {
        PvpData profile = Player.instance.pvpData;
        profile.isInPvpBattle = true;
        profile.isInPvpBattleType = type;
        Player.instance.Save();
    }

    void LeaveVersusRoom(bool isVictory)
    {
        Player.instance.pvpData.isInPvpBattle = false;
        if (isVictory) HonourVersusVictory();
        PV2NetManager.LeaveRoom();
        PV2NetMatch.ResetMatch();
    }

    void HonourVersusVictory()
    {
        if (battleDefinition!.type != BattleType.PvpCpu) AchievementsDatabase.UnlockAchievementId("PV2_PIMBLEPVP", 1, 0);
        foreach ((CharacterClass only, string achievement) in new[]
        {
            (CharacterClass.Super, "PV2_JUSTSUPER"), (CharacterClass.Beast, "PV2_BEASTMODE"), (CharacterClass.DarkArts, "PV2_LIGHTENUP"),
        })
            if (playerParty.TrueForAll(character => character.characterClass == only))
                AchievementsDatabase.UnlockAchievementId(achievement, 1, 0);
    }

    static void LoseVersusBattle()
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        PvpData profile = Player.instance.pvpData;
        EndWinStreak(profile);
        profile.coinsReceived += settings.coinRewardLoss;
        Player.instance.AddPvpXP(settings.lossXP, 0);
        if (battleDefinition is { type: BattleType.Pvp }) Player.instance.AddSkillRating(-settings.lossSkillRating);
    }

    static void AbandonVersusBattle()
    {
        PvpData profile = Player.instance.pvpData;
        if (profile is { isInPvpBattle: true, isInPvpBattleType: BattleType.Pvp })
            Player.instance.AddSkillRating(-GameManager.instance.morvaskSettings.lossSkillRating, updatePrevRating: true);
        profile.isInPvpBattle = false;
        if (battleDefinition!.type != BattleType.PvpFriend && battleResult is not { isVictory: true }) EndWinStreak(profile);
    }

    static void EndWinStreak(PvpData profile)
    {
        profile.currentWinStreak = 0;
        profile.lastMatchIsLoss = true;
    }

    void HandleBattleRequestAccepted(BattleRequest request)
    {
        if (battleDefinition is { type: BattleType.Tournament }) TournamentTracker.FinishTournament();
        HandleOnHomeClicked();
        Communicator.afterBattleConvoName = "";
        PauseManager.instance?.Resume();
        MorvaskController.initBattleRequest = request;
        LoadingScreenCover.LoadScene(MorvaskController.SceneName);
    }
}
