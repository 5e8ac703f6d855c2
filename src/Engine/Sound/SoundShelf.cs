using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// Finds sounds in content/Audio. A folder holds sheets with many sounds each, so "Audio/SFX/coin" is the sound "coin" in one
/// of the sheets of Audio/SFX.
/// </summary>
sealed class SoundShelf(World world)
{
    readonly Dictionary<string, Dictionary<string, SoundRecipe>> _folders = [];

    internal AudioClip? Find(string path) =>
        Folder(ResourceStore.FolderOf(path)).GetValueOrDefault(ResourceStore.NameOf(path)) is { } recipe ? new AudioClip(recipe) : null;

    internal Dictionary<string, SoundRecipe> Folder(string folder)
    {
        if (_folders.TryGetValue(folder, out var recipes)) return recipes;
        _folders[folder] = recipes = [];
        string full = Path.Combine(world.Settings.ContentFolder, folder);
        if (!folder.StartsWith("Audio", StringComparison.Ordinal) || !Directory.Exists(full)) return recipes;
        foreach (string file in Directory.GetFiles(full, "*.xml").Order(StringComparer.Ordinal))
            ReadSheet($"{folder}/{Path.GetFileNameWithoutExtension(file)}", recipes);
        return recipes;
    }

    void ReadSheet(string path, Dictionary<string, SoundRecipe> recipes)
    {
        ResourceStore store = world.Resources;
        foreach (XElement element in store.Read(path)?.Elements() ?? [])
        {
            string? name = (string?)element.Attribute("name");
            try
            {
                if (name is null) store.Report(path, element, "a sound without a name");
                else if (!recipes.TryAdd(name, SoundRecipe.Read(element))) store.Report(path, element, $"there are two sounds \"{name}\"");
            }
            catch (FormatException error)
            {
                store.Report(path, element, $"\"{name}\": {error.Message}");
            }
        }
    }
}
