namespace Figwick.Versus;

/// <summary>
/// Asks the player about one request, and does what they say. The window goes with whoever has opened it, and with the request: its
/// sender may take it back.
/// </summary>
public static class RequestQuestion
{
    static PvpData Profile => Player.instance.pvpData;

    /// <param name="place">Where the window hangs; the middle of the scene's interface unless given.</param>
    public static IEnumerator<Wait> Ask(BattleRequest request, SceneObject? place = null)
    {
        Log.Info("Set Battle Request...");
        Func<bool> isWaiting = () => Profile.HasBattleRequest(request.playerId);
        bool isAccepted;
        using (var question = Window.Request(request.GetPlayer().name, request.playerId, "WANTSTOBATTLE_SHORT", "OHSNAP", place))
        {
            yield return question.UntilAnswered(isWaiting);
            isAccepted = question.isConfirmed;
        }
        if (isAccepted && TournamentTracker.isTournamentActive && !TournamentTracker.isTournamentWon)
        {
            using var warning = Window.Warning("TOURNYEXITWARNING", place);
            yield return warning.UntilAnswered(isWaiting);
            isAccepted = warning.isConfirmed;
        }
        if (isAccepted) Profile.AcceptBattleRequest(request.playerId);
        else Profile.DeclineBattleRequest(request.playerId);
    }

    /// <inheritdoc cref="Ask(BattleRequest, SceneObject?)"/>
    public static IEnumerator<Wait> Ask(FriendRequest request, SceneObject? place = null)
    {
        Log.Info("Set Friend Request...");
        using (var question = Window.Request(
            request.playerName, request.playerId, "WANTSTOBEFRIENDS_SHORT", "AWW", place, "Prefabs/GUI/PopUP_Window_Friendship"))
        {
            yield return question.UntilAnswered(() => Profile.HasFriendRequest(request.playerId));
            if (question.isConfirmed) Profile.AcceptFriendRequest(request.playerId);
            else Profile.DeclineFriendRequest(request.playerId);
        }
        if (Profile.GetFriendRequest(request.playerId) is not { status: FriendRequest.Status.Accepted }) yield break;
        Log.Info("Show Confirmation Window...");
        using Window notice = Window.Notice("FRIENDS", "NEWFRIENDADDED", place);
        yield return notice.UntilAnswered();
    }

    /// <summary>Tells the player that the request waits in their lists.</summary>
    public static IEnumerator<Wait> PutOff(SceneObject? place = null)
    {
        using Window notice = Window.Notice("INVITE", "REVIEWINVITES", place);
        yield return notice.UntilAnswered();
    }

    sealed class Window : IDisposable
    {
        readonly PopupDialog _dialog;

        Window(string prefab, string text, SceneObject? place)
        {
            _dialog = PopupDialog.Show(text, Layer.UI, prefab);
            if (place is null) return;
            _dialog.Object.SetParent(place);
            _dialog.Object.LocalPosition = default;
        }

        public bool isConfirmed => _dialog.isConfirmed;

        public static Window Request(
            string name, string playerId, string textKey, string commentKey, SceneObject? place,
            string prefab = "Prefabs/GUI/PopUP_Window_Request")
        {
            var request = new Window(prefab, $"{Texts.Get(textKey)}\n<size=13>{Texts.Get(commentKey)}</size>", place);
            request._dialog.headerText.ShowNameOrCode(name, playerId);
            return request;
        }

        public static Window Warning(string textKey, SceneObject? place) => new("Prefabs/GUI/PopUP_Window", Texts.Get(textKey), place);

        public static Window Notice(string headerKey, string textKey, SceneObject? place)
        {
            Window notice = Warning(textKey, place);
            notice._dialog.headerText.Key = headerKey;
            notice._dialog.LayoutOnlyConfirmButton();
            return notice;
        }

        /// <param name="isOpen">Once it no longer holds, there is nothing left to answer.</param>
        public Wait UntilAnswered(Func<bool>? isOpen = null) =>
            Wait.Until(() => !_dialog || !_dialog.Object.IsActive || isOpen?.Invoke() == false);

        public void Dispose() => ObjectPool.PoolObject(_dialog.Object);
    }
}
