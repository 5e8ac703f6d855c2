/*
 * Plays its parts on one time line: Show turns progress into seconds and moves each part to that
 * time less its start. Append, Join and the pauses and calls all go through Insert, which keeps
 * the list sorted by start and Length up to the latest end. StartOver finishes a pass, then
 * rewinds the parts unless the sequence turns back.
 */
namespace Figwick.Engine;

/// <summary>
/// Tweens one after the other and side by side. A part that is killed, or whose target is destroyed, ends alone; the rest
/// and the end callback go on.
/// </summary>
public sealed class Sequence : Tween
{
    readonly List<(double At, Tween Tween)> _parts = [];
    double _lastAt, _shown = -1;

    public Sequence() => Curve = Engine.Ease.Linear;

    /// <summary>After everything so far.</summary>
    public Sequence Append(Tween tween) => Insert(Length, tween);
    /// <summary>Together with the one added last.</summary>
    public Sequence Join(Tween tween) => Insert((float)_lastAt, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.Measure();
        if (tween.Passes == Endless) throw new ArgumentException("An endless tween can't be part of a sequence");
        tween.Whole = this;
        // Equal starts keep the order in which they were added.
        int place = _parts.FindIndex(part => part.At > at);
        _parts.Insert(place < 0 ? _parts.Count : place, (at, tween));
        _lastAt = at;
        Length = (float)Math.Max(Length, at + tween.Span);
        return this;
    }

    public Sequence AppendPause(float seconds) => Append(new Gap(seconds));
    public Sequence AppendCall(Action call) => Append(new Gap(0).OnDone(call));

    private protected override void Show(float part)
    {
        // Clamped because an ease such as OutBack goes past 1.
        double to = part >= 1 ? Length : Length * (double)Math.Clamp(Easing.At(Curve, part, Overshoot), 0, 1);
        // Going back, later parts move first, so where two change the same thing the earlier one
        // has the last word.
        if (to >= _shown)
            for (int i = 0; i < _parts.Count && IsRunning; i++) _parts[i].Tween.MoveTo(to - _parts[i].At);
        else
            for (int i = _parts.Count - 1; i >= 0 && IsRunning; i--) _parts[i].Tween.MoveTo(to - _parts[i].At);
        _shown = to;
    }

    private protected override void StartOver(bool goesBack)
    {
        Show(goesBack ? 0 : 1);
        if (TurnsBack) return;
        for (int i = _parts.Count - 1; i >= 0; i--) _parts[i].Tween.MoveTo(-1);
        _shown = -1;
    }

    internal override int Visit(object targetOrId, Action<Tween> act)
    {
        // A match on the sequence itself stands for the whole, so its parts are then left out.
        int met = base.Visit(targetOrId, act);
        if (met > 0) return met;
        foreach ((_, Tween part) in _parts) met += part.Visit(targetOrId, act);
        return met;
    }

    sealed class Gap : Tween
    {
        internal Gap(float seconds) => Length = seconds;
        private protected override void Show(float part) { }
    }
}
