/*
 * Leads three panels and a message line through connecting, searching and matching. Buttons start
 * a request on the network manager, and its events, subscribed while enabled, bring the next step.
 * The side that gets the match event tells the other to prepare; both then run the same routine,
 * which waits for the opponent's figures, defines the battle and loads the next scene. A lost
 * connection or a cancelled search leads back to the menu.
 */
namespace Figwick.Ui;

/// <summary>
/// For developers: the way to another player without the hub's televisions, and to a plain battle. Start the scene
/// "Test/Dev/MultiplayerHub" in two games with a server's address, connect and search.
/// </summary>
public sealed class MultiplayerHubController : Component
{
    public SceneObject connectPanel, mainMenuPanel, searchingPanel;
    public Label searchProgressLabel, messageLabel;

    static PV2NetManager Net => PV2NetManager.Instance!;

    public void Connect()
    {
        PvpData profile = Player.instance.pvpData;
        ShowOnly(message: "Connecting...");
        RoomService.instance.nickname = profile.PlayerName;
        Net.Connect(profile.playerID);
        PV2NetChat.Instance?.Connect(profile.playerID);
    }

    public void OnBattleOnlineClick()
    {
        ShowOnly(searchingPanel);
        searchProgressLabel.Text = "Searching...";
        Net.StartSearchingForMatch();
    }

    public void OnCancelClick()
    {
        ShowOnly(message: "Cancelling...");
        Net.CancelSearchingForMatch();
    }

    public void OnExitClick()
    {
        Player.instance.Save();
        Net.Disconnect();
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    protected override void OnEnabled()
    {
        Net.ConnectedToNetworkEvent += ShowMenu;
        Net.DisconnectedFromNetworkEvent += ShowMenu;
        Net.SearchForMatchCanceled += ShowMenu;
        Net.OnMatchFound += HandleOnMatchFound;
        Net.OnPrepareForBattleEvent += HandleOnPrepareForBattleEvent;
    }

    protected override void OnStart() => ShowMenu();

    protected override void OnDisabled()
    {
        // The manager may be gone already when this is disabled, so null is allowed for here,
        // unlike in Net.
        if (PV2NetManager.Instance is not { } net) return;
        net.ConnectedToNetworkEvent -= ShowMenu;
        net.DisconnectedFromNetworkEvent -= ShowMenu;
        net.SearchForMatchCanceled -= ShowMenu;
        net.OnMatchFound -= HandleOnMatchFound;
        net.OnPrepareForBattleEvent -= HandleOnPrepareForBattleEvent;
    }

    /// <summary>
    /// Serves connecting, disconnecting and cancelling alike, because it reads the present state
    /// and not the event.
    /// </summary>
    void ShowMenu() => ShowOnly(Net.IsConnected ? mainMenuPanel : connectPanel);

    void ShowOnly(SceneObject? panel = null, string message = "")
    {
        // With no panel given, none of the three equals null, so all are hidden and the message
        // stands alone.
        foreach (SceneObject one in (ReadOnlySpan<SceneObject>)[connectPanel, mainMenuPanel, searchingPanel]) one.SetActive(one == panel);
        messageLabel.Text = message;
    }

    void HandleOnMatchFound(PV2NetPlayer other)
    {
        Log.Info("[MultiplayerHubController::HandleOnMatchFound] - We found a match, so we should now move to the Pre Battle screen");
        PV2NetManager.SendPrepareForBattle();
        SendTestMessage(other, "master_client_sprite_name");
        StartRoutine(BeginBattle());
    }

    void HandleOnPrepareForBattleEvent(PV2NetPlayer other)
    {
        Log.Info("[MultiplayerHubController::HandleOnPrepareForBattleEvent] - "
            + "The master client says we should move onto the Pre Battle screen");
        SendTestMessage(other, "slave_client_sprite_name");
        StartRoutine(BeginBattle());
    }

    /// <summary>Both logs tell whether it has arrived. It belongs to no player, so the other game then drops it.</summary>
    static void SendTestMessage(PV2NetPlayer other, string sprite) =>
        PV2NetChat.Instance?.SendPrivateMessage(other.Owner!.userId, new FriendData { portraitSpriteName = sprite });

    IEnumerator<Wait> BeginBattle()
    {
        ShowOnly(message: "Match found!");
        // Goes on when the figures have come, but also when the other player is null, which the
        // inner pattern doesn't match; so a vanished opponent can't hold up the wait. The check
        // below tells the two cases apart.
        yield return Wait.Until(() => PV2NetManager.otherNetworkPlayer is not { Figures.Count: 0 });
        if (PV2NetManager.otherNetworkPlayer is not { } opponent || RoomService.instance.room is not { } room)
        {
            PV2NetManager.LeaveRoom();
            ShowMenu();
            yield break;
        }
        // Kept on the type and not on an object of this scene, so it must be set before the load
        // below.
        PreBattleController.battleDefinition = MorvaskController.DefineBattle(BattleType.Normal, opponent, room);
        PV2NetMatch.SendStartMatch();
        yield return Wait.Seconds(0.3f);
        LoadingScreenCover.LoadScene("PreBattleMVK", showLoadingScreen: false);
    }
}
