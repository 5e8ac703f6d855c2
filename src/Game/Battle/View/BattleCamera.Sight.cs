namespace Figwick.Battle;

// What the camera sees from wherever it is: the half of the arena that it looks at, under that half's sky.
public sealed partial class BattleCamera
{
    /// <summary>How far beyond the middle a half's camera still sees. It stands behind the other side's figure, and looks past it.</summary>
    const float Overlap = 2.8f;
    const float LeastNear = 0.5f;
    /// <summary>A camera that looks less straight along the arena than this sees both halves.</summary>
    const float Straight = 0.6f;

    static readonly LayerMask _figures = LayerMask.Of(Layer.Default, Layer.Character);

    bool _isAbstract;

    /// <summary>None until the arena stands.</summary>
    [NotContent]
    public ArenaSky? sky { get; set; }

    // Called by shots: another world takes the arena's place for a moment.
    public void ShowAbstract(AnimationEvent evt)
    {
        _isAbstract = true;
        AbstractCamera.instance?.Show(evt.Template!);
    }

    public void HideAbstract(AnimationEvent evt)
    {
        _isAbstract = false;
        AbstractCamera.instance?.Hide();
    }

    protected override void OnLateStep()
    {
        float towardsPlayer = camera.Object.Forward.Z;
        camera.Near = Math.Max(LeastNear, (-camera.Object.Position.Z * MathF.Sign(towardsPlayer) - Overlap) * MathF.Abs(towardsPlayer));
        camera.Mask = _figures;
        if (_isAbstract) return;
        if (towardsPlayer > -Straight) camera.Mask = camera.Mask.With(Layer.Buildings);
        if (towardsPlayer < Straight) camera.Mask = camera.Mask.With(Layer.Background);
        sky?.Paint(camera, Math.Clamp(0.5f - towardsPlayer / Straight / 2, 0, 1));
    }
}
