using System.Diagnostics.CodeAnalysis;

namespace Figwick.Tutorial;

/// <summary>A few words in a bubble, whose tail can follow something around.</summary>
public sealed class TutorialPopUp : Component
{
    static readonly Living<TutorialPopUp> _inStreet = new();

    SceneObject? targetFollowObj;
    Camera? targetFollowObjCamera;
    Vector3 targetFollowOffset;
    bool _endsByItself;

    public enum TailType { BottomLeft, BottomRight, TopRight }

    /// <summary>On the bubble, which is hidden while it has nothing to say.</summary>
    public Animator animator;
    public Label text;
    /// <summary>Each stands where its tip is. A headline has none, and points at nothing.</summary>
    [AllowNull] public SceneObject tailBottomLeft, tailBottomRight, tailTopRight;

    public bool IsActive => animator.Object.IsActive;
    public TailType targetTailType { get; private set; }

    SceneObject Tail => targetTailType switch
    {
        TailType.BottomLeft => tailBottomLeft,
        TailType.BottomRight => tailBottomRight,
        _ => tailTopRight,
    };

    /// <summary>
    /// Shows words over something in the streets. One bubble serves them all: words about something else replace those that are shown,
    /// words about the same thing don't. Nothing is shown while the interface is away.
    /// </summary>
    public static void SayInStreet(string words, SceneObject place, float seconds, float scale)
    {
        if (GUICamera.instance is not { IsActiveAndEnabled: true } camera2D) return;
        TutorialPopUp bubble = _inStreet.Value ??=
            ObjectPool.GetObjectFromResourceBelow("Prefabs/GUI/TutorialPopUp", camera2D.anchorMiddleCenter)!
                .GetComponent<TutorialPopUp>()!;
        if (bubble.IsActive && bubble.targetFollowObj == place) return;
        bubble.Object.LocalScale = new(scale, scale, 1);
        // The bubble grows towards the middle of the screen.
        Camera camera = CityController.instance!.pinchZoomer.thisCamera;
        bool isLeft = camera.WorldToViewport(place.Position).X < 0.5f;
        TailType tail = isLeft ? TailType.BottomLeft : TailType.BottomRight;
        bubble.SetUpPopUp(words, tail, place, camera, disableAfterDelay: true, seconds, offset: Vector3.Zero);
    }

    public void SetUpPopUp(
        string info, TailType tail, SceneObject target, Camera targetCamera, bool disableAfterDelay, float delay, Vector3 offset)
    {
        text.Text = info;
        targetTailType = tail;
        targetFollowObj = target;
        targetFollowObjCamera = targetCamera;
        targetFollowOffset = offset;
        foreach (SceneObject each in new[] { tailBottomLeft, tailBottomRight, tailTopRight }) each.SetActive(each == Tail);
        PlayIntro();
        _endsByItself = disableAfterDelay;
        if (disableAfterDelay) StartRoutine(DelayedOutro(delay));
    }

    public void PlayIntro()
    {
        StopAllRoutines();
        Object.SetActive(true);
        animator.Object.SetActive(true);
        animator.Play("Tutorial_PopUp_Intro", 0);
    }

    public void PlayOutro()
    {
        if (IsActive) StartRoutine(Outro());
    }

    protected override void OnLateStep()
    {
        if (!targetFollowObj || !targetFollowObjCamera) return;
        Vector3 pixel = targetFollowObjCamera.WorldToScreen(targetFollowObj.Position + targetFollowOffset);
        Vector3 tip = GUICamera.instance!.ScreenToWorldPoint(pixel);
        Object.Position = (tip - Tail.LocalPosition * Object.LocalScale) with { Z = 0 };
    }

    // A talk may switch the interface off, and with it the routine that would end this.
    protected override void OnDisabled()
    {
        if (_endsByItself) animator.Object.SetActive(false);
    }

    IEnumerator<Wait> DelayedOutro(float delay)
    {
        yield return Wait.Seconds(delay);
        PlayOutro();
    }

    IEnumerator<Wait> Outro()
    {
        yield return Wait.ForState(animator, "Tutorial_PopUp_Outro");
        targetFollowObj = null;
        animator.Object.SetActive(false);
    }
}
