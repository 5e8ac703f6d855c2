namespace Figwick.City;

/// <summary>
/// Does its work only while its object is in or near the city camera's view. It looks only now and then, each one at a pace of its
/// own, so that a town full of them doesn't look in the same frame.
/// </summary>
/// <param name="margin">How many screens beyond the edge count as in view, unless content says otherwise.</param>
/// <param name="farFactor">How many times less often it looks while it is far away.</param>
/// <param name="lastIndex">How many frames the slowest of them waits between two looks.</param>
public abstract class InViewChecker(float margin, float farFactor, int lastIndex = 18) : Component
{
    const float SecondsPerIndex = 0.016f;
    const int FirstRepeatedIndex = 2;
    const float FarRanges = 6;

    static readonly WorldValue<Dictionary<Type, int>> _nextIndices = new(() => []);

    int _checkIndex;
    double _lastCheck = double.NegativeInfinity;
    float _distanceFactor = 1;

    /// <summary>The lowest and the highest place in the viewport that count as in view.</summary>
    public Vector2 renderRange = new(-margin, 1 + margin);

    /// <summary>As of the last look.</summary>
    protected bool IsInView { get; private set; } = true;

    protected override void OnStart()
    {
        _checkIndex = _nextIndices.Value.GetValueOrDefault(GetType());
        _nextIndices.Value[GetType()] = _checkIndex < lastIndex ? _checkIndex + 1 : FirstRepeatedIndex;
    }

    /// <summary>Checks whether the object is in view, if it is time for that. Returns false if it isn't time yet.</summary>
    protected bool LookIfDue()
    {
        if (Time.Now - _lastCheck <= _distanceFactor * _checkIndex * SecondsPerIndex) return false;
        if ((CityController.instance?.pinchZoomer.thisCamera ?? Camera.Main) is not { } camera) return false;
        _lastCheck = Time.Now;
        Vector3 seen = camera.WorldToViewport(Object.Position);
        IsInView = IsWithin(seen, renderRange);
        _distanceFactor = IsWithin(seen, renderRange * FarRanges) ? 1 : farFactor;
        return true;
    }

    /// <summary>Whether it is in view, or the camera has come down from the map within so many seconds.</summary>
    protected bool IsWanted(float secondsAfterZoomIn)
    {
        if (CityController.instance is not { } city) return true;
        LookIfDue();
        return IsInView || Time.Now - city.pinchZoomer.lastZoomInTime < secondsAfterZoomIn;
    }

    static bool IsWithin(Vector3 seen, Vector2 range) => Math.Min(seen.X, seen.Y) >= range.X && Math.Max(seen.X, seen.Y) <= range.Y;
}
