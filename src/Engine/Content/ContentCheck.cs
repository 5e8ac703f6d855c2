using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// Loads everything below content/ and says what is wrong with it: the author's compiler. It knows some texts by the names
/// of their fields: a "…Key" is in a sheet of texts, a "…Sprite" in a collection, a "…Chance" is from 0 to 1, a "…Cost" or "…Reward"
/// isn't below 0, and what begins like a path leads there.
/// </summary>
public sealed class ContentCheck
{
    /// <summary>Values whose names end like this can't be below 0.</summary>
    static readonly string[] _neverBelowZero = ["Cost", "Costs", "Price", "Reward", "Amount", "Count", "Weight", "XP"];

    readonly World _world;
    readonly List<string> _mistakes = [];
    readonly CheckedContent _content;
    readonly HashSet<string> _sprites = [];
    readonly List<Animator> _animators = [];
    readonly List<(string Path, XAttribute Written)> _paints = [];
    /// <summary>Asked at the end: an animator may get its states after the fields that refer to it.</summary>
    readonly List<(string Path, XObject At, ValueCheckAttribute Check, object Value)> _checked = [];

    ContentCheck(World world)
    {
        _world = world;
        _content = new(world.Settings.Game.SelectMany(CodeTexts.Of));
        world.LogWritten += line =>
        {
            if (line.Level >= LogLevel.Error && !_mistakes.Contains(line.Text)) _mistakes.Add(line.Text);
        };
    }

    /// <summary>Each mistake as "file(line): what is wrong".</summary>
    public static IReadOnlyList<string> Run(WorldSettings settings)
    {
        using var world = new World(settings);
        var check = new ContentCheck(world);
        if (check.Finishes(check.LoadAll, nameof(ContentCheck))) check.AskCrossFileChecks();
        return check._mistakes;
    }

    void LoadAll()
    {
        ResourceStore store = _world.Resources;
        foreach (string path in Files("", TextSheet.Ending))
        {
            string file = path + TextSheet.Ending;
            // Reading the table reports keys that stand there twice, and lines with too many columns.
            _world.Texts.Table(path);
            TextCheck.Run(File.ReadLines(store.FileOf(path, TextSheet.Ending)), (line, mistake) => store.Report(file, line, mistake));
        }
        foreach (string path in Files("Sprites", ".svg"))
            if (store.Find(typeof(SpriteCollection), path) is SpriteCollection collection)
                _sprites.UnionWith(collection.Sprites.Select(static sprite => sprite.Name));
        // These are no sprites: the program's icon, and the textures of surfaces.
        foreach (string path in Files("", ".svg").Where(static path => !path.StartsWith("Sprites/", StringComparison.Ordinal)))
            store.Find(typeof(Texture), path);
        store.Sounds.ReadAll();
        // A prefab that is loaded before this isn't looked at.
        store.Filled = Look;
        store.Copied = _content.AddCopy;
        store.Made = _content.Add;
        store.Unread = _content.LeaveOut;
        foreach (string path in Files("", ".xml"))
        {
            // The sounds have been checked above.
            if (path.StartsWith("Audio/", StringComparison.Ordinal)) continue;
            if (path.StartsWith("Scenes/", StringComparison.Ordinal)) LookAtScene(path["Scenes/".Length..]);
            else LookAt(path, store.Find(typeof(object), path));
            LookForStrayText(path);
        }
        foreach (string path in Files("Sprites", ".svg"))
            if (store.Find(typeof(SpriteCollection), path) is not null) LookAtSheet(path);
        foreach ((string path, XObject at, ValueCheckAttribute check, object value) in _checked)
            if (check.Mistake(value) is { } mistake) store.Report(path, at, mistake);
        foreach (string path in Files("Animations", ".xml")) LookAtCurves(path);
        foreach ((SceneObject lost, string meant) in _animators.DistinctBy(_content.PlaceOf).SelectMany(CurveCheck.FindMisspelt))
            _content.Report(lost, $"no animation moves \"{lost.Name}\" (did you mean \"{meant}\"?)");
        new MemberCheck(_content).Run();
        foreach (var same in Files("Prefabs", ".xml").GroupBy(ResourceStore.NameOf, StringComparer.OrdinalIgnoreCase))
            if (same.Count() > 1) store.Report(same.Last() + ".xml", 1, $"there is another prefab \"{same.Key}\": {same.First()}.xml");
    }

    void LookAtSheet(string path)
    {
        var sheet = new SpriteSheet(_world.Resources.FileOf(path, ".svg"));
        foreach ((XElement element, string id) in sheet.FindBrokenLinks()) Report(element, $"nothing here has the id \"{id}\"");
        foreach ((XElement element, string id) in sheet.FindRings()) Report(element, $"\"{id}\" would be a part of itself");
        foreach ((XElement element, string part) in sheet.FindLostParts()) Report(element, $"the photographed model has no \"{part}\"");

        void Report(XElement at, string mistake) => _world.Resources.Report(path + ".svg", ((IXmlLineInfo)at).LineNumber, mistake);
    }

    void AskCrossFileChecks()
    {
        foreach (Type type in _world.Settings.Game.SelectMany(static game => game.GetTypes()))
            if (!type.IsAbstract && type.IsSubclassOf(typeof(CrossFileCheck)))
                Finishes(() => ((CrossFileCheck)Activator.CreateInstance(type)!).Check(_content), type.Name);
    }

    // A check that stumbles over broken content must not hide what has been found. When nothing else is wrong, the fault is its own.
    bool Finishes(Action check, string name)
    {
        try
        {
            check();
            return true;
        }
        catch (Exception error)
        {
            if (_mistakes.Count == 0) Log.Exception(error);
            else _mistakes.Add($"{name} couldn't go on with these mistakes, and may find more once they are mended");
            return false;
        }
    }

    void LookAtScene(string name)
    {
        IReadOnlyList<SceneObject> roots = _world.Resources.BuildScene(name, withScenery: true) ?? [];
        _content.AddScene(name, roots);
        foreach (SceneObject root in roots) root.CollectBelow(_animators, inactiveToo: true);
        LookAtPaints($"Scenes/{name}", roots);
    }

    /// <summary>Sees each value that a file has written, once it is in its place.</summary>
    void Look(string path, XObject at, object owner, Member member, object? value)
    {
        _content.Add(owner, ResourceStore.PlaceOf(path, at));
        if (value is null) return;
        _content.AddNamed(value);
        if (value is Paint or Coats && at is XAttribute written) _paints.Add((path, written));
        int others = _checked.Count;
        foreach (ValueCheckAttribute check in member.Info.GetCustomAttributes<ValueCheckAttribute>())
            _checked.Add((path, at, check, value));
        // The value's own check knows better than the rules for its name.
        if (_checked.Count > others) return;
        if (value is < 0f or > 1f && IsChance(member.Name)) _world.Resources.Report(path, at, "a chance goes from 0, never, to 1, always");
        if (IsBelowZero(value) && Array.Exists(_neverBelowZero, end => member.Name.EndsWith(end, StringComparison.OrdinalIgnoreCase))
            && !IsOwnValue(owner, member, value))
            _world.Resources.Report(path, at, $"{member.ContentName} can't be below 0");
        foreach (string text in value as IEnumerable<string> ?? (value is string one ? [one] : []))
            if (text.Length > 0 && MistakeIn(member.Name, text) is { } mistake) _world.Resources.Report(path, at, mistake);
    }

    void LookAt(string path, object? loaded)
    {
        if (loaded is SceneObject prefab)
        {
            prefab.CollectBelow(_animators, inactiveToo: true);
            LookAtPaints(path, [prefab]);
        }
        else if (loaded is StateMachine) LookAtStates(path);
    }

    /// <summary>
    /// Finds half a comment, or a value in the wrong place. Objects, components and records have attributes and elements; only a field,
    /// whose name begins with a small letter, may hold a text.
    /// </summary>
    void LookForStrayText(string path)
    {
        foreach (XText text in _world.Resources.Read(path)?.DescendantNodes().OfType<XText>() ?? [])
        {
            string stray = text.Value.TrimStart();
            bool isField = text.Parent is { HasElements: false } alone && char.IsLower(alone.Name.LocalName[0]);
            if (stray == "" || isField) continue;
            int line = ((IXmlLineInfo)text).LineNumber + text.Value[..^stray.Length].Count(static letter => letter == '\n');
            _world.Resources.Report(path + ".xml", line, $"nobody reads the text \"{stray.Split('\n')[0].TrimEnd()}\" here");
        }
    }

    // A shape doesn't know who named its paint: this file if it has the name, else a prefab that it uses.
    void LookAtPaints(string path, IEnumerable<SceneObject> roots)
    {
        var shapes = roots.SelectMany(static root => root.GetComponentsBelow<Shape>(inactiveToo: true));
        foreach (string paint in shapes.Select(MissingPaint).OfType<string>().Distinct())
        {
            var naming = _paints.Where(one => one.Written.Value.Split(' ', ',').Contains(paint)).OrderBy(one => one.Path != path);
            foreach ((string file, XAttribute at) in naming.Take(1))
                _world.Resources.Report(file, at, $"its model has no paint \"{paint}\"");
        }
    }

    static string? MissingPaint(Shape shape) =>
        shape.Color.Name is { } name && shape.Object.GetComponentAbove<Model>() is { } model ? model.MissingPaint(name) : shape.Color.Name;

    void LookAtCurves(string path)
    {
        if (_world.Resources.Find(typeof(object), path) is not StateMachine machine) return;
        Animator[] players = [.. _animators.Where(animator => animator.States == machine)];
        if (players.Length == 0) return;
        foreach ((Curve curve, string mistake) in CurveCheck.Run(machine, players))
            _world.Resources.Report(path + ".xml", LineOf(_world.Resources.Read(path)!, curve.ToString()), $"\"{curve}\": {mistake}");
    }

    static int LineOf(XElement root, string text)
    {
        XElement? holder = root.Descendants().LastOrDefault(element => element.Value.Contains(text));
        if (holder is null) return 1;
        string before = holder.Value[..holder.Value.IndexOf(text, StringComparison.Ordinal)];
        return ((IXmlLineInfo)holder).LineNumber + before.Count(static letter => letter == '\n');
    }

    // Reads the file again, as loaded states no longer know their lines.
    void LookAtStates(string path)
    {
        ResourceStore store = _world.Resources;
        XElement machine = store.Read(path)!;
        HashSet<string> names = [];
        foreach (XElement state in machine.Descendants(nameof(State)))
            if ((string?)state.Attribute("name") is not { Length: > 0 } name) store.Report(path, state, "a state needs a name");
            else if (!names.Add(name)) store.Report(path, state, $"there is a state \"{name}\" before this one, which plays in its place");
        foreach (XAttribute named in machine.DescendantsAndSelf().Attributes())
            if (named.Name.LocalName is "next" or "default" && !names.Contains(named.Value))
                store.Report(path, named, $"there is no state \"{named.Value}\"{Nearest.Hint(named.Value, names)}");
        if (machine.Attribute("call") is not null) return;
        foreach (XElement silent in machine.Descendants(nameof(AnimationEvent)).Where(static one => one.Attribute("call") is null))
            store.Report(path, silent, "this event calls no operation: name one here, or one for all in the outermost element");
    }

    static bool IsChance(string name) =>
        name.EndsWith("Probability", StringComparison.OrdinalIgnoreCase) || name.EndsWith("Chance", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the class has that value when content says nothing, such as -1 for none.</summary>
    static bool IsOwnValue(object owner, Member member, object value) =>
        value.Equals(member.Get(Activator.CreateInstance(owner.GetType())!));

    static bool IsBelowZero(object value) => value is < 0 or < 0f || value is IEnumerable<int> all && all.Any(static one => one < 0);

    string? MistakeIn(string name, string text)
    {
        // An animation event says first what is to be done with it: "addObject:Prefabs/…".
        string path = text[(text.LastIndexOf(':') + 1)..];
        if (_world.Resources.LooksLikePath(path))
        {
            // Of sounds that differ only in their number, an event names what they share: "Audio/SFX/step_".
            bool isThere = _world.Resources.HasAnything(path) || path.EndsWith('_') && _world.Resources.HasAnything(path + "1");
            return isThere ? null : $"\"{path}\" leads nowhere{_world.Resources.PathHint(path)}";
        }
        if (name.EndsWith("Key", StringComparison.OrdinalIgnoreCase) || name.EndsWith("Keys", StringComparison.Ordinal))
            return Texts.Has(text) ? null : $"no sheet has the text \"{text}\"{SheetHint(text)}";
        if (name.EndsWith("Sprite", StringComparison.Ordinal) || name.EndsWith("SpriteName", StringComparison.OrdinalIgnoreCase))
            return _sprites.Contains(text) || Sprite.Find(text) is not null ? null
                : $"no collection has the sprite \"{text}\"{Nearest.Hint(text, _sprites)}";
        return null;
    }

    /// <summary>Tells where a missing text may belong: in the sheet that has other keys with the same first word.</summary>
    string SheetHint(string key)
    {
        string word = key.Split('_')[0];
        string? sheet = _world.Texts.Sheets.FirstOrDefault(name =>
            _world.Texts.Table($"Texts/{name}")!.Keys.Any(row => row.Key.StartsWith(word, StringComparison.Ordinal)));
        return sheet is null ? "" : $"; others that begin with \"{word}\" are in Texts/{sheet}{TextSheet.Ending}";
    }

    IEnumerable<string> Files(string folder, string ending) => _world.Resources.Files(folder, ending);
}
