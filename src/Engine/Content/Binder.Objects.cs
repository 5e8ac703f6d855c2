/*
 * Builds the tree of objects from a file's XML and finds objects in it by name. MakeObject makes
 * an object anew or copies a prefab, Place puts it below its parent or among the roots, and what
 * is inside follows by recursion. An object's own attributes are set at once, but values for
 * components are only queued in _unfilled. Fill reads them later, and only then does FindNamed
 * search the tree, which is complete by that time.
 */
using System.Xml.Linq;

namespace Figwick.Engine;

sealed partial class Binder
{
    readonly List<SceneObject> _roots = [];
    /// <summary>The objects that this file writes itself, unlike those inside the prefabs that it uses.</summary>
    readonly HashSet<SceneObject> _written = [];

    /// <summary>A scene's objects, or a prefab's one.</summary>
    internal IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>
    /// The object with all that is below it; its fields are still empty. <paramref name="begun"/> is told of it before its
    /// children are made, because prefabs among them may refer back to it.
    /// </summary>
    internal SceneObject? MakeObject(XElement element, SceneObject? parent = null, Action<SceneObject>? begun = null)
    {
        switch (element.Name.LocalName)
        {
            case "Object":
                SceneObject made = SceneObject.Template("Object");
                Place(made, element, parent);
                // Set before the attributes are read, so that a layer attribute wins over the
                // parent's layer.
                made.Layer = parent?.Layer ?? Layer.Default;
                foreach (XAttribute attribute in element.Attributes())
                    if (!SetOwn(made, attribute)) ReportUnknownOnObject(attribute);
                begun?.Invoke(made);
                AddParts(made, element);
                return made;
            case "Use":
                return Use(element, parent, begun);
            default:
                Report(element, $"\"{element.Name.LocalName}\" stands where only <Object> and <Use> can");
                return null;
        }
    }

    /// <summary>
    /// For a prefab's copy only the topmost object is recorded as written; what is inside it is
    /// not, and so loses to this file's names in FindNamed.
    /// </summary>
    void Place(SceneObject made, XElement element, SceneObject? parent)
    {
        _written.Add(made);
        store.Made?.Invoke(made, ResourceStore.PlaceOf(path, element));
        if (parent is null) _roots.Add(made);
        else parent.AdoptTemplate(made);
    }

    // Components first: what is below may refer to them before the file is complete.
    void AddParts(SceneObject to, XElement element)
    {
        foreach (XElement child in element.Elements())
            if (!IsStructure(child)) AddComponent(to, child);
        foreach (XElement child in element.Elements())
        {
            // Changes run in the order of the file, so one reaches only what the elements above it
            // have made.
            if (child.Name.LocalName == "Change") Change(to, child);
            else if (IsStructure(child)) MakeObject(child, to);
        }
    }

    static bool IsStructure(XElement element) => element.Name.LocalName is "Object" or "Use" or "Change";

    void AddComponent(SceneObject to, XElement element)
    {
        string name = element.Name.LocalName;
        if (store.Classes.Find(name, typeof(Component)) is not { } type || !CanMake(type))
        {
            Report(element, $"there is no component \"{name}\"{ClassHint(name, typeof(Component))}");
            return;
        }
        if (New(type, element) is not Component component) return;
        to.Attach(component);
        _unfilled.Add((component, element, to));
    }

    SceneObject? Use(XElement element, SceneObject? parent, Action<SceneObject>? begun)
    {
        string? prefabPath = element.Attribute("prefab")?.Value;
        if (prefabPath is null)
        {
            Report(element, "Use needs a prefab=\"Prefabs/…\"");
            return null;
        }
        // Asked before Find, so that a prefab whose making leads back to itself is reported
        // instead of being sought again.
        if (store.IsBeingMade(prefabPath))
        {
            Report(element, $"\"{prefabPath}\" would be a part of itself");
            return null;
        }
        if (store.Find(typeof(SceneObject), prefabPath) is not SceneObject prefab)
        {
            Report(element, $"there is no prefab \"{prefabPath}\"{store.PathHint(prefabPath)}");
            return null;
        }
        // The listener gets an original and its copy with the place of this Use; the last argument
        // is true when the Use is the file's outermost element.
        Action<object, object, ContentPlace, bool>? told = store.Copied;
        SceneObject made = Copier.Copy(
            prefab,
            told is null ? null : (original, copy) => told(original, copy, ResourceStore.PlaceOf(path, element), element.Parent is null));
        Place(made, element, parent);
        // A prefab on a layer of its own keeps it. One on the default layer takes its parent's,
        // along with what is on the default layer inside it. This comes before ChangeParts, so
        // that a layer attribute on the Use wins.
        if (parent is not null && made.Layer == Layer.Default) SetLayer(made, parent.Layer);
        begun?.Invoke(made);
        ChangeParts(made, element, except: "prefab");
        return made;
    }

    void Change(SceneObject inside, XElement element)
    {
        string inner = element.Attribute("path")?.Value ?? "";
        if ((inside.FindChild(inner) ?? inside.FindDescendant(inner)) is { } found) ChangeParts(found, element, except: "path");
        else Report(element, $"{inside.Name} has no \"{inner}\" to change{Nearest.Hint(inner, NamesBelow(inside))}");
    }

    /// <summary>An attribute goes to the object, or else to its first component that knows it.</summary>
    void ChangeParts(SceneObject changed, XElement element, string except)
    {
        foreach (XAttribute attribute in element.Attributes())
        {
            string name = attribute.Name.LocalName;
            // SetOwn is also true for a value that it couldn't read, so a malformed "at" is
            // reported once and not sought on the components.
            if (name == except || SetOwn(changed, attribute)) continue;
            if (changed.Components.FirstOrDefault(component => Member.Find(component.GetType(), name) is not null) is { } owner)
                _unfilled.Add((owner, attribute, changed));
            else
            {
                string hint = Nearest.Hint(name, changed.Components.SelectMany(MemberNames));
                Report(attribute, $"nothing on {changed.Name} has a \"{name}\"{hint}");
            }
        }
        // Elements are matched against the components from before this loop. With one Hinge
        // present and two Hinge elements written, the first has index 0 and changes the present
        // one; the second has index 1, finds none and adds a Hinge.
        Component[] before = [.. changed.Components];
        foreach (XElement child in element.Elements())
        {
            if (child.Name.LocalName == "Change") Change(changed, child);
            else if (IsStructure(child)) MakeObject(child, changed);
            else if (Present(before, child) is { } present) _unfilled.Add((present, child, changed));
            else AddComponent(changed, child);
        }
    }

    /// <summary>The first element of a class means the first such component, the second one the second.</summary>
    static Component? Present(Component[] components, XElement element) =>
        components.Where(component => component.GetType().Name == element.Name.LocalName)
            .ElementAtOrDefault(element.ElementsBeforeSelf(element.Name).Count());

    /// <summary>
    /// False means only that the name isn't one of the object's own, so that the caller can look
    /// elsewhere or report it.
    /// </summary>
    bool SetOwn(SceneObject o, XAttribute attribute)
    {
        string text = attribute.Value;
        try
        {
            switch (attribute.Name.LocalName)
            {
                case "name": o.Name = text; break;
                case "tag": o.Tag = text; break;
                // Goes through SetLayer because a prefab's copy already has children to take
                // along; a new object has none yet.
                case "layer": SetLayer(o, (Layer)ValueText.Name(typeof(Layer), text)); break;
                case "active": o.PresetActive((bool)ContentType.Of(typeof(bool)).Parse!(text)!); break;
                case "at": o.LocalPosition = ValueText.Vector(text, 0); break;
                case "turn": o.LocalEuler = ValueText.Vector(text, 0); break;
                case "scale": o.LocalScale = ValueText.Vector(text, 1); break;
                default: return false;
            }
        }
        catch (FormatException error)
        {
            Report(attribute, $"\"{text}\" is not what {attribute.Name.LocalName} takes: {error.Message}");
        }
        return true;
    }

    // What is below goes along, unless it has a layer of its own.
    static void SetLayer(SceneObject o, Layer layer)
    {
        Layer old = o.Layer;
        o.Layer = layer;
        // A child on another layer ends the walk, and what is below it stays too. Moving A to C,
        // with a child on B and a grandchild on A, gives C, B, A.
        foreach (SceneObject child in o.Children)
            if (child.Layer == old) SetLayer(child, layer);
    }

    void ReportUnknownOnObject(XAttribute attribute)
    {
        string name = attribute.Name.LocalName;
        Report(attribute, $"an object has no \"{name}\"{Nearest.Hint(name, ["name", "tag", "layer", "active", "at", "turn", "scale"])}");
    }

    /// <summary>
    /// The nearest object of that name: on or below the one that asks, else below its parents one by one. Names of this file
    /// win over those inside used prefabs; "Confirm.Label" means the Label somewhere below Confirm.
    /// </summary>
    object? FindNamed(Type wanted, string name, XObject at, SceneObject? scope)
    {
        // Tells at the end whether the name was missing or only the wanted component.
        bool exists = false;
        // The search widens from the asking object through its parents; when those run out, from
        // is null and one last round takes in the roots. Without a scope it starts with that
        // round.
        for (SceneObject? from = scope; ; from = from.Parent)
        {
            List<SceneObject> named = [];
            foreach (SceneObject root in from is null ? _roots : [from]) Collect(root, name, named);
            exists |= named.Count > 0;
            // This comes before the count, so that a namesake without the wanted component doesn't
            // make the name ambiguous.
            named.RemoveAll(o => Part(o, wanted) is null);
            if (named.Exists(_written.Contains)) named.RemoveAll(o => !_written.Contains(o));
            if (named.Count == 1) return Part(named[0], wanted);
            // Several at the nearest level end the search: going on to the parents would only find
            // them again, among more.
            if (named.Count > 1)
            {
                string paths = string.Join(", ", named.Select(static o => o.Path));
                Report(at, $"several objects are called \"{name}\" ({paths}): write which, like \"Parent.{name}\"");
                return null;
            }
            if (from is null) break;
        }
        Report(at, exists
            ? $"\"{name}\" has no {KindName(wanted)}"
            : $"there is no object \"{name}\" in this file{Nearest.Hint(name, _roots.SelectMany(NamesBelow))}");
        return null;
    }

    static void Collect(SceneObject from, string name, List<SceneObject> found)
    {
        // For "Confirm.Label", an object Confirm has its children searched for "Label". The check
        // for the dot keeps an object Conf from matching.
        if (from.Name == name) found.Add(from);
        else if (name.StartsWith(from.Name, StringComparison.Ordinal) && name.Length > from.Name.Length && name[from.Name.Length] == '.')
            foreach (SceneObject child in from.Children) Collect(child, name[(from.Name.Length + 1)..], found);
        // The whole name is sought further down as well, since the match may begin at any depth.
        foreach (SceneObject child in from.Children) Collect(child, name, found);
    }

    internal static object? Part(SceneObject o, Type wanted) => wanted == typeof(SceneObject) ? o : o.GetComponent(wanted);

    static IEnumerable<string> NamesBelow(SceneObject from) => from.Children.SelectMany(NamesBelow).Prepend(from.Name);
}
