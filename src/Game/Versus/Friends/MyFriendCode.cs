namespace Figwick.Versus;

/// <summary>The player's own code, to be read to a friend, or copied with a click.</summary>
public sealed class MyFriendCode : Component
{
    const float ThanksTime = 1;

    Routine? _thanks;
    string _shown = "";

    /// <summary>Where there is room for them. Elsewhere the <see cref="hint"/> shows the code.</summary>
    public FriendCodeCells? cells;
    /// <summary>Also says that the code has been copied.</summary>
    public Label hint;

    static string Code => Player.instance.pvpData.playerID;

    public void HandleClicked()
    {
        if (_thanks is { IsRunning: true }) return;
        Clipboard.Text = FriendCodeGenerator.GetFormattedCode(Code);
        WXAudioManager.PlaySound("Audio/SFX/sfx_versus_copied");
        _thanks = StartRoutine(ShowCopiedMessage());
    }

    protected override void OnEnabled() => ShowCode();

    protected override void OnStep()
    {
        if (Code != _shown) ShowCode();
    }

    void ShowCode()
    {
        _shown = Code;
        cells?.Code = Code;
        ShowHint();
    }

    void ShowHint() => hint.Text = cells ? Texts.Get("FRIENDCODE_MINE") : FriendCodeGenerator.GetFormattedCode(Code);

    IEnumerator<Wait> ShowCopiedMessage()
    {
        hint.Text = Texts.Get("COPIED");
        yield return Wait.Seconds(ThanksTime);
        ShowHint();
    }
}
