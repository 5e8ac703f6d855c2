namespace Figwick.Engine;

/// <summary>
/// Content in a notation of the game's own. It is asked for the resources and texts that no file of the engine's kinds has.
/// Each run of the game has one of each source.
/// </summary>
public abstract class ContentSource
{
    /// <summary>The same path must always give the same object; none when the path isn't this source's.</summary>
    protected internal abstract Resource? Find(string path);

    /// <summary>None when the sheet has no such key.</summary>
    protected internal abstract string? FindText(string sheet, string key, Language language);

    /// <summary>All files of that ending below a folder of the content, in a fixed order.</summary>
    protected static IEnumerable<(string File, string Text)> ReadFiles(string folder, string ending)
    {
        ResourceStore store = World.Current.Resources;
        return store.Files(folder, ending).Select(path => (path + ending, File.ReadAllText(store.FileOf(path, ending))));
    }

    /// <summary>From a table of the content, by its path; none when it lacks the table or the key.</summary>
    protected static string? FindTranslation(string table, string key, Language language) =>
        World.Current.Texts.Table(table)?.Find(key, language);

    /// <summary>Each key of a table of the content, and the line where it stands.</summary>
    protected static Dictionary<string, int> KeysOf(string table) => new(World.Current.Texts.Table(table)?.Keys ?? []);

    protected static T Named<T>(T resource, string name) where T : Resource
    {
        resource.Name = name;
        return resource;
    }
}

/// <summary>Tells the engine of a <see cref="ContentSource"/> of the game.</summary>
[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public sealed class ContentSourceAttribute(Type source) : Attribute
{
    public Type Source { get; } = source;
}
