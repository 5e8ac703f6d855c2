namespace Figwick.Battle;

// What the camera sees from wherever it is: the half of the arena that it looks at, under that half's sky.
public sealed partial class BattleCamera
{
    /// <summary>How far beyond the middle a half's camera still sees. It may well stand behind the other side's figure.</summary>
    const float Overlap = 1.5f;
    /// <summary>A camera that looks less straight along the arena than this sees both halves.</summary>
    const float Straight = 0.6f;

    /// <summary>The shot that has called for an abstract background; none while the arena shows.</summary>
    string? _abstractShot;

    /// <summary>None until the arena stands.</summary>
    [NotContent]
    public ArenaSky? sky { get; set; }

    /// <summary>Called by shots: another world takes the arena's place, at most until the shot ends or is cut off.</summary>
    public void ShowAbstract(AnimationEvent evt)
    {
        if (!evt.Template) return;
        Other.HideAbstract(evt);
        _abstractShot = animator.CurrentState;
        // The arena's sky would paint over the other world.
        camera.Mask = camera.Mask.Without(Layer.Default);
        camera.Clears = Clearing.Depth;
        AbstractCamera.instance?.Show(evt.Template);
    }

    public void HideAbstract(AnimationEvent evt)
    {
        if (_abstractShot is null) return;
        _abstractShot = null;
        camera.Mask = camera.Mask.With(Layer.Default);
        camera.Clears = Clearing.Sky;
        AbstractCamera.instance?.Hide();
    }

    void SeeItsHalf()
    {
        if (_abstractShot is { } shot && shot != animator.CurrentState) HideAbstract(new());
        float towardsPlayer = camera.Object.Forward.Z;
        camera.Threshold = MathF.Abs(towardsPlayer) < Straight ? default : new(0, 0, MathF.Sign(towardsPlayer), Overlap);
        SeeHalf(Layer.Buildings, towardsPlayer > -Straight);
        SeeHalf(Layer.Background, towardsPlayer < Straight);
        sky?.Paint(camera, Math.Clamp(0.5f - towardsPlayer / Straight / 2, 0, 1));
    }

    void SeeHalf(Layer half, bool isInView) =>
        camera.Mask = isInView && _abstractShot is null ? camera.Mask.With(half) : camera.Mask.Without(half);
}
