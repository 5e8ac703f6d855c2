using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// Finds sounds in content/Audio. A folder holds sheets with many sounds each, so "Audio/SFX/coin" is the sound "coin" in one
/// of the sheets of Audio/SFX.
/// </summary>
sealed class SoundShelf(World world)
{
    // A folder holds hundreds of recipes and a scene plays a few: each is read when its sound is asked for.
    readonly Dictionary<string, Dictionary<string, Lazy<SoundRecipe?>>> _folders = [];

    internal AudioClip? Find(string path) =>
        Folder(ResourceStore.FolderOf(path)).GetValueOrDefault(ResourceStore.NameOf(path))?.Value is { } recipe
            ? new AudioClip(recipe) : null;

    /// <summary>All sounds with their paths, in the order of their sheets. Mistakes are reported on the way.</summary>
    internal IReadOnlyList<(string Path, SoundRecipe Recipe)> ReadAll() =>
    [
        .. from folder in world.Resources.Files("Audio", ".xml").Select(ResourceStore.FolderOf).Distinct()
           from sound in Folder(folder)
           let recipe = sound.Value.Value
           where recipe is not null
           select ($"{folder}/{sound.Key}", recipe),
    ];

    Dictionary<string, Lazy<SoundRecipe?>> Folder(string folder)
    {
        if (_folders.TryGetValue(folder, out var recipes)) return recipes;
        _folders[folder] = recipes = [];
        string full = Path.Combine(world.Settings.ContentFolder, folder);
        if (!folder.StartsWith("Audio", StringComparison.Ordinal) || !Directory.Exists(full)) return recipes;
        foreach (string file in Directory.GetFiles(full, "*.xml").Order(StringComparer.Ordinal))
            OpenSheet($"{folder}/{Path.GetFileNameWithoutExtension(file)}", recipes);
        return recipes;
    }

    void OpenSheet(string path, Dictionary<string, Lazy<SoundRecipe?>> recipes)
    {
        ResourceStore store = world.Resources;
        foreach (XElement element in store.Read(path)?.Elements() ?? [])
        {
            string? name = (string?)element.Attribute("name");
            if (name is null) store.Report(path, element, "a sound without a name");
            else if (!recipes.TryAdd(name, new(() => Read(path, name, element))))
                store.Report(path, element, $"there are two sounds \"{name}\"");
        }
    }

    SoundRecipe? Read(string path, string name, XElement element)
    {
        try
        {
            return SoundRecipe.Read(element);
        }
        catch (FormatException error)
        {
            world.Resources.Report(path, element, $"\"{name}\": {error.Message}");
            return null;
        }
    }
}
