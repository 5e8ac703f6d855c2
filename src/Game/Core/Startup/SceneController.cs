namespace Figwick.Core;

/// <summary>
/// Runs a scene from which another player's invitation may call the player away. Where there is none, as in the versus hub and among the
/// challenges, no request slides in.
/// </summary>
public abstract class SceneController : Component
{
    public static SceneController? running => SceneObject.FindComponent<SceneController>();

    /// <summary>The player is on the way out, and isn't sent elsewhere.</summary>
    public virtual bool isLeaving => LoadingScreenCover.isLoading;
    /// <summary>Other players' requests may slide in now.</summary>
    public virtual bool showsRequests => true;
    /// <summary>The player can be called away now without leaving anything half done.</summary>
    public virtual bool canBeLeft => true;

    /// <param name="invitation">What the hub opens on, if another player waits there.</param>
    public void LeaveForVersusHub(BattleRequest? invitation = null)
    {
        if (isLeaving) return;
        PutAway();
        MorvaskController.initBattleRequest = invitation;
        LoadingScreenCover.LoadScene(MorvaskController.SceneName);
    }

    /// <summary>
    /// Called when the player is about to leave: ends what must not go on, and saves or resets what later scenes depend on.
    /// </summary>
    protected abstract void PutAway();
}
