namespace Figwick.Tutorial;

/// <summary>A few words in a bubble, whose tail can follow something around.</summary>
public sealed class TutorialPopUp : Component
{
    SceneObject? targetFollowObj;
    Camera? targetFollowObjCamera;
    Vector3 targetFollowOffset;

    public enum TailType { BottomLeft, BottomRight, TopRight }

    /// <summary>On the bubble, which is hidden while it has nothing to say.</summary>
    public Animator animator;
    public Label text;
    /// <summary>Each stands where its tip is.</summary>
    public SceneObject tailBottomLeft, tailBottomRight, tailTopRight;

    public bool IsActive => animator.Object.IsActive;
    public TailType targetTailType { get; private set; }

    SceneObject Tail => targetTailType switch
    {
        TailType.BottomLeft => tailBottomLeft,
        TailType.BottomRight => tailBottomRight,
        _ => tailTopRight,
    };

    public void SetUpPopUp(
        string info, TailType tail, SceneObject target, Camera targetCamera, bool disableAfterDelay, float delay, Vector3 offset)
    {
        text.Text = info;
        PointAt(tail, target, targetCamera, offset);
        PlayIntro();
        if (disableAfterDelay) StartRoutine(DelayedOutro(delay));
    }

    /// <summary>Follows the target from now on.</summary>
    public void PointAt(TailType tail, SceneObject target, Camera targetCamera, Vector3 offset)
    {
        targetTailType = tail;
        targetFollowObj = target;
        targetFollowObjCamera = targetCamera;
        targetFollowOffset = offset;
        foreach (SceneObject each in new[] { tailBottomLeft, tailBottomRight, tailTopRight }) each.SetActive(each == Tail);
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
