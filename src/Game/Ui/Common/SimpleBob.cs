namespace Figwick.Ui;

/// <summary>Lets its object float gently up and down.</summary>
public sealed class SimpleBob : Component
{
    Tween? _tween;

    /// <summary>Seconds from the lowest point to the highest.</summary>
    public float duration = 1;
    public float deltaY = 10;

    public void Pause() => _tween?.Pause();
    public void Resume() => _tween?.Resume();

    protected override void OnStart()
    {
        _tween = Object.MoveLocalYTo(Object.LocalPosition.Y + deltaY, duration).Ease(Ease.InOutSine).Loops(thereAndBack: true);
        // Neighbours shall not move in step.
        _tween.JumpTo(Random.Range(0, duration));
    }
}
