namespace Figwick.Versus;

/// <summary>One side's bubble, in which its emotes are seen.</summary>
public abstract class EmotePanel : Component
{
    const float ScaleSeconds = 0.25f, HoldSeconds = 1.5f, Overshoot = 3;

    public EmoteDatabase emoteDatabase;
    public Animator emoteBubbleAnimator;
    public SpriteRenderer emoteBubbleSprite;

    Tween? _bubbleSequence;
    double _grownAt;

    /// <summary>Only people send each other emotes: in other battles the panel isn't there.</summary>
    protected bool isActive { get; private set; } = true;
    protected static BattleController? Battle => BattleController.instance;

    SceneObject Bubble => emoteBubbleAnimator.Object;

    public void SetActive(bool active)
    {
        isActive = active;
        Object.SetActive(active);
    }

    public void Emote(EmoteType type)
    {
        // A game that sends them faster than they can be seen only wants to make a noise.
        if (!isActive || Time.Now < _grownAt) return;
        _grownAt = Time.Now + ScaleSeconds;
        if (emoteDatabase.Find(type) is { } definition)
        {
            emoteBubbleSprite.SpriteName = definition.spriteName;
            WXAudioManager.instance?.PlayClipFromResources(definition.sfxPath, WXAudioManager.SFX_GROUP);
            if (definition.bubbleAnimation.Length > 0) emoteBubbleAnimator.Play(definition.bubbleAnimation);
            OnShown(type);
        }
        Replace(new Sequence()
            .Append(Bubble.ScaleTo(1, ScaleSeconds).Ease(Ease.OutBack, Overshoot))
            .AppendPause(HoldSeconds)
            .Append(Shrink()));
        Bubble.LocalScale = Vector3.Zero;
    }

    protected virtual void OnShown(EmoteType type) { }

    protected override void OnStart()
    {
        Bubble.LocalScale = Vector3.Zero;
        Battle?.WaitingStarted += HandleWaitingStarted;
    }

    protected override void OnDestroyed() => Battle?.WaitingStarted -= HandleWaitingStarted;

    // What happens in the battle now must be seen.
    protected virtual void HandleWaitingStarted()
    {
        if (isActive) Replace(Shrink());
    }

    Tween Shrink() => Bubble.ScaleTo(0, ScaleSeconds).Ease(Ease.InBack, Overshoot);

    void Replace(Tween sequence)
    {
        _bubbleSequence?.Kill();
        _bubbleSequence = sequence;
    }
}
