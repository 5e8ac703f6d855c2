namespace Figwick.Story;

// The view of the versus hub, which the arrows reach once the player has been there.
public sealed partial class Communicator
{
    public MorvaskCityMenu mvkCityMenu;
    public Label inviteCountTextMesh, multiplayerTextMesh;

    /// <summary>The profile whose events the communicator listens to. Loading a save gives the player another one.</summary>
    PvpData _profile;

    /// <summary>A request may have turned the device there before the first visit, and the arrows must lead away again.</summary>
    bool IsVersusInReach => Player.HasTriggered(MorvaskController.EnteredTrigger) || activeViewType == ViewType.MVK;

    public bool MVKCityMenuActive() => mvkCityMenu.Object.ActiveInHierarchy && !mvkCityMenu.mainMenuAnimator.IsName(MorvaskCityMenu.Outro);

    public void OnClickMorvask()
    {
        StopHero();
        if (MVKCityMenuActive())
        {
            mvkCityMenu.Hide(fireExitEvent: true);
            return;
        }
        mvkCityMenu.Object.SetActive(true);
        mvkCityMenu.Init();
        antenna.HoldWindow(AntennaColor.Red);
        AnnounceOpening();
    }

    public void ForceShowMorvask()
    {
        ActivateMorvask();
        OnClickMorvask();
    }

    static void HandleEnterMVKBtnClicked()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        CityController.instance?.LeaveForVersusHub();
    }

    void HandleExitMVKPopupBtnClicked()
    {
        if (!mvkCityMenu.Object.ActiveInHierarchy) return;
        antenna.Hide();
        AnnounceClosing();
    }

    void ListenToRequests()
    {
        _profile = Player.pvpData;
        _profile.BattleRequestsUpdated += HandlePvpRequestsUpdated;
        _profile.FriendRequestsUpdated += HandlePvpRequestsUpdated;
        _profile.FriendRequestAccepted += HandleFriendRequestAcceptedDeclined;
        _profile.FriendRequestDeclined += HandleFriendRequestAcceptedDeclined;
        HandlePvpRequestsUpdated();
    }

    void StopListeningToRequests()
    {
        _profile.BattleRequestsUpdated -= HandlePvpRequestsUpdated;
        _profile.FriendRequestsUpdated -= HandlePvpRequestsUpdated;
        _profile.FriendRequestAccepted -= HandleFriendRequestAcceptedDeclined;
        _profile.FriendRequestDeclined -= HandleFriendRequestAcceptedDeclined;
    }

    void HandleFriendRequestAcceptedDeclined(string playerId) => HandlePvpRequestsUpdated();

    void HandlePvpRequestsUpdated()
    {
        int count = _profile.PendingRequestCount;
        inviteCountTextMesh.Object.SetActive(count > 0);
        inviteCountTextMesh.Text = count.ToString();
        multiplayerTextMesh.Key = count switch { 0 => "MULTIPLAYER", 1 => "INVITE", _ => "INVITES" };
    }
}
