namespace Figwick.City;

// Streets wind, and some are closed. So at the edge the star of the story doesn't point over the roofs, but to where the way there leaves
// the view: a click on it leads the hero just there.
public sealed partial class LandmarkIcon
{
    /// <summary>In seconds: how often it looks for the way.</summary>
    const float LookTime = 0.25f;
    /// <summary>In seconds: when the way has changed, the icon has gone most of the distance by then.</summary>
    const float FollowTime = 0.15f;

    double _looksAgainAt;
    /// <summary>Where the way leaves the view, and what the icon points at until it has caught up with that.</summary>
    Vector3 _exit, _lead;

    bool IsStoryGoalInStreet => !CityView.IsMapShown && landmark!.GetComponent<Landmark>() is { isStoryGoal: true };

    /// <summary>Where the icon stands, and a place beyond the edge at which it points.</summary>
    (Vector2 Point, Vector2 Target) FollowStreets(Camera camera, Vector2 lowest, Vector2 highest)
    {
        double late = Time.RealNow - _looksAgainAt;
        if (late >= 0)
        {
            _looksAgainAt = Time.RealNow + LookTime;
            _exit = City?.cityCharacter.FirstOutOfSightTowards(landmark!.Position)?.Object.Position ?? landmark!.Position;
            // The icon has only just come to the edge.
            if (late > LookTime) _lead = _exit;
        }
        _lead = Vector3.Lerp(_lead, _exit, 1 - MathF.Exp(-Time.RealDelta / FollowTime));
        Vector2 point = Shortened(PointOf(_lead, camera), lowest, highest);
        return (point, 2 * point);
    }
}
