namespace Figwick.Tutorial;

public enum TutorialArrowDirection { Up, Right, Down, Left }

/// <summary>A hand or an arrow that shows what to do. The whole object moves to what it points at.</summary>
public sealed class TutorialHands : Component
{
    public const string Path = "Prefabs/GUI/Tutorial/Tutorial_Hands_Battle";
    /// <summary>From what the arrow points down at to where words leave it in sight.</summary>
    public static readonly Vector3 ArrowHeight = new(0, 56, 0);

    public Animator tapHand, swipeHand;
    public SceneObject arrow;

    Routine? _drag;

    public void ResetActive()
    {
        _drag?.Stop();
        Tween.Kill(Object);
        foreach (SceneObject each in new[] { tapHand.Object, swipeHand.Object, arrow }) each.SetActive(false);
    }

    public void ShowTap(Vector3 position) => Show(tapHand, position, "Tap Loop");
    public void ShowSideSwipe(Vector3 position) => Show(swipeHand, position, "Swipe Side");
    public void ShowDownSwipe(Vector3 position) => Show(swipeHand, position, "Swipe Down");
    public void ShowFlick(Vector3 position) => Show(swipeHand, position, "Flick");

    public void ShowArrow(Vector3 position, TutorialArrowDirection direction)
    {
        Show(arrow, position);
        arrow.LocalEuler = new()
        {
            Z = direction switch
            {
                TutorialArrowDirection.Up => 180,
                TutorialArrowDirection.Right => 90,
                TutorialArrowDirection.Left => 270,
                _ => 0,
            },
        };
    }

    /// <summary>
    /// Presses at one place and lets go at the other, again and again. Where both are the same, it shows how long to hold something.
    /// </summary>
    /// <param name="speed">Units a second.</param>
    /// <param name="holdDelay">Seconds that it presses before it moves.</param>
    public void ShowDrag(Vector3 startPosition, Vector3 endPosition, float speed, float holdDelay)
    {
        Show(tapHand.Object, startPosition);
        _drag = StartRoutine(Drag(startPosition, endPosition, speed, holdDelay));
    }

    protected override void OnCreated() => ResetActive();
    protected override void OnDisabled() => ResetActive();

    void Show(Animator hand, Vector3 position, string state)
    {
        Show(hand.Object, position);
        hand.Play(state, 0);
    }

    void Show(SceneObject shown, Vector3 position)
    {
        ResetActive();
        shown.SetActive(true);
        Object.Position = position;
    }

    IEnumerator<Wait> Drag(Vector3 start, Vector3 end, float speed, float holdDelay)
    {
        float seconds = Vector3.Distance(start, end) / speed;
        while (true)
        {
            yield return Wait.ForState(tapHand, "Drag Intro");
            if (start == end) tapHand.Play("Hold", 0);
            yield return Object.MoveTo(end, seconds).Ease(Ease.InOutSine).Delay(holdDelay).RealTime();
            yield return Wait.ForState(tapHand, "Drag Release");
            yield return Object.MoveTo(start, seconds / 2).Ease(Ease.InOutSine).RealTime();
        }
    }
}
