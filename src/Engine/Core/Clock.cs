namespace Figwick.Engine;

/// <summary>The one owner of game time, real time and the time scale.</summary>
public sealed class Clock
{
    /// <summary>A hitch must not carry an animation past an event that a routine is about to wait for.</summary>
    const double LongestStep = 0.1;

    /// <summary>How much the newest frame counts in the smoothed time.</summary>
    const float Smoothing = 0.2f;

    readonly List<string> _holds = [];
    float _smoothStep = 1 / 60f;
    int _firstTicks = Environment.TickCount;

    /// <summary>Game seconds since the start.</summary>
    public double Now { get; private set; }
    /// <summary>Game seconds that this frame took; 0 while time is held.</summary>
    public float Delta { get; private set; }
    /// <summary>Game seconds a frame, evened out over the last ones: for what glides, and would jerk with every hitch.</summary>
    public float SmoothDelta => _smoothStep * Scale;
    public double RealNow { get; private set; }
    public float RealDelta { get; private set; }
    /// <summary>What movements in real time advance by: a hitch, such as a scene's load, must not swallow a fade.</summary>
    internal float RealStep => (float)Math.Min(RealDelta, LongestStep);
    /// <summary>1 in the first frame.</summary>
    public int Frame { get; private set; }

    /// <summary>Applies while nobody holds time.</summary>
    public float SlowMotion { get; set; } = 1;
    public float Scale => _holds.Count > 0 && !IsShared ? 0 : SlowMotion;
    /// <summary>Another person plays in the same time, so nobody can stop it. Whoever holds it does so as soon as that has ended.</summary>
    public bool IsShared { get; set; }

    /// <summary>Milliseconds since the machine started, in 32 bits that wrap. Games seed their dice with it.</summary>
    public int Ticks => unchecked(_firstTicks + (int)(long)(RealNow * 1000));
    public DateTime LocalNow => _dateAtStart.AddSeconds(RealNow);

    DateTime _dateAtStart = DateTime.Now;

    /// <summary>Stops game time until the same name is released, or the scene ends.</summary>
    public void Hold(string name)
    {
        if (!_holds.Contains(name)) _holds.Add(name);
    }

    public void Release(string name) => _holds.Remove(name);

    public void SetDate(DateTime localNow) => _dateAtStart = localNow.AddSeconds(-RealNow);
    public void SetTicks(int ticks) => _firstTicks = unchecked(ticks - (int)(long)(RealNow * 1000));

    /// <summary>No hold and no slow motion outlives the scene that took it.</summary>
    internal void Free()
    {
        _holds.Clear();
        SlowMotion = 1;
    }

    internal void Advance(double realSeconds)
    {
        Frame++;
        RealDelta = (float)realSeconds;
        RealNow += realSeconds;
        _smoothStep = float.Lerp(_smoothStep, RealStep, Smoothing);
        double step = Math.Min(realSeconds, LongestStep) * Scale;
        Delta = (float)step;
        Now += step;
    }
}

/// <summary>The running world's clock.</summary>
public static class Time
{
    static Clock Clock => World.Current.Clock;

    /// <inheritdoc cref="Clock.Now"/>
    public static double Now => Clock.Now;
    /// <inheritdoc cref="Clock.Delta"/>
    public static float Delta => Clock.Delta;
    /// <inheritdoc cref="Clock.SmoothDelta"/>
    public static float SmoothDelta => Clock.SmoothDelta;
    public static double RealNow => Clock.RealNow;
    public static float RealDelta => Clock.RealDelta;
    /// <inheritdoc cref="Clock.Frame"/>
    public static int Frame => Clock.Frame;
    public static float Scale => Clock.Scale;
    /// <inheritdoc cref="Clock.SlowMotion"/>
    public static float SlowMotion { get => Clock.SlowMotion; set => Clock.SlowMotion = value; }
    /// <inheritdoc cref="Clock.IsShared"/>
    public static bool IsShared { get => Clock.IsShared; set => Clock.IsShared = value; }
    /// <inheritdoc cref="Clock.Ticks"/>
    public static int Ticks => Clock.Ticks;
    public static DateTime LocalNow => Clock.LocalNow;

    /// <inheritdoc cref="Clock.Hold"/>
    public static void Hold(string name) => Clock.Hold(name);
    public static void Release(string name) => Clock.Release(name);
}
