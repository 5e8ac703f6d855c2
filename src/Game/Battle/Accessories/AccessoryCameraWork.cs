namespace Figwick.Battle;

/// <summary>Lends a side's camera to its accessory: for shots of its own, which look at the item instead of the figure.</summary>
public sealed class AccessoryCameraWork(BattleSide side, SceneObject item)
{
    const float PanTime = 0.2f;

    /// <summary>Where the shot has put the camera, to frame the figure. None until it is there.</summary>
    Vector3? _framed;
    bool _isFilming;

    public void Begin(StateMachine shots, string shot)
    {
        if (!_isFilming)
        {
            side.camera.OffsetInComplete += HandleOffsetInComplete;
            side.camera.OffsetOutStart += HandleOffsetOutStart;
        }
        _isFilming = true;
        side.camera.animator.States = shots;
        side.camera.Play(shot, isAbilityAnimation: false);
    }

    /// <summary>Gives the camera back to the figure.</summary>
    public void End()
    {
        if (!_isFilming) return;
        _isFilming = false;
        _framed = null;
        side.camera.OffsetInComplete -= HandleOffsetInComplete;
        side.camera.OffsetOutStart -= HandleOffsetOutStart;
        if (!BattleController.instance!.battleEnded) side.camera.animator.States = side.character.cameraController;
    }

    /// <summary>Does nothing outside a shot.</summary>
    public void PanToItem(float seconds)
    {
        if (_framed is not { } framed) return;
        SceneObject offset = side.camera.offset;
        Tween.Kill(offset);
        offset.MoveTo(framed + item.Position - side.character.model.Position, seconds).Ease(Ease.InOutSine);
    }

    void HandleOffsetInComplete()
    {
        _framed = side.camera.offset.Position;
        PanToItem(PanTime);
    }

    void HandleOffsetOutStart() => _framed = null;
}
