using System.Text.RegularExpressions;

namespace Figwick.Versus;

/// <summary>Takes a friend's code: typed, or pasted from the message that it came in.</summary>
public sealed partial class AddFriendMenu : Component
{
    const float SentTime = 2;
    /// <summary>How long Backspace is held before it takes one letter after the other, and how soon the next one goes then.</summary>
    const float RepeatDelay = 0.45f, RepeatTime = 0.06f;

    public FriendCodeCells friendCodeTextMesh;
    public SceneObject cursorSprite;
    public SceneObject friendCodeBoxObj, friendRequestSentObj;
    public Label sentText;
    /// <summary>What to do, or what was wrong.</summary>
    public Label hint;

    string curFriendCode = "";
    bool allowInput;
    double _nextErase;

    public event Action? FriendAdded;
    public event Action? Canceled;

    public void Init()
    {
        Log.Info("Init Add Friend Menu...");
        Begin("FRIENDCODE_ENTER");
    }

    public void HandlePasteClicked()
    {
        if (allowInput) Paste();
    }

    /// <summary>Enter does the same. What can't be a friend's code leaves the entry open.</summary>
    public void HandleAddClicked()
    {
        if (!allowInput) return;
        PvpData profile = Player.instance.pvpData;
        if (!FriendCodeGenerator.IsValidFriendCode(curFriendCode)) Refuse("FRIENDCODE_INCOMPLETE");
        else if (curFriendCode == profile.playerID) Begin("FRIENDCODE_OWN");
        else if (profile.GetFriend(curFriendCode) is { } known) Begin(known.requestAccepted ? "FRIENDCODE_KNOWN" : "FRIENDREQUEST_SENT");
        else StartRoutine(Send());
    }

    protected override void OnStep()
    {
        if (!allowInput) return;
        bool isCommand = Keys.Held(Key.LeftControl) || Keys.Held(Key.RightControl);
        if (isCommand && Keys.Pressed(Key.V)) Paste();
        else if (!isCommand && Keys.Typed.Length > 0) Take(curFriendCode + Keys.Typed);
        if (IsErasing()) Take(curFriendCode[..Math.Max(0, curFriendCode.Length - 1)]);
        if (Keys.Pressed(Key.Enter)) HandleAddClicked();
    }

    // Late, because a button that leaves the page may have answered the key.
    protected override void OnLateStep()
    {
        if (allowInput && BackKeyListener.isFree) Canceled?.Invoke();
    }

    protected override void OnDisabled() => allowInput = false;

    /// <summary>A code as the game copies it, amid the words of a message.</summary>
    [GeneratedRegex("(?<![0-9A-Z])[0-9A-Z]{4}-[0-9A-Z]{4}-[0-9A-Z]{4}(?![0-9A-Z])", RegexOptions.IgnoreCase)]
    private static partial Regex WholeCode { get; }

    void Begin(string hintKey)
    {
        allowInput = true;
        friendCodeBoxObj.SetActive(true);
        friendRequestSentObj.SetActive(false);
        Take("");
        hint.Key = hintKey;
    }

    void Paste()
    {
        string text = Clipboard.Text;
        Take(WholeCode.Match(text) is { Success: true } match ? match.Value : text);
    }

    /// <summary>Keeps what can stand in a code.</summary>
    void Take(string text)
    {
        IEnumerable<char> usable = text.Select(char.ToUpperInvariant).Where(FriendCodeGenerator.IsValidCharacter);
        curFriendCode = new([.. usable.Take(FriendCodeGenerator.codeLength)]);
        friendCodeTextMesh.Code = curFriendCode;
        cursorSprite.LocalPosition = friendCodeTextMesh.PlaceOf(curFriendCode.Length) with { Z = cursorSprite.LocalPosition.Z };
        cursorSprite.SetActive(curFriendCode.Length < FriendCodeGenerator.codeLength);
        hint.Key = "FRIENDCODE_ENTER";
    }

    void Refuse(string hintKey)
    {
        Log.Info("Entered Friend Code is invalid. Can contain only capital letters and numbers.");
        hint.Key = hintKey;
        Tween.Complete(friendCodeBoxObj);
        friendCodeBoxObj.ShakePosition(0.3f, new(5, 0, 0));
    }

    bool IsErasing()
    {
        if (Keys.Pressed(Key.Backspace)) _nextErase = Time.RealNow + RepeatDelay;
        else if (!Keys.Held(Key.Backspace) || Time.RealNow < _nextErase) return false;
        else _nextErase = Time.RealNow + RepeatTime;
        return true;
    }

    IEnumerator<Wait> Send()
    {
        allowInput = false;
        friendCodeBoxObj.SetActive(false);
        friendRequestSentObj.SetActive(true);
        PvpData profile = Player.instance.pvpData;
        profile.AddFriend(curFriendCode);
        sentText.Key = profile.GetFriend(curFriendCode) is { requestAccepted: true } ? "NEWFRIENDADDED" : "FRIENDREQUEST_ON_ITS_WAY";
        AchievementsDatabase.UnlockAchievementId("PV2_BEABUDDY", 0, 0);
        yield return Wait.Seconds(SentTime);
        FriendAdded?.Invoke();
    }
}
