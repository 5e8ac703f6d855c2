namespace Figwick.Versus;

// The server remembers the key that first came with a player's code, and takes the code with no other. A player who has lost that key can't
// meet anybody until they take a new code.
public sealed partial class MorvaskController
{
    static bool IsCodeRefused => FriendsService.instance.refusedCode == Profile.playerID;

    /// <summary>Offers a new code as soon as the server has refused the old one, and the player is free to answer.</summary>
    IEnumerator<Wait> AwaitRefusalOfCode()
    {
        yield return Wait.Until(() => IsCodeRefused && curPage == PageName.Base && !_startedExitingScene);
        yield return StartRoutine(OfferNewCode());
    }

    IEnumerator<Wait> OfferNewCode()
    {
        PopupDialog question = PopupDialog.Show(Texts.Get("VERSUS_CODE_REFUSED"), Layer.UI2);
        yield return Wait.ForInactive(question.Object);
        bool isWanted = question.isConfirmed;
        ObjectPool.PoolObject(question.Object);
        if (!isWanted) yield break;
        Profile.TakeNewCode();
        Player.instance.Save();
        // Players near by shall see the new code too.
        StopBroadcast();
        StartBroadcast();
        GetInTouch();
    }
}
