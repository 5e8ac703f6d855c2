namespace Figwick.Core;

/// <summary>
/// Pulls the particles of other objects to its own, such as coins into a purse, and tells of each that arrives. All have arrived when
/// <see cref="numParticleSystems"/> is 0.
/// </summary>
public sealed class ParticleAttractor : Component
{
    readonly List<AttractedParticleSystem> _attracted = [];
    bool _isAttracting, _isLifetimeRunning;

    // The pull grows with each frame.
    public float startSpeed = 10;
    public float acceleration = 1.1f;
    /// <summary>Seconds that particles fly freely.</summary>
    public float delay;
    /// <summary>Those of the same scene that it pulls from the beginning.</summary>
    public List<ParticleSystem> pSystems = [];

    public event Action? ParticleDestroyed;
    public event Action<ParticleSystem>? ParticleDestroyedParticleSystem;
    // These two drop their listeners each time they have been raised.
    public event Action? AllParticlesDestroyed;
    public event Action<ParticleAttractor>? AllParticlesDestroyedAttractor;

    public int numParticleSystems => _attracted.Count;
    /// <summary>Seconds from the first particle's departure to the last one's arrival.</summary>
    public float lifetime { get; private set; }

    public void AttractParticleSystem(ParticleSystem targetPSys)
    {
        if (!_attracted.Exists(one => one.System == targetPSys)) _attracted.Add(new(targetPSys, delay));
    }

    /// <summary>Happens by itself when the first particle sets out.</summary>
    public void StartLifetimeCounter()
    {
        if (!_isLifetimeRunning)
        {
            _isLifetimeRunning = true;
            lifetime = 0;
        }
    }

    protected override void OnStart() => pSystems.ForEach(AttractParticleSystem);

    protected override void OnLateStep()
    {
        if (_isLifetimeRunning) lifetime += Time.Delta;
        _attracted.RemoveAll(static one => !one.System);
        bool isBusy = false;
        // By index, since those who are told of an arrival may send more particles.
        for (int i = 0; i < _attracted.Count; i++)
        {
            AttractedParticleSystem one = _attracted[i];
            if (one.System.Count == 0 || !one.System.IsActiveAndEnabled) continue;
            isBusy = true;
            if (one.MoveDelay > 0) LetFly(one);
            else Pull(one);
        }
        if (_isAttracting && !isBusy) Finish();
    }

    void LetFly(AttractedParticleSystem one)
    {
        one.MoveDelay -= Time.Delta;
        if (one.MoveDelay > 0) return;
        one.Speed = startSpeed;
        _isAttracting = true;
        StartLifetimeCounter();
    }

    void Pull(AttractedParticleSystem one)
    {
        one.Pull += one.Speed;
        one.Speed *= acceleration;
        Vector3 target = one.System.InWorld ? Object.Position : Vector3.Transform(Object.Position, one.System.Object.FromWorld);
        Span<Particle> flying = one.Read();
        int left = 0;
        foreach (Particle particle in flying)
        {
            float distance = Vector3.DistanceSquared(particle.Position, target);
            if (distance > one.Pull)
                flying[left++] = particle with { Position = Vector3.Lerp(particle.Position, target, one.Pull / distance) };
        }
        one.System.Write(flying[..left]);
        for (int arrived = flying.Length - left; arrived > 0; arrived--)
        {
            ParticleDestroyed?.Invoke();
            ParticleDestroyedParticleSystem?.Invoke(one.System);
        }
    }

    void Finish()
    {
        (Action? all, Action<ParticleAttractor>? allOfThis) = (AllParticlesDestroyed, AllParticlesDestroyedAttractor);
        AllParticlesDestroyed = null;
        AllParticlesDestroyedAttractor = null;
        _isAttracting = _isLifetimeRunning = false;
        _attracted.Clear();
        all?.Invoke();
        allOfThis?.Invoke(this);
    }
}

sealed class AttractedParticleSystem(ParticleSystem system, float delay)
{
    readonly Particle[] _particles = new Particle[system.MostParticles];

    internal ParticleSystem System => system;
    /// <summary>Never quite 0, so that particles are seen where they begin.</summary>
    internal float MoveDelay { get; set; } = delay + 0.01f;
    internal float Speed { get; set; }
    internal float Pull { get; set; }

    internal Span<Particle> Read() => _particles.AsSpan(0, system.Read(_particles));
}
