namespace Figwick.Ui;

// The camera wanders over the hero's district, from one far side to another, in wide curves.
public sealed partial class TitleScreenController
{
    const float SmallestInnerOffset = 0.1f;
    /// <summary>The next way is drawn from so many of the longest ones across the district.</summary>
    const int Candidates = 3;

    static readonly Vector3[] _compass =
        [new(0, 0, 1), new(1, 0, 1), new(1, 0, 0), new(1, 0, -1), new(0, 0, -1), new(-1, 0, -1), new(-1, 0, 0), new(-1, 0, 1)];

    Bounds _district;
    Vector3 _targetPosition;
    /// <summary>In degrees from north.</summary>
    float _heading;
    bool _cameraMoving;

    /// <summary>In units a second.</summary>
    public float moveSpeed = 0.33f;
    /// <summary>In degrees a second.</summary>
    public float turnSpeedDegrees = 22;
    /// <summary>How far inside the district's edge the camera turns round.</summary>
    public float innerOffset = 3;

    static SceneObject CameraHolder => City.cameraHolder;
    float HeadingToTarget =>
        MathF.Atan2(_targetPosition.X - CameraHolder.Position.X, _targetPosition.Z - CameraHolder.Position.Z) * Maths.ToDegrees;

    void StartDrift(bool fromRandomPlace)
    {
        if (City.CurrentCityLocationBounds is not { } district) return;
        _district = district.bounds;
        innerOffset = Math.Max(innerOffset, SmallestInnerOffset);
        if (fromRandomPlace)
            CameraHolder.Position = new(Inside(_district.Min.X, _district.Max.X), 0, Inside(_district.Min.Z, _district.Max.Z));
        MoveCameraToRandomPos();
        _heading = HeadingToTarget;
        _cameraMoving = true;

        float Inside(float min, float max) => Random.Range(min + innerOffset, max - innerOffset);
    }

    void Drift()
    {
        float step = moveSpeed * Time.Delta, turn = turnSpeedDegrees * Time.Delta;
        if (Vector3.Distance(CameraHolder.Position, _targetPosition) <= step)
        {
            CameraHolder.Position = _targetPosition;
            MoveCameraToRandomPos();
            return;
        }
        (float east, float north) = MathF.SinCos(_heading * Maths.ToRadians);
        CameraHolder.Position += new Vector3(east, 0, north) * step;
        _heading += Math.Clamp(Maths.DeltaAngle(_heading, HeadingToTarget), -turn, turn);
    }

    /// <summary>A camera that is outside the district reckons from the nearest place inside it.</summary>
    void MoveCameraToRandomPos()
    {
        Vector3 from = Vector3.Clamp(CameraHolder.Position, _district.Min, _district.Max) with { Y = CameraHolder.Position.Y };
        Vector3 way = _compass.Select(Vector3.Normalize).OrderByDescending(DistanceToEdge).ElementAt(Random.Range(0, Candidates));
        _targetPosition = from + way * (DistanceToEdge(way) - innerOffset);

        float DistanceToEdge(Vector3 direction) => Math.Min(
            Along(direction.X, from.X, _district.Min.X, _district.Max.X), Along(direction.Z, from.Z, _district.Min.Z, _district.Max.Z));

        static float Along(float speed, float place, float min, float max)
        {
            if (speed == 0) return float.PositiveInfinity;
            float edge = speed > 0 ? max : min;
            return (edge - place) / speed;
        }
    }
}
