namespace Figwick.Tutorial;

/// <summary>The hand of the first hour's lessons, at a fixed place of the screen.</summary>
public sealed class TutorialHand : Component
{
    public Animator tapHandAnimator, swipeHandAnimator, arrowAnimator;

    public void HideAllAnimators() => HideAllAnimatorsExcept(null);

    public void HideAllAnimatorsExcept(SceneObject? exception)
    {
        foreach (Animator animator in new[] { tapHandAnimator, swipeHandAnimator, arrowAnimator })
            if (animator.Object != exception) animator.Object.SetActive(false);
    }

    public void PlaySwipeHandDown() => Swipe("Swipe Down");
    public void PlaySwipeHandSide() => Swipe("Swipe Side");
    public void PlaySwipeHandFigureShop() => Swipe("Flick");

    /// <summary>Goes on where it is when it taps already.</summary>
    public void PlayTapHand()
    {
        ShowOnly(tapHandAnimator);
        tapHandAnimator.Play("Tap Loop");
    }

    public void PlayArrowBounce() => ShowOnly(arrowAnimator);

    void Swipe(string state)
    {
        ShowOnly(swipeHandAnimator);
        swipeHandAnimator.Play(state, 0);
    }

    void ShowOnly(Animator shown)
    {
        HideAllAnimatorsExcept(shown.Object);
        shown.Object.SetActive(true);
    }
}
