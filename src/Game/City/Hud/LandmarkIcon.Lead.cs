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
    /// <summary>Where the way leaves the view, and the place that the icon points at while it glides there.</summary>
    Vector3 _exit, _lead;

    bool LeadsOn =>
        !CityView.IsMapShown && (isSelectedLandmarkWayPoint || landmark!.GetComponent<Landmark>() is { goalOf: not null });

    /// <summary>Where the icon stands, and a place beyond the edge at which it points.</summary>
    /// <param name="place">The landmark's own place, which is used when no part of the way is out of view.</param>
    (Vector2 Point, Vector2 Target) FollowStreets(Camera camera, Vector3 place, Vector2 lowest, Vector2 highest)
    {
        double late = Time.RealNow - _looksAgainAt;
        if (late >= 0)
        {
            _looksAgainAt = Time.RealNow + LookTime;
            CityCharacter? hero = City?.cityCharacter;
            PathNode? corner = hero?.FirstOutOfSightTowards(landmark!.Position);
            // Where all of the way is in view, the place itself lies just beyond the edge.
            _exit = corner && !hero!.IsInSight(corner) ? corner.Object.Position : place;
            // The icon has only just come to the edge, so it begins at the right place instead of gliding there.
            if (late > LookTime) _lead = _exit;
        }
        _lead = Vector3.Lerp(_lead, _exit, 1 - MathF.Exp(-Time.RealDelta / FollowTime));
        Vector2 point = Shortened(PointOf(_lead, camera), lowest, highest);
        return (point, 2 * point);
    }
}
