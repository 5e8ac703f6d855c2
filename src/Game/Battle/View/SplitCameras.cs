namespace Figwick.Battle;

/// <summary>Divides the screen between the two sides' cameras, along a line that shots turn and shift.</summary>
public sealed partial class SplitCameras : Component
{
    public Camera mainCamera;
    public Camera secondaryCamera;
    public BattleCamera player1Camera;
    public BattleCamera player2Camera;

    /// <summary>The one that shows everything while the screen isn't split.</summary>
    public Camera activeMainCamera => throw new NotSupportedException("comes with the split screen");

    [NotContent]
    public bool isSplit { get; set; }
    /// <summary>It no longer splits and merges by itself.</summary>
    [NotContent]
    public bool isLocked { get; set; }

    // The line: in degrees, in parts of the screen.
    [NotContent]
    public float angle { get; set; }
    [NotContent]
    public Vector3 offset { get; set; }
    [NotContent]
    public float splitScale { get; set; } = 1;

    public void SetMainCamera(Camera camera) => throw new NotSupportedException("comes with the split screen");
    public void InstantMerge(bool doLock) => throw new NotSupportedException("comes with the split screen");
    public void InstantSplit() => throw new NotSupportedException("comes with the split screen");
}
