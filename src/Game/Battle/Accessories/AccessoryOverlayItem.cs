namespace Figwick.Battle;

/// <summary>
/// An item whose effect may reach across the divider. The side's camera ends there, so a second one, which sees nothing else, draws
/// it over both halves.
/// </summary>
public abstract class AccessoryOverlayItem : AccessoryBattleItem
{
    const int AboveBothSides = 3;

    Camera? _tempCamera;
    Routine? _ending;

    protected abstract SceneObject Effect { get; }
    protected abstract bool IsEffectRunning { get; }

    // Which events of the item's animation begin and end the effect, by their text. After the end it still plays itself out.
    protected abstract bool IsStart(string text);
    protected abstract bool IsEnd(string text);

    /// <summary>Plays the effect from its beginning, at the point where it sets out. Its object is active already.</summary>
    protected abstract void StartEffect();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        HideEffect();
        BattleController.instance?.WaitingStarted += HandleWaitingStarted;
        BattleController.instance?.WaitingEnded += HandleWaitingEnded;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HideEffect();
        BattleController.instance?.WaitingStarted -= HandleWaitingStarted;
        BattleController.instance?.WaitingEnded -= HandleWaitingEnded;
    }

    protected override void OnDestroyed() => _tempCamera?.Object.Destroy();

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (side is not null && IsStart(evt.Text)) ShowEffect();
        else if (IsEnd(evt.Text))
        {
            _ending?.Stop();
            _ending = StartRoutine(WaitToDisableCamera());
        }
        base.HandleEventTriggered(evt);
    }

    void ShowEffect()
    {
        _ending?.Stop();
        Effect.SetLayer(Layer.Overlay, withDescendants: true);
        Effect.SetActive(true);
        StartEffect();

        Camera sides = side.camera.camera;
        _tempCamera ??= new SceneObject("TempCamera", sides.Object).AddComponent<Camera>();
        _tempCamera.CopySettings(sides);
        _tempCamera.Mask = LayerMask.Of(Layer.Overlay);
        _tempCamera.Depth = AboveBothSides;
        _tempCamera.Clears = Clearing.Depth;
        // Cuts off what the other side's item sends, which passes close by this camera.
        _tempCamera.Near = Vector3.Distance(sides.Object.Position, Object.Position) / 2;
        _tempCamera.Enabled = true;
    }

    IEnumerator<Wait> WaitToDisableCamera()
    {
        yield return Wait.Until(() => !IsEffectRunning);
        HideEffect();
    }

    void HideEffect()
    {
        Effect.SetActive(false);
        _tempCamera?.Enabled = false;
    }

    // The effect would cover whatever the battle waits for.
    void HandleWaitingStarted() => _tempCamera?.Enabled = false;
    void HandleWaitingEnded() => _tempCamera?.Enabled = Effect.IsActive;
}
