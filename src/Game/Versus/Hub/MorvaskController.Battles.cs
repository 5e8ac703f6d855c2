/*
 * Leads a player from the hub into a battle and loads the scene that prepares it. The online
 * button and the invitations open a page on which the player waits; once the other player comes,
 * MeetOpponent starts a timed wait for their party, and BeginBattle turns opponent and room into a
 * BattleDefinition. The battle against the computer needs no such page and rolls its opponent
 * here. Both ways end in GoToPreBattle. They share _startedExitingScene, set before leaving so
 * that the exit and computer buttons no longer act, while _battleStart holds the wait that is
 * running.
 */
namespace Figwick.Versus;

// The ways into a battle: against a stranger, a friend or the computer.
public sealed partial class MorvaskController
{
    const int TeamSize = 3, PartySize = 6;
    /// <summary>In seconds, for the opponent's party to arrive.</summary>
    const float PartyTime = 10;

    public Conversation requirementsNotMetConvo;

    Routine? _battleStart;

    static SpriteCollection? Portraits => Resources.Load<SpriteCollection>("Sprites/multiportraits");

    /// <summary>
    /// Connection and code are checked before the party, so a player with two ready figures and no
    /// connection sees the page about the connection, and hears about the figures once that is
    /// settled.
    /// </summary>
    public void HandleBattleOnlineBtnClicked()
    {
        if (!InternetCheck.instance.isAvailable) ShowPage(PageName.MatchmakingNoInternet);
        else if (IsCodeRefused) StartRoutine(OfferNewCode());
        else if (CountReadyFigures() >= TeamSize) ShowPage(PageName.Matchmaking);
        else StartRoutine(ExplainRequirements());
    }

    public void InviteToBattle(FriendData player, bool isLocal)
    {
        if (Profile.HasBattleRequest(player.playerID)) Profile.AcceptBattleRequest(player.playerID);
        // Players near by are seen without a server, but not met.
        else if (!InternetCheck.instance.isAvailable) ShowPage(PageName.MatchmakingNoInternet);
        else if (IsCodeRefused) StartRoutine(OfferNewCode());
        else
        {
            // Has to be set before ShowPage, which sends the player to Base when it finds no
            // invitation and otherwise hands this one to the waiting screen.
            _invited = (player, isLocal);
            ShowPage(PageName.WaitingForFriend);
        }
    }

    /// <summary>Offers a battle against the computer, since there is no opponent or no connection.</summary>
    public void OfferComputer()
    {
        ShowOnLowerRightTV(lowerRightTVMatchmakingObj);
        SetLowerRightTVShown(true);
    }

    static int CountReadyFigures() =>
        Player.instance.activeParty.Count(static figure => figure.level >= GameManager.instance.matchmakingSettings.minFigureLevel);

    IEnumerator<Wait> ExplainRequirements()
    {
        SetRankBarShown(false);
        yield return StartRoutine(ShowDialogue(requirementsNotMetConvo));
        SetRankBarShown(curPage != PageName.AddFriend);
    }

    void AcceptBattleRequest(BattleRequest request)
    {
        _request = request;
        ShowPage(PageName.AcceptingBattleRequest);
    }

    void CancelMatchmaking()
    {
        _battleStart?.Stop();
        ShowPage(PageName.Base, backPressed: true);
    }

    /// <summary>
    /// The search was called off. If the connection is lost, the hub goes back. Otherwise the player has left the search themselves, and
    /// may have begun another.
    /// </summary>
    void HandleSearchForMatchCanceled()
    {
        if (PV2NetManager.Instance is { IsConnected: true }) return;
        if (curPage == PageName.Matchmaking && !_startedExitingScene) CancelMatchmaking();
    }

    /// <summary>Comes only on the machine that decides about the match, which then calls the other one.</summary>
    void HandleOnMatchFound(PV2NetPlayer other)
    {
        Log.Info($"Match Found: {other.PlayerName}");
        // Keeps the player from leaving by the exit button once a match is found.
        // ArrangeTelevisions switches it on again with the next page, for instance when the
        // opponent's party never arrives and the hub returns to Base.
        exitBtn.Enabled = false;
        exitBtnSprite.Color = new(0.5f, 0.5f, 0.5f);
        EnableInvites(false);
        PV2NetManager.SendPrepareForBattle();
        MeetOpponent();
    }

    void HandleOnPrepareForBattleEvent(PV2NetPlayer other)
    {
        Log.Info($"Prepare For Battle: {other.PlayerName}");
        MeetOpponent();
    }

    /// <summary>False when the player has turned to something else in the moment in which an opponent comes.</summary>
    bool ExpectsOpponent => curPage is PageName.Matchmaking or PageName.WaitingForFriend or PageName.AcceptingBattleRequest;

    void MeetOpponent()
    {
        // A second call replaces the wait that is running, so that two of them can't both begin a
        // battle.
        _battleStart?.Stop();
        if (_startedExitingScene || !ExpectsOpponent)
        {
            PV2NetManager.LeaveRoom();
            return;
        }
        _battleStart = StartRoutine(WaitToBeginBattle());
    }

    IEnumerator<Wait> WaitToBeginBattle()
    {
        double end = Time.RealNow + PartyTime;
        // Goes on waiting only while an opponent is there with an empty party. A party that comes
        // after 4 seconds ends the wait at 4, an opponent who is gone (null) ends it at once, and
        // a party that stays empty ends it at 10. The lines below therefore ask again which of
        // these happened.
        yield return Wait.Until(() => PV2NetManager.otherNetworkPlayer is not { Figures.Count: 0 } || Time.RealNow >= end);
        if (!ExpectsOpponent) yield break;
        if (PV2NetManager.otherNetworkPlayer is { Figures.Count: > 0 } opponent && RoomService.instance.room is { } room)
            yield return StartRoutine(BeginBattle(opponent, room));
        else ShowPage(PageName.Base, backPressed: true);
    }

    internal static BattleDefinition DefineBattle(BattleType type, PV2NetPlayer opponent, Room room)
    {
        BattleDefinition battle = new(type)
        {
            enemyName = opponent.PlayerName,
            playerAIType = PlayerAIType.Network,
            enemyActiveParty = [.. opponent.Figures],
            arenaUID = room.properties.GetValueOrDefault("BattleArenaUid") is int arena ? arena : -1,
            cityName = CityName.Maravel,
            pvpPortraitSpriteCollection = Portraits,
        };
        // A friend's battle gets no level rule here, so an invitation isn't bound to the minimum
        // level of a rated battle.
        if (battle.type == BattleType.Pvp) battle.newBattleConditions = [OnlyReadyFigures()];
        return battle;
    }

    IEnumerator<Wait> BeginBattle(PV2NetPlayer opponent, Room room)
    {
        // Whoever comes from a search fights for their rating, whoever was invited for fun.
        BattleDefinition battle = DefineBattle(room.isVisible ? BattleType.Pvp : BattleType.PvpFriend, opponent, room);
        matchmakingScreen.HandOver();
        _startedExitingScene = true;
        PV2NetMatch.SendStartMatch();
        yield return Wait.RealSeconds(0.3f);
        yield return Wait.EndOfFrame;
        ChallengeModeManager.ClearChallenge();
        GoToPreBattle(battle, showCover: false);
    }

    public void HandleBattleCpuBtnClicked()
    {
        if (_startedExitingScene) return;
        // Set before the search is cancelled, as HandleSearchForMatchCanceled would otherwise be
        // free to take the Matchmaking page back to Base while the battle loads.
        _startedExitingScene = true;
        PV2NetManager.Instance?.CancelSearchingForMatch();
        NPCDefinition host = GameManager.instance.npcDatabase.GetNPCDefByType(CharacterName.Filleron)!;
        List<Character> party = RollParty();
        ChallengeModeManager.PrepareVersusChallenge();
        GoToPreBattle(new(BattleType.PvpCpu)
        {
            enemyCharacterName = host.characterType,
            enemyName = host.displayName,
            enemyGUID = host.guid,
            countdownCharacterUID = host.countdownCharacterUID,
            enemyActiveParty = party,
            enemyTeam = PickTeam(party),
            cityName = CityName.Maravel,
            pvpPortraitSpriteCollection = Portraits,
            xpReward = 25,
            coinReward = 75,
        }, showCover: true);
    }

    /// <summary>Each of another kind, and about as strong as the player's strongest figure.</summary>
    static List<Character> RollParty()
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        int playerLevel = Player.instance.GetHighestFigLevelInParty();
        return GameManager.instance.characterDatabase.GetRandomCharacters(PartySize, battleReady: true).ConvertAll(kind =>
        {
            // The highest level of each kind caps the roll: a player's level of 30 with 1 added
            // still gives 30 for a kind that ends at 30. Math.Clamp throws if maxLevel is below 1.
            int level = Math.Clamp(playerLevel + Random.Range(0, 3), 1, kind.levelTable.maxLevel);
            return new Character(CharacterRoller.RollCharacterDataWeighted(
                kind, 1, kind.uid, level, settings.cpuStatDecisionWeights, settings.overLevel));
        });
    }

    static List<Character> PickTeam(List<Character> party)
    {
        // Shuffles a copy, so that the party keeps its own order. Math.Min covers a short party:
        // two figures give a team of two, where a range up to 3 would throw.
        List<Character> team = [.. party];
        team.Shuffle();
        return team[..Math.Min(TeamSize, team.Count)];
    }

    static BattleCondition OnlyReadyFigures() => new()
    {
        conditionType = BattleCondition.ConditionType.FigureLevel,
        comparison1 = Comparison.AtLeast,
        intValue1 = 1,
        comparison2 = Comparison.AtLeast,
        intValue2 = GameManager.instance.matchmakingSettings.minFigureLevel,
    };

    static void GoToPreBattle(BattleDefinition battle, bool showCover)
    {
        // The definition travels in a static field, so it has to be there before the next scene is
        // loaded.
        PreBattleController.battleDefinition = battle;
        PV2NetChat.Instance?.UpdateUserStatus(PV2NetChat.InBattle);
        LoadingScreenCover.LoadScene("PreBattleMVK", showLoadingScreen: showCover);
    }
}
