namespace Figwick.Tutorial;

/// <summary>
/// A lesson's speech bubble. It grows with its words, stays in the view, and hangs below what is near the top.
/// While it is open, new words make it close and open again. It moves in real time, since lessons stop the other.
/// </summary>
public sealed class PopUpBubble : Component
{
    public const string INTRO_ANIMATION = "Tutorial_PopUp_Intro";
    public const string HOLD_ANIMATION = "Tutorial_PopUp_Hold";
    public const string OUTRO_ANIMATION = "Tutorial_PopUp_Outro";

    Speech? _speech;
    bool _isReopening;

    public Animator animator;
    /// <summary>The body, which is moved.</summary>
    public SceneObject bubbleGroupObj;
    /// <summary>Grows down and to the right from its origin on the body's edge. It is mirrored and turned over.</summary>
    public SceneObject tailGroupObj;
    public Label bubbleTextMesh;
    public SlicedSprite bubbleBackgroundSprite;
    /// <summary>Around the words.</summary>
    public Vector2 padding;
    /// <summary>From the tail's root to its tip, down and to the side.</summary>
    public float tailLength, tailLean;
    /// <summary>The tail's root keeps so far from the body's ends.</summary>
    public float cornerWidth;
    /// <summary>The body stays between these parts of the view's width.</summary>
    public float minViewportXPosition = 0.1f, maxViewportXPosition = 0.9f;
    /// <summary>A body that would reach above this part of the view's height hangs below its target.</summary>
    public float maxViewportYPosition = 0.9f;

    /// <summary>None lets the bubble choose.</summary>
    public enum BubbleType { None, Normal, UpsideDown }

    public bool IsOutroing { get; private set; }
    public bool IsShowing => Object.ActiveInHierarchy && !IsOutroing;
    public BubbleType bubbleType { get; private set; }

    /// <param name="targetCamera">The one that shows the bubble; the interface's, if none.</param>
    /// <param name="flipTailX">The body then stands to the left of its target, not to the right.</param>
    public void Init(
        string message, Vector3 targetWorldPosition, Camera? targetCamera = null, BubbleType forcedBubbleType = BubbleType.None,
        bool flipTailX = false) =>
        Open(new(message, () => targetWorldPosition, targetCamera, forcedBubbleType, flipTailX, true));

    /// <summary>Follows something, whichever camera shows it.</summary>
    /// <param name="followTargetOffset">From its middle to where the tail's tip covers nothing of it, in the bubble's view.</param>
    public void Init(
        string message, SceneObject followTarget, Vector3 followTargetOffset, Camera? targetCamera = null,
        BubbleType forcedBubbleType = BubbleType.None, bool flipTailX = false)
    {
        Camera? source = CameraUtility.GetCameraRenderingObject(followTarget);
        Vector3 place = default;
        Open(new(message, Follow, targetCamera, forcedBubbleType, flipTailX, true));

        Vector3 Follow()
        {
            if (followTarget) place = CameraUtility.GetWorldPositionInCamera(followTarget.Position, source, View);
            return place + followTargetOffset;
        }
    }

    public void InitWithoutTail(
        string message, Vector3 targetWorldPosition, Camera? targetCamera = null, BubbleType forcedBubbleType = BubbleType.None,
        bool flipTailX = false) =>
        Open(new(message, () => targetWorldPosition, targetCamera, forcedBubbleType, flipTailX, false));

    public void OutroBubble(float delay = 0, bool poolWhenFinished = true)
    {
        if (IsOutroing || !Object.ActiveInHierarchy) return;
        IsOutroing = true;
        StartRoutine(Outro());

        IEnumerator<Wait> Outro()
        {
            if (delay > 0) yield return Wait.RealSeconds(delay);
            yield return Wait.ForState(animator, OUTRO_ANIMATION);
            IsOutroing = false;
            if (poolWhenFinished) ObjectPool.PoolObject(Object);
        }
    }

    /// <summary>Until its words can be read.</summary>
    public Wait WaitUntilIntroComplete() => Wait.Until(() => animator.IsName(HOLD_ANIMATION) && !_isReopening);
    public Wait WaitUntilOutroComplete() => Wait.Until(() => !IsOutroing);

    public void SetLayer(Layer layer) => Object.SetLayer(layer, withDescendants: true);

    protected override void OnLateStep()
    {
        if (_speech is not null) Place(_speech);
    }

    Camera View => _speech?.Camera ?? GUICamera.instance!.camera;

    void Open(Speech speech)
    {
        if (!animator.IsName(HOLD_ANIMATION)) Begin(speech);
        else StartRoutine(Reopen());

        IEnumerator<Wait> Reopen()
        {
            _isReopening = true;
            yield return Wait.ForState(animator, OUTRO_ANIMATION);
            Begin(speech);
        }
    }

    void Begin(Speech speech)
    {
        // New words cut short an end that is under way, and take the place of older ones that wait.
        StopAllRoutines();
        IsOutroing = _isReopening = false;
        _speech = speech;
        bubbleTextMesh.Text = speech.Message;
        bubbleBackgroundSprite.Size = bubbleTextMesh.TextSize + 2 * padding;
        tailGroupObj.SetActive(speech.HasTail);
        animator.Play(INTRO_ANIMATION, 0);
        animator.Apply();
        Place(speech);
    }

    void Place(Speech speech)
    {
        Vector3 target = speech.Target();
        Vector2 half = bubbleBackgroundSprite.Size / 2;
        float rise = tailLength + half.Y;
        bool isTooHigh = View.WorldToViewport(target with { Y = target.Y + rise + half.Y }).Y > maxViewportYPosition;
        bubbleType = speech.Type;
        if (bubbleType == BubbleType.None) bubbleType = isTooHigh ? BubbleType.UpsideDown : BubbleType.Normal;
        float up = bubbleType == BubbleType.UpsideDown ? -1 : 1, side = speech.IsFlipped ? -1 : 1;

        float left = ViewX(minViewportXPosition) + half.X, right = Math.Max(left, ViewX(maxViewportXPosition) - half.X);
        float reach = Math.Max(0, half.X - cornerWidth);
        float middle = Math.Clamp(target.X + side * (tailLean + reach / 2), left, right);
        // What stands at the very edge is pointed at from the body's end.
        float root = Math.Clamp(target.X + side * tailLean, middle - reach, middle + reach);
        Object.Position = target with { Z = Object.Position.Z };
        bubbleGroupObj.LocalPosition = bubbleGroupObj.LocalPosition with { X = middle - target.X, Y = up * rise };
        tailGroupObj.LocalPosition = tailGroupObj.LocalPosition with { X = root - target.X, Y = up * tailLength };
        tailGroupObj.LocalScale = new(target.X < root ? -1 : 1, up, 1);

        float ViewX(float part) => View.ViewportToWorld(new(part, 0.5f, 1)).X;
    }

    sealed record Speech(string Message, Func<Vector3> Target, Camera? Camera, BubbleType Type, bool IsFlipped, bool HasTail);
}
