/*
 * Fills the fields of what has been made from a file. MakeRecord and the methods that make objects
 * leave things empty and queue them in _unfilled; Fill must run after them and goes through that
 * queue. FillFields matches attributes and child elements to members, while nested records and
 * list items are made and filled on the spot, by recursion. Values reach their members through
 * Set. A mistake goes to Report, and the work goes on with the next value.
 */
using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// Makes objects, components and records out of one file. First the whole tree is built, then its fields are filled, so
/// that a reference may point forward. A mistake is reported with its line, and what is left of the file still loads.
/// </summary>
sealed partial class Binder(ResourceStore store, string path)
{
    /// <summary>
    /// Written is an element for the owner, or a single attribute that a Use or Change sets on it.
    /// Scope is the object from which names are sought; it is null for a record, whose names are
    /// sought from the roots.
    /// </summary>
    readonly List<(object Owner, XObject Written, SceneObject? Scope)> _unfilled = [];
    /// <summary>
    /// Elements of a kind that no code reads, which has been reported. What they write still goes to the fields that have the same name.
    /// </summary>
    readonly HashSet<XObject> _unread = [];

    /// <summary>An empty record by its class name; <see cref="Fill"/> does the rest.</summary>
    internal object? MakeRecord(XElement element, Type wanted)
    {
        if (store.Classes.Find(element.Name.LocalName, wanted) is not { } type || !CanMake(type))
        {
            Report(element, $"there is no {KindName(wanted)} \"{element.Name.LocalName}\"{ClassHint(element.Name.LocalName, wanted)}");
            return null;
        }
        if (New(type, element) is not { } record) return null;
        _unfilled.Add((record, element, null));
        return record;
    }

    /// <summary>
    /// Meant to run once, when all is made: the queue isn't emptied, so a second call would set
    /// everything again.
    /// </summary>
    internal void Fill()
    {
        // Filling a field never adds another one to the list.
        foreach ((object owner, XObject written, SceneObject? scope) in _unfilled)
        {
            if (written is XElement element) FillFields(owner, element, scope);
            else SetFromText(owner, ((XAttribute)written).Name.LocalName, ((XAttribute)written).Value, written, scope);
        }
    }

    internal void Report(XObject at, string text) => store.Report(path, at, text);

    void FillFields(object owner, XElement element, SceneObject? scope)
    {
        // Goes first, because it fills _unread, which FindMember and ReportUnknown ask about this
        // element.
        CheckKind(owner, element);
        foreach (XAttribute attribute in element.Attributes())
            SetFromText(owner, attribute.Name.LocalName, attribute.Value, attribute, scope);
        // Items written without a list around them may stand between other fields, so they are
        // gathered by member and set together at the end.
        var loose = new Dictionary<Member, IList>();
        foreach (XElement child in element.Elements())
        {
            string name = child.Name.LocalName;
            // A small letter means a field first. A capital means the class of a list item first,
            // and a field only if no list can hold it.
            if (!char.IsUpper(name[0]) && FindMember(owner, name, child) is { } member) SetFromElement(owner, member, child, scope);
            else if (ListFor(owner, name) is { } list) AddLoose(list, child, scope, loose);
            else if (FindMember(owner, name, child) is { } capital) SetFromElement(owner, capital, child, scope);
            else ReportUnknown(owner, child, name);
        }
        foreach ((Member member, IList items) in loose) Set(owner, member, AsWanted(member.Type, items), element);
    }

    // An item needs no element around it when the class has just one list that can hold it.
    Member? ListFor(object owner, string className)
    {
        // The first list that fits is taken. Lists of references are passed over, since an element
        // here makes a new item.
        foreach (Member member in Member.Of(owner.GetType()))
            if (member.Content is { Is: ContentType.Form.List, Item: { } item } && item.Is != ContentType.Form.Reference
                && store.Classes.Find(className, item.Type) is { } type && CanMake(type))
                return member;
        return null;
    }

    void AddLoose(Member member, XElement child, SceneObject? scope, Dictionary<Member, IList> loose)
    {
        // The list is entered before the item is read, so if no item can be made the field is
        // still set, to an empty list.
        if (!loose.TryGetValue(member, out IList? items)) loose[member] = items = NewList(member.Content.Item!);
        if (ReadItem(member.Content.Item!.Type, child, scope) is { } item) items.Add(item);
    }

    void CheckKind(object owner, XElement element)
    {
        if (ValueNamesAttribute.Of(owner.GetType()) is not { } names) return;
        try
        {
            // A missing value is reported and doesn't stop the filling; a FormatException means
            // that the element's kind can't be read at all.
            foreach (string missing in names.FindMissing(element)) Report(element, $"{owner.GetType().Name} needs \"{missing}\" here");
        }
        catch (FormatException error)
        {
            // Not told again for the elements inside, which are often of the same kind.
            if (!element.Ancestors().Any(_unread.Contains)) Report(element, error.Message);
            // From here on, names directly inside this element are taken as plain field names, and
            // unknown ones are passed over in silence.
            _unread.Add(element);
            store.Unread?.Invoke(owner);
        }
    }

    /// <summary>None for a name that means nothing there.</summary>
    Member? FindMember(object owner, string name, XObject at)
    {
        if (ValueNamesAttribute.Of(owner.GetType()) is { } names && !_unread.Contains(at.Parent!))
        {
            // A name may stand for a field called otherwise: if it is mapped to "A", member A is
            // sought. A nameless field can't be written by its own name.
            if (names.NamesFor(at.Parent!).TryGetValue(name, out string? field)) name = field;
            else if (names.IsNameless(name)) return null;
        }
        return Member.Find(owner.GetType(), name);
    }

    void SetFromText(object owner, string name, string text, XObject at, SceneObject? scope)
    {
        if (FindMember(owner, name, at) is not { } member) ReportUnknown(owner, at, name);
        else if (TryRead(member.Content, text, at, scope, out object? value)) Set(owner, member, value, at);
    }

    void SetFromElement(object owner, Member member, XElement element, SceneObject? scope)
    {
        ContentType type = member.Content;
        // An element with only text is read like an attribute. An empty element for a record goes
        // on to ReadRecord, which can make one from it.
        if (!element.HasElements && !element.HasAttributes && type.Is != ContentType.Form.Record)
        {
            if (TryRead(member.Content, element.Value.Trim(), element, scope, out object? value)) Set(owner, member, value, element);
        }
        else if (type.Is == ContentType.Form.List)
        {
            IList items = NewList(type.Item!);
            foreach (XAttribute attribute in element.Attributes())
                Report(attribute, $"{element.Name.LocalName} is a list: its items are elements");
            foreach (XElement child in element.Elements())
                if (ReadItem(type.Item!.Type, child, scope) is { } item) items.Add(item);
            Set(owner, member, AsWanted(member.Type, items), element);
        }
        else if (ReadRecord(type.Type, member.Get(owner), element, scope) is { } record) Set(owner, member, record, element);
    }

    object? ReadItem(Type type, XElement element, SceneObject? scope)
    {
        string name = element.Name.LocalName;
        if (store.Classes.Find(name, type) is { } found && CanMake(found)) return FillNew(found, element, scope);
        Report(element, $"there is no {KindName(type)} \"{name}\"{ClassHint(name, type)}");
        return null;
    }

    /// <summary>Changes the record that the class itself put there; an element inside may name a subclass instead.</summary>
    object? ReadRecord(Type type, object? present, XElement element, SceneObject? scope)
    {
        // With no attributes and a lone element inside, that element may name a class: a Circle
        // inside "shape" makes a new Circle, whatever was there. If the name fits no class, it is
        // taken as a field.
        if (!element.HasAttributes && element.Elements().ToArray() is [var only]
            && store.Classes.Find(only.Name.LocalName, type) is { } named && CanMake(named))
            return FillNew(named, only, scope);
        if (present is null && !CanMake(type))
        {
            Report(element, $"say which {KindName(type)} it is, in an element inside \"{element.Name.LocalName}\"");
            return null;
        }
        // A shared resource isn't changed from afar: fields written here make a new one.
        if (present is null or Resource) return FillNew(type, element, scope);
        FillFields(present, element, scope);
        // The caller sets it again, which a struct needs: present is then a boxed copy, not the
        // field itself.
        return present;
    }

    object? FillNew(Type type, XElement element, SceneObject? scope)
    {
        object? made = New(type, element);
        // Filled at once and not queued, because this runs inside Fill's loop over _unfilled,
        // which must not grow meanwhile.
        if (made is not null) FillFields(made, element, scope);
        return made;
    }

    void Set(object owner, Member member, object? value, XObject at)
    {
        try
        {
            // A setter may throw anything, so any exception becomes a report, and Filled is then
            // not called.
            member.Set(owner, value);
        }
        catch (Exception error)
        {
            Report(at, $"{owner.GetType().Name}.{member.Name} can't be set: {error.Message}");
            return;
        }
        store.Filled?.Invoke(path, at, owner, member, value);
    }

    /// <summary>None when the class's own constructor fails.</summary>
    object? New(Type type, XObject at)
    {
        try
        {
            // Only what the constructor itself throws arrives as a TargetInvocationException. Made
            // is told while the fields are still unfilled.
            object made = Activator.CreateInstance(type)!;
            store.Made?.Invoke(made, ResourceStore.PlaceOf(path, at));
            return made;
        }
        catch (TargetInvocationException error)
        {
            Report(at, $"no {type.Name} can be made: {error.InnerException}");
            return null;
        }
    }

    /// <summary>
    /// Activator can make a struct that declares no constructor. Interfaces count as abstract, and
    /// a class needs a public constructor without parameters.
    /// </summary>
    static bool CanMake(Type type) => !type.IsAbstract && (type.IsValueType || type.GetConstructor(Type.EmptyTypes) is not null);

    static string NameOf(XObject at) => at is XAttribute attribute ? attribute.Name.LocalName : ((XElement)at).Name.LocalName;

    static string KindName(Type type)
    {
        if (type == typeof(Component)) return "component";
        if (type == typeof(Resource)) return "record";
        return type == typeof(SceneObject) ? "object" : type.Name;
    }

    string ClassHint(string typed, Type wanted) =>
        Nearest.Hint(typed, store.Classes.All.Where(name => store.Classes.Find(name, wanted) is { } type && CanMake(type)));

    void ReportUnknown(object owner, XObject at, string name)
    {
        // The unreadable kind has been reported already, and unknown names would only follow from
        // it.
        if (_unread.Contains(at.Parent!)) return;
        string what = $"{owner.GetType().Name} has no \"{name}\"";
        if (ValueNamesAttribute.Of(owner.GetType()) is { } names)
        {
            IEnumerable<string> known = names.NamesFor(at.Parent!).Where(one => Member.Find(owner.GetType(), one.Value) is not null)
                .Select(static one => one.Key);
            what += $" here, where it reads {string.Join(", ", known.DefaultIfEmpty("no value"))} (see {names.GetType().Name})";
        }
        Report(at, what + Nearest.Hint(name, MemberNames(owner)));
    }

    /// <summary>
    /// For a class without value names the comparison is null against true, so all its names stay.
    /// </summary>
    static IEnumerable<string> MemberNames(object owner) =>
        Member.Of(owner.GetType()).Select(static member => member.ContentName)
            .Where(name => ValueNamesAttribute.Of(owner.GetType())?.IsNameless(name) != true);
}
