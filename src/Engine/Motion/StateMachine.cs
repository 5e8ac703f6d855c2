namespace Figwick.Engine;

/// <summary>What an <see cref="Animator"/> can play: named states, of which one is current, and layers on top of them.</summary>
public sealed class StateMachine : Resource
{
    const string BaseLayer = "Base Layer.";

    readonly List<DrivenPlace> _places = [];
    bool _isPrepared;

    public List<State> States { get; init => field = WithCopies(value); } = [];
    public List<StateLayer> Layers { get; init; } = [];
    /// <summary>The state to begin with; the first one if none is named.</summary>
    public string Default { get; init; } = "";
    /// <summary>The operation of all events that name none themselves.</summary>
    [OperationName(typeof(AnimationEvent))] public string Call { get; init; } = "";
    /// <summary>Numbers and switches as they are at the start: "isFull | idleSpeed 0.5". Others are 1 and off.</summary>
    public List<AnimatorValue> Values { get; init; } = [];

    /// <summary>By name, or by "Base Layer." and the name.</summary>
    public State? Find(string name)
    {
        ReadOnlySpan<char> wanted = name.StartsWith(BaseLayer, StringComparison.Ordinal) ? name.AsSpan(BaseLayer.Length) : name;
        foreach (State state in States)
            if (wanted.SequenceEqual(state.Name)) return state;
        return null;
    }

    /// <summary>Of all animations, those that have such a state.</summary>
    internal static IEnumerable<StateMachine> FindWith(string state) =>
        Resources.LoadAll<StateMachine>("Animations").Where(machine => machine.Find(state) is not null);

    internal State? First => Find(Default) ?? States.FirstOrDefault();

    /// <summary>All that any of its curves moves. Curves know their place by its number in this list.</summary>
    internal IReadOnlyList<DrivenPlace> Places
    {
        get
        {
            if (!_isPrepared) Prepare();
            return _places;
        }
    }

    static List<State> WithCopies(List<State> written)
    {
        List<State> states = [];
        foreach (State state in written)
        {
            State? model = states.Find(earlier => earlier.Name == state.Like);
            if (state.Like == "") states.Add(state);
            else states.Add(state.CopyOf(model ?? throw new FormatException($"there is no \"{state.Like}\" before \"{state.Name}\"")));
        }
        return states;
    }

    void Prepare()
    {
        _isPrepared = true;
        foreach (Clip clip in States.Concat<Clip>(Layers)) clip.Prepare(NumberOf);
    }

    int NumberOf(string path, string property)
    {
        int number = _places.FindIndex(place => place.Path == path && place.Property == property);
        if (number >= 0) return number;
        _places.Add(new(path, property));
        return _places.Count - 1;
    }
}

/// <summary>A property somewhere below an animator.</summary>
sealed record DrivenPlace(string Path, string Property);

/// <summary>A number of an animator by its name; a switch is a number that is 0 or not.</summary>
public readonly record struct AnimatorValue(string Name, float Value)
{
    public static AnimatorValue Parse(string text) => ValueText.Split(text) switch
    {
        [var name] => new(name, 1),
        [var name, var value] when ValueText.TryNumber(value, out float number) => new(name, number),
        _ => throw new FormatException("a name, and if wanted a number: \"idleSpeed 0.5\""),
    };
}
