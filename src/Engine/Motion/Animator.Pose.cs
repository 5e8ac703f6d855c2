namespace Figwick.Engine;

// How a moment is shown: the state's curves, the layers on top, and the way over from the last state.
public sealed partial class Animator
{
    /// <summary>Kept when the state machine is exchanged: once something has moved, the prefab's values can't be read again.</summary>
    readonly Dictionary<DrivenPlace, Slot?> _found = [];
    readonly List<Slot> _driven = [];
    StateMachine? _boundTo;
    /// <summary>What was found at each of the state machine's places, by the place's number.</summary>
    Slot?[] _slots = [];
    (float Weight, double Time)[] _layers = [];
    int _pose;
    double _fadeLength, _fadeTime;

    /// <summary>The number of a layer by its name; -1 when there is none. The states are layer 0.</summary>
    public int LayerNumber(string name) => _states?.Layers.FindIndex(layer => layer.Name == name) is { } i and >= 0 ? i + 1 : -1;

    public void SetLayerWeight(int layer, float weight)
    {
        if (layer > 0 && layer <= _layers.Length) _layers[layer - 1].Weight = Math.Clamp(weight, 0, 1);
    }

    void Bind()
    {
        _layers = _states is null ? [] : [.. _states.Layers.Select(static layer => (layer.Weight, 0.0))];
        _fadeLength = 0;
        if (_boundTo == _states) return;
        _boundTo = _states;
        _slots = _states is null ? [] : [.. _states.Places.Select(Find)];
    }

    Slot? Find(DrivenPlace place)
    {
        if (_found.TryGetValue(place, out Slot? known)) return known;
        _found[place] = known = Slot.Find(Object, place);
        if (known is not null) _driven.Add(known);
        return known;
    }

    void AdvanceLayers(double seconds)
    {
        for (int i = 0; i < _layers.Length; i++)
            if (_states!.Layers[i].Length is > 0 and var length)
                _layers[i].Time = (_layers[i].Time + seconds) % length;
    }

    void BeginFade(double seconds)
    {
        _fadeLength = seconds;
        _fadeTime = 0;
        if (seconds <= 0) return;
        foreach (Slot slot in _driven) slot.Left = slot.Read();
    }

    void AdvanceFade(double seconds)
    {
        _fadeTime += seconds;
        if (_fadeTime >= _fadeLength) _fadeLength = 0;
    }

    void Pose()
    {
        int pose = ++_pose;
        if (_state is not null) Want(_state, _time, 1);
        for (int i = 0; i < _layers.Length; i++)
            if (_layers[i].Weight > 0) Want(_states!.Layers[i], _layers[i].Time, _layers[i].Weight);
        float way = _fadeLength > 0 ? (float)(_fadeTime / _fadeLength) : 1;
        // Switching an object on or off runs hooks, and those may pose this anew.
        for (int i = 0; i < _driven.Count && _pose == pose; i++) Write(_driven[i], way);
    }

    void Write(Slot slot, float way)
    {
        bool isWanted = slot.Pose == _pose;
        if (!isWanted && !slot.IsDriven) return;
        Vector4 value = isWanted ? slot.Wanted : slot.Settle(slot.Rest);
        slot.IsDriven = isWanted || way < 1;
        slot.Write(way < 1 ? slot.Mix(slot.Left, value, way) : value);
    }

    void Want(Clip clip, double time, float weight)
    {
        Slot? open = null;
        Vector4 value = default;
        foreach (Channel channel in clip.Channels)
        {
            if (_slots[channel.Place] is not { } slot) continue;
            if (slot != open)
            {
                if (open is not null) Want(open, value, weight);
                open = slot;
                value = slot.Rest;
            }
            value = slot.Take(channel, value, (float)time);
        }
        if (open is not null) Want(open, value, weight);
    }

    void Want(Slot slot, Vector4 written, float weight)
    {
        Vector4 value = slot.Settle(written);
        if (weight < 1) value = slot.Mix(slot.Pose == _pose ? slot.Wanted : slot.Settle(slot.Rest), value, weight);
        slot.Wanted = value;
        slot.Pose = _pose;
    }
}
