namespace Figwick.City;

// Streets wind, and some are closed. So at the edge the pinned mission's star and the player's mark don't point over the roofs, but to
// where the way there leaves the view: a click on them leads the hero just there.
public sealed partial class LandmarkIcon
{
    /// <summary>In seconds: how often it looks for the way.</summary>
    const float LookTime = 0.25f;
    /// <summary>In seconds: when the way has changed, the icon has gone most of the distance by then.</summary>
    const float FollowTime = 0.15f;

    double _looksAgainAt;
    /// <summary>The stretch of the way that leads out of view.</summary>
    Vector3 _from, _to;
    /// <summary>Where the icon glides to the end of that stretch.</summary>
    Vector2 _edge;

    /// <summary>The part of the screen that the interface leaves to the street.</summary>
    public Rect StreetInView =>
        new(0, bottomInset / Screen.InterfaceHeight, 1, 1 - (bottomInset + topInset) / Screen.InterfaceHeight);

    bool LeadsOn =>
        !CityView.IsMapShown && (isSelectedLandmarkWayPoint || landmark!.GetComponent<Landmark>() is { goalOf: not null });

    /// <summary>Where the icon stands, and a place beyond the edge at which it points.</summary>
    /// <param name="place">The landmark's own place, to which the last stretch leads.</param>
    (Vector2 Point, Vector2 Target) FollowStreets(Camera camera, Vector3 place, Vector2 lowest, Vector2 highest)
    {
        double late = Time.RealNow - _looksAgainAt;
        if (late >= 0)
        {
            _looksAgainAt = Time.RealNow + LookTime;
            CityCharacter hero = City!.cityCharacter;
            (_from, _to) = (hero.Object.Position, place);
            if (hero.NextStepTowards(landmark!.Position, StreetInView) is var (from, node))
            {
                // Where all of the way is in view, the place itself lies just beyond the edge.
                bool isInView = StreetInView.Contains(camera.WorldToViewport(node.Object.Position).AsVector2());
                (_from, _to) = isInView ? (node.Object.Position, place) : (from, node.Object.Position);
            }
        }
        Vector2 start = Vector2.Clamp(PointOf(_from, camera), lowest + Vector2.One, highest - Vector2.One);
        Vector2 way = PointOf(_to, camera) - start, edge = start + Shortened(way, lowest - start, highest - start);
        // The icon has only just come to the edge, so it begins at the right place instead of gliding there.
        _edge = late > LookTime ? edge : Vector2.Lerp(_edge, edge, 1 - MathF.Exp(-Time.RealDelta / FollowTime));
        return (_edge, _edge + way);
    }
}
