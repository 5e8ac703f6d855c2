using System.Reflection;

namespace Figwick.Engine;

/// <summary>
/// One property of one object, as an animator sees it: up to four numbers, and what they were before anything was
/// animated. Its kinds know how to read and write it.
/// </summary>
abstract class Slot
{
    /// <summary>The prefab's value, in the numbers that curves speak of.</summary>
    internal Vector4 Rest;
    /// <summary>What the present pose wants, in the numbers that can be mixed.</summary>
    internal Vector4 Wanted;
    /// <summary>The number of the pose for which <see cref="Wanted"/> holds.</summary>
    internal int Pose;
    /// <summary>Written by the pose before, so it must be put back when the next one leaves it alone.</summary>
    internal bool IsDriven;
    /// <summary>Where a cross-fade set out from.</summary>
    internal Vector4 Left;

    internal abstract Vector4 Read();
    internal abstract void Write(Vector4 value);

    /// <summary>Turns what curves write into numbers that can be mixed, such as degrees into a rotation.</summary>
    internal virtual Vector4 Settle(Vector4 written) => written;
    internal virtual Vector4 Mix(Vector4 a, Vector4 b, float t) => Vector4.Lerp(a, b, t);
    /// <summary>The value of a channel at a time, put together with those of the channels before it.</summary>
    internal virtual Vector4 Take(Channel channel, Vector4 present, float time) => channel.Apply(Rest, present, time);

    /// <summary>Why it can't show the values of a curve.</summary>
    internal virtual string? Refusal(Curve curve) => curve.Parts == 0 ? "its values are no numbers" : null;

    /// <summary>None when the object or the property isn't there: figures of different build lack some joints.</summary>
    internal static Slot? Find(SceneObject from, DrivenPlace place)
    {
        if (Below(from, place.Path) is not { } o) return null;
        Slot? slot = place.Property switch
        {
            "at" => new PlaceSlot(() => o.LocalPosition, value => o.LocalPosition = value),
            "turn" => new TurnSlot(o),
            "scale" => new PlaceSlot(() => o.LocalScale, value => o.LocalScale = value),
            "active" => new NameSlot<bool>(static text => bool.Parse(text), () => o.IsActive, o.SetActive),
            _ => OnComponent(o, place.Property),
        };
        if (slot is null)
        {
            Log.Warning($"A curve moves \"{place.Property}\", which isn't there", o);
            return null;
        }
        slot.Rest = slot is TurnSlot ? new(o.LocalEuler, 0) : slot.Read();
        return slot;
    }

    // A name is enough when there is only one of it; rigs differ in what is above it.
    static SceneObject? Below(SceneObject from, string path)
    {
        if (path == ".") return from;
        if (from.FindChild(path) is { } child) return child;
        int slash = path.IndexOf('/');
        return slash < 0 ? from.FindDescendant(path) : from.FindDescendant(path[..slash])?.FindChild(path[(slash + 1)..]);
    }

    /// <summary>"Class.field", or the first component that has the field.</summary>
    static Slot? OnComponent(SceneObject o, string property)
    {
        int dot = property.IndexOf('.');
        string name = property[(dot + 1)..];
        foreach (Component component in o.Components)
        {
            if (dot > 0 && !IsNamed(component.GetType(), property.AsSpan(0, dot))) continue;
            if (Member.Find(component.GetType(), name) is { } member) return OfMember(component, member);
        }
        return null;
    }

    static bool IsNamed(Type? type, ReadOnlySpan<char> name)
    {
        for (; type is not null; type = type.BaseType)
            if (name.SequenceEqual(type.Name)) return true;
        return false;
    }

    static Slot? OfMember(Component owner, Member member)
    {
        if (member.Type == typeof(float))
            return new FieldSlot<float>(owner, member, static v => new(v), static v => v.X);
        if (member.Type == typeof(Vector2))
            return new FieldSlot<Vector2>(owner, member, static v => new(v, 0, 0), static v => new(v.X, v.Y));
        if (member.Type == typeof(Vector3))
            return new FieldSlot<Vector3>(owner, member, static v => new(v, 0), static v => new(v.X, v.Y, v.Z));
        if (member.Type == typeof(Color))
            return new FieldSlot<Color>(owner, member, static c => new(c.R, c.G, c.B, c.A), static v => new(v.X, v.Y, v.Z, v.W));
        if (member.Type == typeof(Rect))
            return new FieldSlot<Rect>(owner, member, static r => new(r.X, r.Y, r.Width, r.Height), static v => new(v.X, v.Y, v.Z, v.W));
        return member.Content.Parse is null ? null : (Slot)_ofNames.MakeGenericMethod(member.Type).Invoke(null, [owner, member])!;
    }

    static readonly MethodInfo _ofNames = typeof(Slot).GetMethod(nameof(OfNames), BindingFlags.NonPublic | BindingFlags.Static)!;

    static NameSlot<T> OfNames<T>(Component owner, Member member)
    {
        Func<object, T> get = member.Getter<T>();
        Action<object, T> set = member.Setter<T>();
        return new(member.Content.Parse!, () => get(owner), value => set(owner, value));
    }
}

sealed class PlaceSlot(Func<Vector3> get, Action<Vector3> set) : Slot
{
    internal override Vector4 Read() => new(get(), 0);

    internal override void Write(Vector4 value)
    {
        var place = new Vector3(value.X, value.Y, value.Z);
        if (get() != place) set(place);
    }
}

/// <summary>Curves speak of degrees; only rotations can be mixed.</summary>
sealed class TurnSlot(SceneObject o) : Slot
{
    internal override Vector4 Read() => o.LocalRotation.AsVector4();
    internal override Vector4 Settle(Vector4 written) => Maths.FromEuler(new(written.X, written.Y, written.Z)).AsVector4();
    internal override Vector4 Mix(Vector4 a, Vector4 b, float t) => Quaternion.Slerp(a.AsQuaternion(), b.AsQuaternion(), t).AsVector4();

    internal override void Write(Vector4 value)
    {
        Quaternion rotation = value.AsQuaternion();
        if (o.LocalRotation != rotation) o.LocalRotation = rotation;
    }
}

sealed class FieldSlot<T>(Component owner, Member member, Func<T, Vector4> toNumbers, Func<Vector4, T> fromNumbers) : Slot
{
    readonly Func<object, T> _get = member.Getter<T>();
    readonly Action<object, T> _set = member.Setter<T>();

    internal override Vector4 Read() => toNumbers(_get(owner));
    internal override void Write(Vector4 value) => _set(owner, fromNumbers(value));
}

/// <summary>
/// What has no values in between: names of sprites, switches, whole numbers. It keeps a list of the values it has met, and a value's place
/// in that list is the number that animators work with.
/// </summary>
sealed class NameSlot<T>(Func<string, object?> parse, Func<T> get, Action<T> set) : Slot
{
    readonly List<T> _values = [];
    readonly Dictionary<(Curve, int), int> _known = [];

    internal override Vector4 Read() => new(NumberOf(get()));

    internal override void Write(Vector4 value)
    {
        T wanted = _values[(int)value.X];
        if (!EqualityComparer<T>.Default.Equals(get(), wanted)) set(wanted);
    }

    internal override Vector4 Mix(Vector4 a, Vector4 b, float t) => t < 0.5f ? a : b;

    internal override Vector4 Take(Channel channel, Vector4 present, float time)
    {
        int key = channel.Curve.KeyAt(time);
        if (!_known.TryGetValue((channel.Curve, key), out int number))
            _known[(channel.Curve, key)] = number = Parse(channel.Curve, key);
        return new(number);
    }

    internal override string? Refusal(Curve curve)
    {
        try
        {
            for (int key = 0; key < curve.KeyCount; key++) parse(curve.TextAt(key));
            return null;
        }
        catch (FormatException error)
        {
            return error.Message;
        }
    }

    int Parse(Curve curve, int key)
    {
        if (Refusal(curve) is not { } refusal) return NumberOf((T)parse(curve.TextAt(key))!);
        Log.Error($"The curve \"{curve}\" can't be played: {refusal}");
        return (int)Rest.X;
    }

    int NumberOf(T value)
    {
        int number = _values.IndexOf(value);
        if (number >= 0) return number;
        _values.Add(value);
        return _values.Count - 1;
    }
}
