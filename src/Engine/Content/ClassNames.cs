using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Figwick.Engine;

/// <summary>
/// Classes by the plain name that content writes. The game's own come before the engine's, so that a game class may
/// bear a name that the engine has too.
/// </summary>
sealed class ClassNames
{
    readonly Dictionary<string, List<(Module Module, int Token)>> _found = [];

    internal ClassNames(IEnumerable<Assembly> game)
    {
        foreach (Assembly assembly in game.Append(typeof(World).Assembly).Distinct()) Add(assembly);
    }

    internal IEnumerable<string> All => _found.Keys;

    /// <summary>The first class of that name that can stand where a <paramref name="wanted"/> is due.</summary>
    internal Type? Find(string name, Type wanted)
    {
        if (!_found.TryGetValue(name, out var places)) return null;
        return places.Select(static place => place.Module.ResolveType(place.Token)).FirstOrDefault(wanted.IsAssignableFrom);
    }

    // Reads the names alone: to load a thousand classes for the forty that a scene needs would delay the first picture.
    unsafe void Add(Assembly assembly)
    {
        if (!assembly.TryGetRawMetadata(out byte* start, out int length)) return;
        var reader = new MetadataReader(start, length);
        foreach (TypeDefinitionHandle handle in reader.TypeDefinitions)
        {
            string name = reader.GetString(reader.GetTypeDefinition(handle).Name);
            if (name.Contains('<') || name.Contains('`')) continue;
            if (!_found.TryGetValue(name, out var places)) _found[name] = places = [];
            places.Add((assembly.ManifestModule, MetadataTokens.GetToken(handle)));
        }
    }
}
