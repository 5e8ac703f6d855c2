namespace Figwick.Tutorial;

/// <summary>The hand of the first hour's lessons, at a fixed place of the screen.</summary>
public sealed class TutorialHand : Component
{
    public Animator tapHandAnimator, swipeHandAnimator;
    public SceneObject arrow;

    public void HideAllAnimators() => ShowOnly(null);

    public void PlaySwipeHandDown() => Swipe("Swipe Down");
    public void PlaySwipeHandSide() => Swipe("Swipe Side");
    public void PlaySwipeHandFigureShop() => Swipe("Flick");

    /// <summary>Goes on where it is when it taps already.</summary>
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
