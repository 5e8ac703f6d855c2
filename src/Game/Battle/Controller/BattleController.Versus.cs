namespace Figwick.Battle;

// What only battles of the versus mode have: agreement with the other machine, and what victory and defeat do to the player's rank.
public sealed partial class BattleController
{
    /// <summary>Frames in which all happens that follows from an action.</summary>
    const int SettlingFrames = 2;

    int _playedActions, _settledFrame;
    /// <summary>Holds the player's controls while the other machine is asked.</summary>
    readonly object _question = new();

    /// <summary>
    /// What happens to both in turn begins with the same one on both machines of a network battle: with the master's side. Otherwise the
    /// player comes first.
    /// </summary>
    IEnumerable<BattleSide> SidesInTurn =>
        isNetworkBattle && PV2NetManager.myNetworkPlayer is { IsMasterClient: false } ? [enemySide, playerSide] : [playerSide, enemySide];

    /// <summary>What both machines have agreed on, and this one is still too busy for.</summary>
    readonly Queue<(int Seed, Action? Happen)> _agreed = [];

    /// <summary>Nothing is being played, nor about to be, so that something new may happen.</summary>
    internal bool isFree => IsAtRest && _agreed.Count == 0;
    bool IsAtRest => isBattleRunning && !waiting && Time.Frame > _settledFrame;
    /// <summary>The other player's machine is asked whether the player may do what they want.</summary>
    public bool isAsking { get; private set; }

    void Settle() => _settledFrame = Time.Frame + SettlingFrames;

    /// <summary>
    /// What both machines have agreed on happens at the same moment of the battle on both. The other one may have got there earlier:
    /// then all that came before must end here first.
    /// </summary>
    internal void DoInTurn(int seed, Action? happen)
    {
        _agreed.Enqueue((seed, happen));
        DoWhatIsAgreed();
    }

    void DoWhatIsAgreed()
    {
        // Nothing happens any more once the battle is over.
        while (IsAtRest && _agreed.TryDequeue(out var next))
        {
            Settle();
            PV2NetManager.LastSeed = next.Seed;
            BattleDice.Agree(next.Seed);
            next.Happen?.Invoke();
        }
    }

    /// <summary>What the battle waits for has played here. In a network battle the other machine must see it to its end, too.</summary>
    public Wait EndSharedAction()
    {
        if (!isNetworkBattle) return Wait.Until(static () => true);
        int played = ++_playedActions;
        PV2NetManager.SendActionPlayed();
        return Wait.Until(() => !isNetworkBattle || PV2NetManager.HaveBothPlayed(played));
    }

    /// <summary>
    /// For what the player does in a network battle. It happens when the other machine agrees, and is forgotten otherwise.
    /// </summary>
    internal void AskForPlayer(PV2NetPlayerAction.ActionType type, Action happen, params ReadOnlySpan<object> arguments)
    {
        isAsking = true;
        playerActionMeter.Pause(_question, useDisabledVisuals: false);
        playerPortraits.Hold(_question, useDisabledVisuals: false);
        PV2NetManager.Ask(type, isConfirmed =>
        {
            isAsking = false;
            playerActionMeter.Resume(_question);
            playerPortraits.Release(_question);
            if (isConfirmed && isBattleRunning) happen();
        }, arguments);
    }

    /// <summary>
    /// For what must happen sooner or later, such as the work of the player's accessory. In a network battle the other machine is asked
    /// again and again until it agrees.
    /// </summary>
    /// <param name="isWanted">Once it isn't, nobody is asked any more.</param>
    internal void AskUntilAgreed(PV2NetPlayerAction.ActionType type, Action happen, Func<bool> isWanted, params object[] arguments) =>
        StartRoutine(Insist(type, happen, isWanted, arguments));

    IEnumerator<Wait> Insist(PV2NetPlayerAction.ActionType type, Action happen, Func<bool> isWanted, object[] arguments)
    {
        bool hasHappened = false;
        while (!hasHappened && isWanted())
        {
            if (isNetworkBattle) yield return StartRoutine(AskOnce());
            // The opponent has left meanwhile.
            else Happen();
        }

        IEnumerator<Wait> AskOnce()
        {
            bool isAnswered = false;
            PV2NetManager.Ask(type, isConfirmed =>
            {
                isAnswered = true;
                if (isConfirmed) Happen();
            }, arguments);
            yield return Wait.Until(() => isAnswered);
            yield return Wait.Frame;
            yield return Wait.Until(() => !waiting);
        }

        void Happen()
        {
            hasHappened = true;
            happen();
        }
    }

    /// <summary>The other player's machine is still on its way into the battle.</summary>
    public bool isMeetingOpponent { get; private set; } = true;

    /// <summary>
    /// Waits until both have loaded the battle, and the master has given the sign. Nobody waits for somebody who has left.
    /// </summary>
    IEnumerator<Wait> MeetOpponent(BattleDefinition definition)
    {
        const string StartTime = "StartTime";
        ListenToNetwork();
        pvpEnemyPlayerName.Text = PV2NetManager.otherNetworkPlayer?.PlayerName ?? definition.enemyName;
        PV2NetManager.SendUpdateBattleLoaded(true);
        yield return Wait.Until(() => HasOpponentLeft
            || PV2NetManager.otherNetworkPlayer!.battleLoaded && PV2NetManager.myNetworkPlayer is { battleLoaded: true });
        if (PV2NetManager.myNetworkPlayer is { IsMasterClient: true })
            PV2NetManager.SetRoomProperty(StartTime, PV2NetManager.ServerTimestamp);
        yield return Wait.Until(() => HasOpponentLeft || RoomService.instance.room?.properties.ContainsKey(StartTime) == true);
        BattleDice.Agree(PV2NetManager.LastSeed);
        if (HasOpponentLeft) LetComputerPlay();
    }

    static bool HasOpponentLeft => PV2NetManager.otherNetworkPlayer is null;

    /// <summary>
    /// What the opponent has yet to do for this player; none when there is nothing. Whoever compares it from frame to frame sees whether
    /// the opponent gets on.
    /// </summary>
    internal object? FindDebt(PV2NetPlayer mine, PV2NetPlayer opponent)
    {
        if (isMeetingOpponent) return this;
        if (opponent.PlayedActions < Math.Min(mine.PlayedActions, _playedActions)) return opponent.PlayedActions;
        return mine.QueuedActions.FirstOrDefault();
    }

    /// <summary>Has the computer take the place of an opponent who has gone.</summary>
    internal void LetComputerPlay()
    {
        battleDefinition?.playerAIType = PlayerAIType.Default;
        HandleDisconnectedFromNetworkEvent();
        if (enemyActionMeter.GetComponent<PlayerAI_Network>() is not { } person) return;
        // An opponent who has fought to the end may go, and isn't reported.
        if (Loser is null)
        {
            string cause = Texts.Get(
                RoomService.instance.isConnected ? "VERSUS_UNREACHABLE" : "VERSUS_LINE_LOST", arguments: pvpEnemyPlayerName.Text);
            DepartureNotice.Show($"{cause}\n{Texts.Get("VERSUS_PLAY_ON")}", isInBattle: true);
            pvpEnemyPlayerName.Text = Texts.Get("VERSUS_STAND_IN", Texts.InterfaceSheets, pvpEnemyPlayerName.Text);
        }
        person.Destroy();
        enemyActionMeter.Object.AddComponent<PlayerAI>();
    }

    void HandlePlayerDisconnected(RoomMember _) => HandleDisconnectedFromNetworkEvent();
    void HandleDisconnectedFromNetworkEvent()
    {
        if (Loser is null) pvpEnemyPlayerName.Color = new(0.75f, 0.75f, 0.75f);
    }

    void ListenToNetwork()
    {
        BattleObjectManager.instance.SpawnedTofu += PV2NetManager.SendTofuSpawned;
        PV2NetManager.Instance?.OnPlayerDisconnectedEvent += HandlePlayerDisconnected;
        PV2NetManager.Instance?.DisconnectedFromNetworkEvent += HandleDisconnectedFromNetworkEvent;
    }

    void StopListeningToNetwork()
    {
        PV2NetManager.Instance?.OnPlayerDisconnectedEvent -= HandlePlayerDisconnected;
        PV2NetManager.Instance?.DisconnectedFromNetworkEvent -= HandleDisconnectedFromNetworkEvent;
    }

    /// <summary>Does nothing in a battle against the computer.</summary>
    void LeaveOpponent()
    {
        StopListeningToNetwork();
        PV2NetManager.LeaveRoom();
        PV2NetMatch.ResetMatch();
    }

    /// <summary>Notes the battle in the save: whoever quits the game during it has lost, and the next start settles that.</summary>
    static void RememberVersusBattle(BattleType type)
    {
        PvpData profile = Player.instance.pvpData;
        profile.isInPvpBattle = true;
        profile.isInPvpBattleType = type;
        Player.instance.Save();
    }

    void SettleVersusBattle(bool isVictory)
    {
        Player.instance.pvpData.isInPvpBattle = false;
        if (isVictory) HonourVersusVictory();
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
}
