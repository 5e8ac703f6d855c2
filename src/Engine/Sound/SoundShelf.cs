using System.Xml;
using System.Xml.Linq;

namespace Figwick.Engine;

/// <summary>
/// All clips of content/Audio. A folder holds sheets with many sounds each, so "Audio/SFX/coin" is the sound "coin" in one of
/// the sheets of Audio/SFX.
/// </summary>
sealed class SoundShelf(string contentFolder)
{
    readonly Dictionary<string, Dictionary<string, AudioClip>> _folders = [];

    internal AudioClip? Find(string path)
    {
        int slash = path.LastIndexOf('/');
        return slash < 0 ? null : Folder(path[..slash]).GetValueOrDefault(path[(slash + 1)..]);
    }

    Dictionary<string, AudioClip> Folder(string folder)
    {
        if (_folders.TryGetValue(folder, out var clips)) return clips;
        _folders[folder] = clips = [];
        string full = Path.Combine(contentFolder, folder);
        if (!Directory.Exists(full)) return clips;
        foreach (string file in Directory.GetFiles(full, "*.xml").Order(StringComparer.Ordinal))
            ReadSheet(file, clips, problem => Log.Error(problem));
        return clips;
    }

    /// <summary>Reports as "file(line): what is wrong".</summary>
    internal static void ReadSheet(string file, Dictionary<string, AudioClip> clips, Action<string> report)
    {
        foreach (XElement element in XDocument.Load(file, LoadOptions.SetLineInfo).Root!.Elements())
        {
            string at = $"{file}({((IXmlLineInfo)element).LineNumber}): ";
            string? name = (string?)element.Attribute("name");
            try
            {
                if (name is null) report(at + "a sound without a name");
                else if (!clips.TryAdd(name, new AudioClip(name, SoundRecipe.Read(element)))) report($"{at}there are two sounds \"{name}\"");
            }
            catch (FormatException error)
            {
                report($"{at}\"{name}\": {error.Message}");
            }
        }
    }
}
