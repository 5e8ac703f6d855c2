namespace Figwick.Engine;

/// <summary>
/// A value on its way to another, moved once a frame. It starts by itself, and can be yielded by routines. Several may
/// write the same property; the one made last wins, and none is ended for that: end the old ones first, by
/// <see cref="Kill(object)"/>.
/// </summary>
public abstract partial class Tween
{
    internal const int Endless = int.MaxValue;
    /// <summary>Sums of frame times fall a hair short of round numbers of seconds.</summary>
    private protected const double Tolerance = 1e-5;

    double _time;
    int _pass;
    bool _hasBegun, _isInside, _isDone, _isKilled;

    private protected Tween() => World.Current.Tweens.Add(this);

    internal double DelayLength { get; set; }
    internal int Passes { get; set; } = 1;
    internal bool TurnsBack { get; set; }
    internal Ease Curve { get; set; }
    internal float Overshoot { get; set; } = Easing.Overshoot;
    internal bool IsRealTime { get; set; }
    internal bool IsLate { get; set; }
    internal Action<float>? StepCallback { get; set; }
    internal Action? DoneCallback { get; set; }
    /// <summary>The sequence that it is a part of, and that moves it.</summary>
    internal Sequence? Whole { get; set; }

    /// <summary>What it moves. When that is destroyed, the tween ends and calls nobody.</summary>
    public object? Target { get; internal set; }
    public string? Id { get; internal set; }
    /// <summary>Seconds of one pass, without the delay. With a speed they are known once it has started.</summary>
    public float Length { get; private protected set; }
    /// <summary>Until it has ended or was killed; also while it is delayed or paused.</summary>
    public bool IsRunning => !_isDone && !IsCutOff && (Whole is null || Whole.IsRunning);
    internal bool IsPaused { get; private set; }

    bool IsCutOff => _isKilled || Target is Destroyable { IsGone: true };

    internal double Span => Passes == Endless ? double.PositiveInfinity : DelayLength + (double)Length * Passes;

    /// <summary>A part of a sequence pauses the whole.</summary>
    public void Pause()
    {
        if (Whole is null) IsPaused = true;
        else Whole.Pause();
    }

    public void Resume()
    {
        if (Whole is null) IsPaused = false;
        else Whole.Resume();
    }

    /// <summary>To that many seconds after it was made, with its delay.</summary>
    public void JumpTo(float seconds) => MoveTo(seconds);

    /// <summary>Leaves the value that was reached, and calls nobody.</summary>
    public void Kill() => _isKilled = true;

    /// <summary>Sets the end value at once, and calls who waits for the end. An endless one finishes its present round.</summary>
    public void Complete()
    {
        if (!IsRunning) return;
        Prepare();
        if (Passes == Endless) Passes = TurnsBack ? (_pass | 1) + 1 : _pass + 1;
        MoveTo(Span);
        // Killed, or its sequence would lead it back from the end.
        if (Whole is not null) Kill();
    }

    public static implicit operator Wait(Tween tween) => Wait.Until(() => !tween.IsRunning);

    /// <summary>Turns a speed into a length.</summary>
    internal virtual void Measure() { }

    /// <summary>Reads where it starts. Once, when the delay is over.</summary>
    private protected virtual void Begin() { }

    /// <summary>Shows the moment at a part of a pass, from 0 to 1, before any easing.</summary>
    private protected abstract void Show(float part);

    /// <summary>A pass is over and another one follows.</summary>
    private protected virtual void StartOver(bool goesBack) { }

    internal void Advance(double seconds) => MoveTo(_time + seconds);

    void Prepare()
    {
        if (_hasBegun) return;
        _hasBegun = true;
        Measure();
        Begin();
        // What takes no time can't go on for ever.
        if (Length <= 0 && Passes == Endless) Passes = 1;
    }

    internal virtual int Visit(object targetOrId, Action<Tween> act)
    {
        if (!IsRunning || !(ReferenceEquals(Target, targetOrId) || Id is not null && Id.Equals(targetOrId))) return 0;
        act(this);
        return 1;
    }

    /// <summary>
    /// Shows the value as it is so many seconds after the tween was made. A sequence may also go back in time; a part that hasn't started
    /// yet at that time gets its start value back. An exception from a callback ends the tween.
    /// </summary>
    internal void MoveTo(double time)
    {
        if (IsCutOff) return;
        try
        {
            _time = time;
            if (time < DelayLength - Tolerance) Leave();
            else Run();
        }
        catch (Exception error)
        {
            _isKilled = true;
            Log.Exception(error, Target as Destroyable);
        }
    }

    void Leave()
    {
        if (!_isInside) return;
        _isInside = _isDone = false;
        _pass = 0;
        Show(0);
    }

    void Run()
    {
        Prepare();
        _isInside = true;
        if (_isDone && IsAtEnd) return;
        _isDone = false;
        float part = EnterPass();
        Show(_pass % 2 == 1 && TurnsBack ? 1 - part : part);
        StepCallback?.Invoke(part);
        // The callback may have ended it.
        if (_isKilled || _isDone || !IsAtEnd) return;
        _isDone = true;
        DoneCallback?.Invoke();
    }

    bool IsAtEnd => _time >= Span - Tolerance;

    /// <summary>The part of the present pass that has gone by.</summary>
    float EnterPass()
    {
        double run = Math.Max(0, _time - DelayLength);
        int pass = IsAtEnd ? Passes - 1 : (int)((run + Tolerance) / Length);
        for (; _pass < pass; _pass++) StartOver(TurnsBack && _pass % 2 == 1);
        _pass = pass;
        return IsAtEnd ? 1 : (float)Math.Clamp((run - (double)pass * Length) / Length, 0, 1);
    }
}
