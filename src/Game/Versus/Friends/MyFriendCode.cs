namespace Figwick.Versus;

/// <summary>The player's own code, to be read to a friend, or copied with a click.</summary>
public sealed class MyFriendCode : Component
{
    const float ThanksTime = 1.5f;

    public FriendCodeCells cells;
    /// <summary>Says what a click does, and then that it is done.</summary>
    public Label hint;

    public void HandleClicked()
    {
        Clipboard.Text = FriendCodeGenerator.GetFormattedCode(cells.Code);
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        StopAllRoutines();
        StartRoutine(SayThatItIsCopied());
    }

    protected override void OnEnabled()
    {
        cells.Code = Player.instance.pvpData.playerID;
        hint.Key = "FRIENDCODE_MINE";
    }

    IEnumerator<Wait> SayThatItIsCopied()
    {
        hint.Key = "COPIED";
        yield return Wait.Seconds(ThanksTime);
        hint.Key = "FRIENDCODE_MINE";
    }
}
