namespace Figwick.Engine;

/// <summary>Moves all tweens on, in the order in which they were made.</summary>
sealed class TweenRunner(World world)
{
    readonly List<Tween> _tweens = [];

    internal void Add(Tween tween) => _tweens.Add(tween);

    internal void Step()
    {
        Move(late: false);
        _tweens.RemoveAll(static tween => !tween.IsRunning || tween.Whole is not null);
    }

    internal void LateStep() => Move(late: true);

    /// <summary>Acts on all tweens with that target or id, parts of sequences too, and tells how many there are.</summary>
    internal int Each(object targetOrId, Action<Tween> act)
    {
        int met = 0;
        int count = _tweens.Count;
        for (int i = 0; i < count; i++)
            if (_tweens[i].Whole is null) met += _tweens[i].Visit(targetOrId, act);
        return met;
    }

    // Tweens that callbacks make meanwhile have their first step in the next frame.
    void Move(bool late)
    {
        Clock clock = world.Clock;
        int count = _tweens.Count;
        for (int i = 0; i < count; i++)
        {
            Tween tween = _tweens[i];
            if (tween.IsLate != late || tween.IsPaused || tween.Whole is not null || !tween.IsRunning) continue;
            double seconds = tween.IsRealTime ? clock.RealStep : clock.Delta;
            // While time stands still only what takes no time can end.
            if (seconds > 0 || tween.Span <= 0) tween.Advance(seconds);
        }
    }
}
