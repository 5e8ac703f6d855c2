namespace Figwick.Versus;

/// <summary>
/// The communicator's window from which the player goes to the versus hub. It also tells how they stand there, and takes answers to
/// requests.
/// </summary>
public sealed class MorvaskCityMenu : Component
{
    public const string Intro = "communicator_emailpopup_intro", Outro = "communicator_emailpopup_Outro";

    public Animator mainMenuAnimator;
    public Label playerNameTextMesh, rankTextMesh, skillRatingTextMesh;
    public InviteMenu inviteMenu;

    public event Action? EnterMVKClicked;
    /// <summary>By the player.</summary>
    public event Action? ExitClicked;
    public event Action? Opened;

    public void Init()
    {
        mainMenuAnimator.Play(Intro, from: 0);
        PvpData profile = Player.instance.pvpData;
        playerNameTextMesh.ShowNameOrCode(profile.PlayerName, profile.playerID);
        rankTextMesh.Text = Texts.Get("VERSUS_RANK", Texts.InterfaceSheets, profile.level);
        skillRatingTextMesh.Text = profile.skillRating.ToString();
        inviteMenu.Init();
        Opened?.Invoke();
    }

    public void Hide(bool fireExitEvent)
    {
        mainMenuAnimator.Play(Outro);
        if (fireExitEvent) ExitClicked?.Invoke();
    }

    /// <summary>Asks about the request that waits longest. An invitation to a battle goes first: its sender is waiting.</summary>
    public void ShowSingleInviteWindow() => StartRoutine(AskForAnswer());

    public void HandleEnterClicked() => EnterMVKClicked?.Invoke();
    public void HandleExitClicked() => Hide(fireExitEvent: true);

    IEnumerator<Wait> AskForAnswer()
    {
        PvpData profile = Player.instance.pvpData;
        if (profile.BattleRequests is [var battle, ..]) yield return StartRoutine(RequestQuestion.Ask(battle));
        else if (profile.friendRequests.Find(static request => request.status == FriendRequest.Status.Pending) is { } friend)
            yield return StartRoutine(RequestQuestion.Ask(friend));
        // A friend's request is kept until they have heard the answer, so the list doesn't notice by itself.
        inviteMenu.Init();
    }

    protected override void OnStep()
    {
        if (mainMenuAnimator.IsName(Outro) && mainMenuAnimator.NormalizedTime >= 1) Object.SetActive(false);
    }
}
