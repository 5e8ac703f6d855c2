namespace Figwick.Tutorial;

/// <summary>A hand that stays where it is put, or hangs on what it points at and moves with that.</summary>
public sealed class TutorialHand : Component
{
    public const string Path = "Prefabs/GUI/Tutorial/Tutorial_Hands";
    /// <summary>
    /// Degrees by which it is turned to reach in from the right. It usually comes from below, where the view may end, or words stand.
    /// </summary>
    public const float FromRight = 70;

    public Animator tapHandAnimator, swipeHandAnimator;
    public SceneObject arrow;

    public void HideAllAnimators() => ShowOnly(null);

    public void PlaySwipeHandDown() => Swipe("Swipe Down");
    public void PlaySwipeHandSide() => Swipe("Swipe Side");
    public void PlaySwipeHandFigureShop() => Swipe("Flick");

    /// <summary>A hand that taps already goes on, and doesn't begin anew.</summary>
    public void PlayTapHand()
    {
        ShowOnly(tapHandAnimator.Object);
        tapHandAnimator.Play("Tap Loop");
    }

    public void PlayArrowBounce() => ShowOnly(arrow);

    void Swipe(string state)
    {
        ShowOnly(swipeHandAnimator.Object);
        swipeHandAnimator.Play(state, 0);
    }

    void ShowOnly(SceneObject? shown)
    {
        foreach (SceneObject each in new[] { tapHandAnimator.Object, swipeHandAnimator.Object, arrow }) each.SetActive(each == shown);
    }
}
