namespace Figwick.Engine;

/// <summary>
/// Plays the states of a <see cref="StateMachine"/> on its object and what is below. In every frame in which it is enabled, it writes all
/// properties that its current state moves, even when that state has ended or time stands still. So other code must switch it off before it
/// moves one of them. A state that is asked for becomes current in the next step, or at once by <see cref="Apply"/>.
/// </summary>
public sealed partial class Animator : Component, IActivating
{
    readonly Dictionary<string, float> _values = [];
    StateMachine? _states;
    State? _state;
    (State State, double From, double Fade)? _asked;
    double _time;
    int _rounds, _nextEvent;
    /// <summary>Counts up whenever somebody changes what is played, so that a step notices what its events have done.</summary>
    int _changes;

    /// <summary>A new one stands at its default state at once.</summary>
    public StateMachine? States
    {
        get => _states;
        set
        {
            if (ReferenceEquals(_states, value)) return;
            _states = value;
            if (Object is { ActiveInHierarchy: true }) Restart();
        }
    }

    /// <summary>At 0 the animation stands still.</summary>
    public float Speed { get; set; } = 1;
    /// <summary>Plays on while game time stands still.</summary>
    public bool RealTime { get; set; }

    State? Current => Object.ActiveInHierarchy ? _state : null;

    /// <summary>Empty on an inactive object.</summary>
    public string CurrentState => Current?.Name ?? "";
    /// <summary>
    /// 0 at the state's start, 1 at its end. A looping state counts on; one that has ended stays at 1, and nothing at all
    /// counts as ended.
    /// </summary>
    public float NormalizedTime => Current is { Length: > 0 } state ? (float)(_rounds + _time / state.Length) : 1;
    /// <summary>Seconds that the current state takes at speed 1.</summary>
    public float Length => Current?.Length ?? 0;

    public bool IsName(string state) => Current is { } current && _states!.Find(state) == current;
    /// <summary>On layer 0; also for an inactive object.</summary>
    public bool HasState(string state) => _states?.Find(state) is not null;

    /// <summary>Goes on where it is if that state is already current, or asked for.</summary>
    public void Play(string state)
    {
        if (FindToPlay(state) is not { } found) return;
        if (found == _asked?.State) return;
        if (found == _state) _asked = null;
        else Ask(found, 0, 0);
    }

    /// <summary>Begins at a part of the state, from 0 to 1.</summary>
    public void Play(string state, float from)
    {
        if (FindToPlay(state) is { } found) Ask(found, from, 0);
    }

    /// <summary>Moves over from the present pose.</summary>
    public void CrossFade(string state, float seconds, float from = 0)
    {
        if (FindToPlay(state) is { } found) Ask(found, from, seconds);
    }

    /// <summary>Moves over during a part of the length of the state that it leaves.</summary>
    public void CrossFadePart(string state, float part) => CrossFade(state, part * Length);

    /// <summary>Makes what was asked for current and shows it, without any time going by. Its events wait for the next step.</summary>
    public void Apply()
    {
        if (!Object.ActiveInHierarchy) return;
        EnterAsked();
        Pose();
    }

    public void SetFloat(string name, float value) => _values[name] = value;
    public float GetFloat(string name) => _values.GetValueOrDefault(name, 1);
    public void SetBool(string name, bool value) => _values[name] = value ? 1 : 0;
    public bool GetBool(string name) => _values.GetValueOrDefault(name) != 0;

    void IActivating.Activating() => Restart();

    protected internal override void OnCreated() => World.Current.Animators.Add(this);

    void Restart()
    {
        _changes++;
        _asked = null;
        _values.Clear();
        foreach (AnimatorValue value in _states?.Values ?? []) _values[value.Name] = value.Value;
        Bind();
        if (_states?.First is { } first) Enter(first, 0);
        else _state = null;
        if (Enabled) Pose();
    }

    State? FindToPlay(string name)
    {
        if (!Object.ActiveInHierarchy) return null;
        State? state = _states?.Find(name);
        if (state is null) Log.Info($"There is no state \"{name}\" to play", this);
        return state;
    }

    void Ask(State state, float from, float fade)
    {
        _changes++;
        _asked = (state, Math.Clamp(from, 0, 1), fade);
    }

    void EnterAsked()
    {
        if (_asked is not { } asked) return;
        _asked = null;
        _changes++;
        BeginFade(asked.Fade);
        Enter(asked.State, asked.From);
    }

    void Enter(State state, double from)
    {
        _state = state;
        _rounds = 0;
        _time = from * state.Length;
        _nextEvent = from >= 1 ? state.Events.Count : state.Events.FindIndex(one => one.At >= _time - Tolerance);
        if (_nextEvent < 0) _nextEvent = state.Events.Count;
    }
}
