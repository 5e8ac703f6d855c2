namespace Figwick.Battle;

/// <summary>
/// What a side's bar wears while some effects don't get through to it. Before it leaves, its animation plays to the end of the loop.
/// </summary>
public sealed class BarCleanse : Component, IPoolable
{
    [MustSend("loopComplete", "loop"), MustSend("outroComplete", "outro")]
    public Animator animator;
    public AnimatorEventListener animatorEventListener;

    bool _isLeaving;

    public void ShowOn(ActionMeter meter)
    {
        SlicedSprite bar = meter.backSprite;
        Object.SetParent(meter.Object);
        Object.SetLocalPlace(bar.Object.LocalPosition + new Vector3(bar.Width / 2, 0, 0), Quaternion.Identity, Vector3.One);
        Object.SetActive(true);
    }

    public void PlayOutro() => _isLeaving = true;

    public void ResetObject() => _isLeaving = false;

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEventTriggered;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleEventTriggered;

    void HandleEventTriggered(AnimationEvent evt)
    {
        if (!_isLeaving) return;
        if (evt.Text == "loopComplete") animator.Play("outro");
        else if (evt.Text == "outroComplete") ObjectPool.PoolObject(Object);
    }
}
