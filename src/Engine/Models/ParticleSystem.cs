namespace Figwick.Engine;

/// <summary>
/// Sparks, coins, smoke: many small sprites that always face the camera. It begins afresh whenever its object wakes up. Ranges
/// are written "least most".
/// </summary>
public sealed partial class ParticleSystem : Renderer, IActivating
{
    Particle[] _particles = [];
    float _time, _owed;
    bool _hasBurst;

    /// <summary>Each particle shows one of them.</summary>
    public List<Sprite> Sprites { get; init; } = [];

    /// <summary>Switched off, it makes no more; those that live go on.</summary>
    public bool Emits { get; set; } = true;
    /// <summary>Particles a second.</summary>
    public float Rate { get; set; }
    /// <summary>So many at once at the beginning, and of each round when it loops.</summary>
    public int Burst { get; set; }
    /// <summary>How long it makes particles.</summary>
    public float Duration { get; init; } = 1;
    public bool Loop { get; init; }
    public int MostParticles { get; set; } = 100;
    /// <summary>Switches its object off once it has ended and the last particle is gone.</summary>
    public bool HidesAtEnd { get; init; }
    public float PlaybackSpeed { get; set; } = 1;
    /// <summary>They stay where they are in the world when the object moves on.</summary>
    public bool InWorld { get; init; }

    /// <summary>The box in which they appear, around the object.</summary>
    public Vector3 Area { get; set; }
    public Vector2 Life { get; init; } = new(0.5f, 1);
    /// <summary>Units a second, along the object's y axis.</summary>
    public Vector2 Speed { get; init; } = new(1, 2);
    /// <summary>How far they leave that direction, in degrees; 180 is to all sides.</summary>
    public float Spread { get; init; } = 20;
    /// <summary>Spreads to the sides only, for effects of the interface.</summary>
    public bool Flat { get; init; }
    /// <summary>Units a second, each second; downwards.</summary>
    public float Gravity { get; init; }
    /// <summary>The part of its speed that a particle loses in the first moments of each second: bursts stop in mid-air.</summary>
    public float Drag { get; init; }

    /// <summary>Their width in units.</summary>
    public Vector2 Size { get; init; } = new(0.2f, 0.3f);
    /// <summary>What becomes of the size in the end: 0 shrinks away, 2 doubles.</summary>
    public float Grow { get; init; } = 1;
    public Vector2 Turn { get; init; }
    public Vector2 Spin { get; init; }
    /// <summary>Lies along the way and grows longer by so much for each unit of speed.</summary>
    public float Stretch { get; init; }

    public Color Color { get; set; } = Color.White;
    /// <summary>Each one begins with a colour between the two.</summary>
    public Color? OtherColor { get; set; }
    public Color? EndColor { get; init; }
    /// <summary>The part of its life after which a particle begins to fade.</summary>
    public float FadeFrom { get; init; } = 0.6f;
    /// <summary>Adds its light to what lies behind, instead of covering it.</summary>
    public bool Glows { get; init; }

    /// <summary>How many are alive.</summary>
    public int Count { get; private set; }
    bool HasEnded => !Loop && _time >= Duration;

    public void Clear() => Count = 0;

    /// <summary>Begins anew. Particles that live go on.</summary>
    public void Play()
    {
        _time = 0;
        _owed = 0;
        _hasBurst = false;
    }

    /// <summary>Copies the live ones out, as far as there is room, and tells how many.</summary>
    public int Read(Span<Particle> into)
    {
        int count = Math.Min(Count, into.Length);
        _particles.AsSpan(0, count).CopyTo(into);
        return count;
    }

    /// <summary>These live from now on, and no others.</summary>
    public void Write(ReadOnlySpan<Particle> particles)
    {
        Count = Math.Min(particles.Length, MostParticles);
        MakeRoom(Count);
        particles[..Count].CopyTo(_particles);
    }

    void IActivating.Activating()
    {
        Clear();
        Play();
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        World.Current.Particles.Add(this);
    }

    internal void Step(float seconds, Dice dice)
    {
        seconds *= PlaybackSpeed;
        Move(seconds);
        if (!HasEnded) Emit(seconds, dice);
        else if (Count == 0 && HidesAtEnd) Object.SetActive(false);
    }

    void Move(float seconds)
    {
        int kept = 0;
        float slowing = MathF.Exp(-Drag * seconds);
        for (int i = 0; i < Count; i++)
        {
            Particle one = _particles[i];
            one.Age += seconds;
            if (one.Age >= one.Life) continue;
            one.Velocity *= slowing;
            one.Velocity.Y -= Gravity * seconds;
            one.Position += one.Velocity * seconds;
            one.Turn += one.Spin * seconds;
            _particles[kept++] = one;
        }
        Count = kept;
    }

    void Emit(float seconds, Dice dice)
    {
        if (Emits)
        {
            if (!_hasBurst) Add(Burst, dice);
            _hasBurst = true;
            _owed += Rate * seconds;
            Add((int)_owed, dice);
            _owed -= (int)_owed;
        }
        _time += seconds;
        if (!Loop || _time < Duration) return;
        _time %= Duration;
        _hasBurst = false;
    }

    void Add(int count, Dice dice)
    {
        count = Math.Min(count, MostParticles - Count);
        if (count <= 0 || Sprites.Count == 0) return;
        MakeRoom(Count + count);
        for (int i = 0; i < count; i++) _particles[Count++] = Make(dice);
    }

    Particle Make(Dice dice)
    {
        var at = new Vector3(dice.Range(-0.5f, 0.5f), dice.Range(-0.5f, 0.5f), dice.Range(-0.5f, 0.5f)) * Area;
        Vector3 velocity = Direction(dice) * dice.Range(Speed.X, Speed.Y);
        return new()
        {
            Position = InWorld ? Vector3.Transform(at, Object.ToWorld) : at,
            Velocity = InWorld ? Vector3.TransformNormal(velocity, Object.ToWorld) : velocity,
            Life = dice.Range(Life.X, Life.Y),
            Size = dice.Range(Size.X, Size.Y),
            Turn = dice.Range(Turn.X, Turn.Y),
            Spin = dice.Range(Spin.X, Spin.Y),
            Color = OtherColor is { } other ? Color.Lerp(Color, other, dice.Value) : Color,
            Sprite = dice.Range(0, Sprites.Count),
        };
    }

    Vector3 Direction(Dice dice)
    {
        float round = Flat ? RightOrLeft() : dice.Range(0, MathF.Tau);
        // Evenly over the cap of a ball, or else most of them would fly along the middle.
        float lowest = MathF.Cos(Spread * Maths.ToRadians);
        float up = Flat ? MathF.Cos(dice.Range(0, Spread) * Maths.ToRadians) : dice.Range(lowest, 1);
        float aside = MathF.Sqrt(Math.Max(0, 1 - up * up));
        return new(aside * MathF.Cos(round), up, aside * MathF.Sin(round));

        float RightOrLeft() => dice.Value < 0.5f ? 0 : MathF.PI;
    }

    void MakeRoom(int count)
    {
        if (count > _particles.Length) Array.Resize(ref _particles, Math.Max(count, Math.Min(MostParticles, _particles.Length * 2)));
    }
}
