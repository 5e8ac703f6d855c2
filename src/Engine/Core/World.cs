using System.Globalization;
using System.Reflection;
using System.Security.Cryptography;

namespace Figwick.Engine;

/// <summary>How a run of the game is set up. Tests choose their own data folder, and need no window.</summary>
public sealed record WorldSettings
{
    /// <summary>Where scenes, prefabs, pictures, sounds and texts are; by default the nearest "content" folder.</summary>
    public string ContentFolder { get => field ??= Folders.FindContent(); init; }
    /// <summary>Where saves and preferences go.</summary>
    public string DataFolder { get; init; } = Folders.UserData();
    /// <summary>The assemblies whose components and records content may name.</summary>
    public IReadOnlyList<Assembly> Game { get; init; } = [];
    public int Width { get; init; } = 540;
    public int Height { get; init; } = 960;
    public bool EchoesLog { get; init; }
    /// <summary>Whether the keys that developers cheat with do anything.</summary>
    public bool AllowsCheats { get; init; }
    /// <summary>
    /// Keeps everything that was loaded in memory. Tests of a long story want this: without a window a change of scene frees little, and
    /// each time the garbage collector would halt all games of the process.
    /// </summary>
    public bool KeepsWhatWasLoaded { get; init; }
}

/// <summary>
/// One run of the game: its scenes, clock, dice and everything else that ends with it. Several can live in one process
/// and take turns; <see cref="Current"/> is the one whose turn it is on this thread.
/// </summary>
public sealed class World : IDisposable
{
    const double PhysicsStep = 1.0 / Physics.StepsASecond;

    [ThreadStatic] static World? _current;

    readonly List<ILiveList> _lists = [];
    readonly List<Component> _starts = [];
    readonly List<(SceneObject Object, double Due)> _laterDestroys = [];
    readonly LiveList<Component> _steppers, _lateSteppers, _physicsSteppers;
    object?[] _slots = new object?[64];
    double _physicsTime;

    public World(WorldSettings settings)
    {
        Settings = settings;
        Activate();
        _steppers = NewList<Component>();
        _lateSteppers = NewList<Component>();
        _physicsSteppers = NewList<Component>();
        Scenes = new SceneSet(this);
        Routines = new RoutineRunner(this);
        Screen = new ScreenSize(settings.Width, settings.Height);
        Resources = new ResourceStore(this);
        Preferences = new PreferenceStore(settings.DataFolder);
        Texts = new TextTables(this);
        Tweens = new TweenRunner(this);
        Animators = new AnimatorRunner(this);
        Particles = new ParticleRunner(this);
        Physics = new Physics(this);
        Input = new InputState();
        Items = new ItemDispatcher(this);
        Colliders = NewList<Collider>();
        Cameras = NewList<Camera>();
        Renderers = NewList<Renderer>();
        Mixer = new Mixer();
    }

    public static World Current => _current ?? throw new InvalidOperationException("No game runs on this thread");
    internal static World? CurrentOrNone => _current;

    public WorldSettings Settings { get; }
    public Clock Clock { get; } = new();
    public Dice Dice { get; } = new(BitConverter.ToUInt64(RandomNumberGenerator.GetBytes(sizeof(ulong))));
    /// <summary>For what the engine draws unasked: particles, shakes. It never disturbs the game's dice.</summary>
    internal Dice OwnDice { get; } = new(1);

    internal SceneSet Scenes { get; }
    internal RoutineRunner Routines { get; }
    internal ScreenSize Screen { get; }
    internal ResourceStore Resources { get; }
    internal PreferenceStore Preferences { get; }
    internal TextTables Texts { get; }
    internal TweenRunner Tweens { get; }
    internal AnimatorRunner Animators { get; }
    internal ParticleRunner Particles { get; }
    internal Physics Physics { get; }
    internal InputState Input { get; }
    internal ItemDispatcher Items { get; }
    internal Mixer Mixer { get; }
    internal WebAccess Web { get; } = new();
    internal Action<string>? ClipboardOwner { get; set; }
    internal Func<string?>? ClipboardSource { get; set; }
    internal LiveList<Collider> Colliders { get; }
    internal LiveList<Camera> Cameras { get; }
    internal LiveList<Renderer> Renderers { get; }

    /// <summary>Draws the frame's picture; none while the game runs headless.</summary>
    internal Action? Draw { get; set; }

    internal List<SceneObject> DoomedObjects { get; } = [];
    internal List<Component> DoomedComponents { get; } = [];
    internal List<LogLine> LogLines { get; } = [];
    internal bool EchoesLog => Settings.EchoesLog;
    internal event Action<LogLine>? LogWritten;

    /// <summary>Each frame begins with it, after the clock and before input: the moment to tell what other machines have sent.</summary>
    public event Action? MessagesDue;
    /// <summary>After all late steps of a frame: the moment for what must not happen amid them.</summary>
    public event Action? LateStepsDone;
    /// <summary>The player has put the window out of sight. The game runs on, but nothing is drawn or heard.</summary>
    public bool IsMinimized
    {
        get;
        internal set
        {
            bool returns = field && !value;
            field = Mixer.IsMuted = value;
            if (returns) Lifecycle.Guard(Restored);
        }
    }
    /// <summary>The window is in sight again after it was minimised.</summary>
    public event Action? Restored;
    /// <summary>The window has become the one that the player types into.</summary>
    public event Action? FocusGained;
    /// <summary>Told before anything is torn down.</summary>
    public event Action? Quitting;
    /// <summary>The game has been told to end. Nothing that lives for the whole run is made any more.</summary>
    public bool IsQuitting { get; private set; }

    /// <summary>Makes this the world that static accessors speak of, on this thread.</summary>
    public void Activate()
    {
        // Alike on every machine, since paths, save keys and vectors as texts contain numbers and changed case.
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        _current = this;
    }

    /// <summary>One frame, always in this order.</summary>
    public void Step(double realSeconds)
    {
        Activate();
        Clock.Advance(realSeconds);
        // The scene that the program begins with is there in the first frame already.
        if (Clock.Frame == 1) Scenes.ChangeIfDue();
        Lifecycle.Guard(MessagesDue);
        Input.Advance(Clock.RealDelta);
        Items.Dispatch();
        RunStarts();
        StepPhysics();
        Each(_steppers, static c => c.OnStep());
        Routines.RunDue();
        Tweens.Step();
        Animators.Step();
        Particles.Step();
        RunStarts();
        Each(_lateSteppers, static c => c.OnLateStep());
        Tweens.LateStep();
        Lifecycle.Guard(LateStepsDone);
        RunStarts();
        Draw?.Invoke();
        Routines.RunEndOfFrame();
        DestroyDoomed();
        Preferences.EndFrame();
        Scenes.ChangeIfDue();
        Resources.ReleaseIfDue();
    }

    internal void GainFocus() => Lifecycle.Guard(FocusGained);

    public void Quit()
    {
        if (IsQuitting) return;
        Lifecycle.Guard(Quitting);
        IsQuitting = true;
    }

    public void Dispose()
    {
        Activate();
        Quit();
        Scenes.EndAll();
        Preferences.Save();
        Mixer.Dispose();
        Physics.Dispose();
        _current = null;
    }

    internal LiveList<T> NewList<T>() where T : Component
    {
        var list = new LiveList<T>();
        _lists.Add(list);
        return list;
    }

    internal ref object? Slot(int index)
    {
        if (index >= _slots.Length) Array.Resize(ref _slots, Math.Max(index + 1, _slots.Length * 2));
        return ref _slots[index];
    }

    internal void QueueStart(Component component)
    {
        if (component.IsStarted || component.IsQueuedForStart) return;
        component.IsQueuedForStart = true;
        _starts.Add(component);
    }

    internal void DestroyLater(SceneObject o, float delay) => _laterDestroys.Add((o, Clock.Now + delay));
    internal void RaiseLogWritten(LogLine line) => LogWritten?.Invoke(line);

    internal void DropGone()
    {
        foreach (ILiveList list in _lists) list.DropGone();
    }

    // An OnStart may create more components. They start in the same pass, after their creator is done with them.
    void RunStarts()
    {
        for (int i = 0; i < _starts.Count; i++)
        {
            Component component = _starts[i];
            component.IsQueuedForStart = false;
            if (component.IsStarted || component.IsGone || !component.IsActiveAndEnabled) continue;
            component.IsStarted = true;
            Hooks hooks = Hooks.Of(component.GetType());
            if (hooks.Steps) _steppers.Add(component);
            if (hooks.LateSteps) _lateSteppers.Add(component);
            if (hooks.PhysicsSteps) _physicsSteppers.Add(component);
            // A component that was made below a destroyed object, and has left it since, isn't enabled yet.
            Lifecycle.Enable(component);
            Lifecycle.Guard(component, static c => c.OnStart());
        }
        _starts.Clear();
    }

    void StepPhysics()
    {
        _physicsTime += Clock.Delta;
        while (_physicsTime >= PhysicsStep)
        {
            _physicsTime -= PhysicsStep;
            Each(_physicsSteppers, static c => c.OnPhysicsStep());
            Physics.Step();
        }
        Physics.Show((float)(_physicsTime / PhysicsStep));
    }

    static void Each(LiveList<Component> list, Action<Component> hook)
    {
        int count = list.Count;
        for (int i = 0; i < count; i++)
            if (list[i].IsAwake) Lifecycle.Guard(list[i], hook);
    }

    void DestroyDoomed()
    {
        for (int i = _laterDestroys.Count - 1; i >= 0; i--)
        {
            if (_laterDestroys[i].Due > Clock.Now) continue;
            Lifecycle.Doom(_laterDestroys[i].Object);
            _laterDestroys.RemoveAt(i);
        }
        if (DoomedObjects.Count + DoomedComponents.Count == 0) return;
        // OnDisabled and OnDestroyed may destroy more.
        while (DoomedObjects.Count + DoomedComponents.Count > 0)
        {
            for (int i = 0; i < DoomedComponents.Count; i++)
            {
                Lifecycle.End(DoomedComponents[i]);
                DoomedComponents[i].Object.Drop(DoomedComponents[i]);
            }
            DoomedComponents.Clear();
            for (int i = 0; i < DoomedObjects.Count; i++) Lifecycle.End(DoomedObjects[i]);
            DoomedObjects.Clear();
        }
        DropGone();
    }
}
