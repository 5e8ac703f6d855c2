using System.Collections;
using System.Runtime.CompilerServices;

namespace Figwick.Engine;

/// <summary>
/// References like "@Gate" lead to an object of the scene that another file has written, or a builder has made. Until a scene is
/// loaded they hold a stand-in.
/// </summary>
sealed class SceneReferences(ResourceStore store)
{
    readonly ConditionalWeakTable<object, Wish> _wishes = [];
    readonly HashSet<object> _seen = new(ReferenceEqualityComparer.Instance);
    IReadOnlyList<SceneObject> _scene = [];
    ILookup<string, SceneObject>? _byName;

    /// <summary>None when nothing of that class can be made.</summary>
    internal object? StandIn(Type wanted, string name, string file, int line)
    {
        if (wanted.IsAbstract) return null;
        object standIn = wanted == typeof(SceneObject) ? SceneObject.Template(name)
            : SceneObject.Template(name).AddComponent((Component)Activator.CreateInstance(wanted)!);
        _wishes.Add(standIn, new(wanted, name, file, line));
        return standIn;
    }

    internal void Resolve(IEnumerable<Component> components, IReadOnlyList<SceneObject> scene)
    {
        if (!_wishes.Any()) return;
        _scene = scene;
        foreach (Component component in components) ResolveMembers(component);
        _scene = [];
        _byName = null;
        _seen.Clear();
    }

    void ResolveMembers(object owner)
    {
        foreach (Member member in Member.Of(owner.GetType()))
        {
            if (member.Content.IsPlain || member.Get(owner) is not { } value) continue;
            object? resolved = Resolved(value, member.Content);
            if (!ReferenceEquals(resolved, value)) member.Set(owner, resolved);
        }
    }

    object? Resolved(object value, ContentType type)
    {
        if (type.Is == ContentType.Form.Reference) return _wishes.TryGetValue(value, out Wish? wish) ? Find(wish) : value;
        if (type.Is == ContentType.Form.Record && _seen.Add(value)) ResolveMembers(value);
        else if (value is IList list && type.Item is { IsPlain: false } item)
            for (int i = 0; i < list.Count; i++)
                if (list[i] is { } one) list[i] = Resolved(one, item);
        return value;
    }

    object? Find(Wish wish)
    {
        _byName ??= _scene.SelectMany(WithAllBelow).ToLookup(static o => o.Name);
        object[] found = [.. _byName[wish.Name].Select(o => Binder.Part(o, wish.Wanted)).OfType<object>()];
        if (found.Length == 1) return found[0];
        string hint = Nearest.Hint(wish.Name, _byName.Select(static named => named.Key));
        store.Report(wish.File, wish.Line, found.Length > 1 ? $"several objects of the scene are called \"{wish.Name}\""
            : $"the scene has no {wish.Wanted.Name} \"{wish.Name}\"{hint}");
        return null;
    }

    static List<SceneObject> WithAllBelow(SceneObject root)
    {
        List<SceneObject> all = [root];
        for (int i = 0; i < all.Count; i++) all.AddRange(all[i].Children);
        return all;
    }

    sealed record Wish(Type Wanted, string Name, string File, int Line);
}
