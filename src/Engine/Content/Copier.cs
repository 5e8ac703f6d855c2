using System.Collections;
using System.Collections.Concurrent;
using System.Reflection.Emit;

namespace Figwick.Engine;

/// <summary>
/// Copies subtrees with the present value of all that content can set. Lists and records are copied, resources are
/// shared, and references that lead into the subtree lead into the copy.
/// </summary>
sealed class Copier
{
    [ThreadStatic] static Copier? _idle;

    readonly Dictionary<object, object> _copies = new(ReferenceEqualityComparer.Instance);

    /// <summary>A copy of the subtree that stands in no scene and has not woken up.</summary>
    internal static SceneObject Copy(SceneObject source, Action<object, object>? copied = null)
    {
        // Not idle while it works: a setter may copy something itself.
        Copier copier = _idle ?? new();
        _idle = null;
        try
        {
            SceneObject copy = copier.CopyTree(source);
            copier.FillTree(source);
            if (copied is not null)
                foreach ((object original, object made) in copier._copies) copied(original, made);
            return copy;
        }
        finally
        {
            copier._copies.Clear();
            _idle = copier;
        }
    }

    SceneObject CopyTree(SceneObject source)
    {
        SceneObject copy = SceneObject.Template(source.Name);
        _copies[source] = copy;
        copy.Tag = source.Tag;
        copy.Layer = source.Layer;
        copy.PresetActive(source.IsActive);
        copy.SetLocalPlace(source.LocalPosition, source.LocalRotation, source.LocalScale);
        foreach (Component component in source.Components)
        {
            if (component.IsDoomed || component.IsGone) continue;
            var made = (Component)Activator.CreateInstance(component.GetType())!;
            _copies[component] = made;
            copy.Attach(made);
        }
        foreach (SceneObject child in source.Children)
            if (!child.IsDoomed) copy.AdoptTemplate(CopyTree(child));
        return copy;
    }

    void FillTree(SceneObject source)
    {
        foreach (Component component in source.Components)
            if (_copies.TryGetValue(component, out object? copy)) CopiedClass.Of(component.GetType()).CopyMembers(component, copy, this);
        foreach (SceneObject child in source.Children)
            if (!child.IsDoomed) FillTree(child);
    }

    internal object? CopyValue(object? value, ContentType type)
    {
        if (value is null || type.IsPlain) return value;
        return type.Is switch
        {
            ContentType.Form.Reference => _copies.GetValueOrDefault(value, value),
            ContentType.Form.List => CopyList((IList)value, type.Item!),
            _ => CopyRecord(value),
        };
    }

    IList CopyList(IList source, ContentType item)
    {
        if (source is Array array)
        {
            var copy = (Array)array.Clone();
            if (!item.IsPlain)
                for (int i = 0; i < copy.Length; i++) copy.SetValue(CopyValue(array.GetValue(i), item), i);
            return copy;
        }
        var list = (IList)Activator.CreateInstance(source.GetType())!;
        foreach (object? one in source) list.Add(CopyValue(one, item));
        return list;
    }

    // Records of living objects may refer to each other in circles.
    object CopyRecord(object source)
    {
        if (_copies.TryGetValue(source, out object? known)) return known;
        object copy = Activator.CreateInstance(source.GetType())!;
        if (!source.GetType().IsValueType) _copies[source] = copy;
        CopiedClass.Of(source.GetType()).CopyMembers(source, copy, this);
        return copy;
    }
}

/// <summary>What to copy of a class. Plain values of classes that are copied often are moved by code made for them.</summary>
sealed class CopiedClass
{
    const int Often = 8;

    static readonly ConcurrentDictionary<Type, CopiedClass> _known = new();

    readonly Type _type;
    readonly Member[] _plain, _deep;
    Action<object, object>? _copyPlain;
    int _copies;

    CopiedClass(Type type)
    {
        _type = type;
        _plain = [.. Member.Of(type).Where(static member => member.Content.IsPlain)];
        _deep = [.. Member.Of(type).Where(static member => !member.Content.IsPlain)];
    }

    internal static CopiedClass Of(Type type) => _known.GetOrAdd(type, static type => new(type));

    internal void CopyMembers(object from, object to, Copier copier)
    {
        // Compiling costs as much as hundreds of slow copies, and most classes of a scene are copied once or twice.
        if (_copyPlain is null && ++_copies > Often && !_type.IsValueType) _copyPlain = Compile();
        if (_copyPlain is not null) _copyPlain(from, to);
        else foreach (Member member in _plain) member.Set(to, member.Get(from));
        foreach (Member member in _deep) member.Set(to, copier.CopyValue(member.Get(from), member.Content));
    }

    Action<object, object> Compile()
    {
        var method = new DynamicMethod("Copy" + _type.Name, null, [typeof(object), typeof(object)], _type.Module, skipVisibility: true);
        ILGenerator code = method.GetILGenerator();
        foreach (Member member in _plain)
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_0);
            member.EmitGetStored(code);
            member.EmitSet(code);
        }
        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }
}
