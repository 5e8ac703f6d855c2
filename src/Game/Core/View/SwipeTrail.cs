namespace Figwick.Core;

/// <summary>
/// Leads a trail of light along a finger or, if the game's settings say so, along swipes that have just ended. It comes from
/// the pool, and goes back there when the finger has left the screen.
/// </summary>
public sealed class SwipeTrail : Component
{
    int _targetTouchId = -1;
    bool _allowedToMove = true;

    public Trail trail;

    static bool FollowsSwipes => GameManager.instance.gameSettings.useSwipeFXOnlyOnSwipe;

    public void StartTrail(SwipeResult swipe)
    {
        if (!FollowsSwipes) return;
        Object.Position = OnInterface(swipe.start);
        Object.MoveTo(OnInterface(swipe.end), trail.Lifetime).OnDone(() => StartRoutine(FadeOut()));
    }

    public void SetTargetTouch(int touchID) => _targetTouchId = touchID;

    protected override void OnStep()
    {
        if (FollowsSwipes || _targetTouchId == -1) return;
        foreach (Touch touch in Pointer.Touches)
        {
            if (touch.Id != _targetTouchId) continue;
            if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled) StartRoutine(FadeOut());
            else if (touch.Phase != TouchPhase.Began && _allowedToMove) Object.Position = OnInterface(new(touch.Position, 0));
            return;
        }
    }

    IEnumerator<Wait> FadeOut()
    {
        _targetTouchId = -1;
        _allowedToMove = false;
        yield return Wait.Seconds(trail.Lifetime);
        _allowedToMove = true;
        ObjectPool.PoolObject(Object);
    }

    static Vector3 OnInterface(Vector3 pixel) => GUICamera.instance!.ScreenToWorldPoint(pixel) with { Z = 0 };
}
