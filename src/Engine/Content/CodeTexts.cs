/*
 * Walks the metadata heap that holds the string literals of method bodies, without loading any
 * type; ContentCheck passes the result to its CheckedContent.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;

namespace Figwick.Engine;

/// <summary>The texts that are written out in the code of an assembly.</summary>
static class CodeTexts
{
    internal static unsafe IReadOnlyList<string> Of(Assembly assembly)
    {
        var texts = new List<string>();
        // Without raw metadata the list stays empty, and the caller gets no error.
        if (!assembly.TryGetRawMetadata(out byte* start, out int length)) return texts;
        var reader = new MetadataReader(start, length);
        // Offset 0 holds the heap's empty first entry, so the walk starts behind it and ends at
        // the nil handle.
        for (UserStringHandle at = reader.GetNextHandle(MetadataTokens.UserStringHandle(0)); !at.IsNil; at = reader.GetNextHandle(at))
            texts.Add(reader.GetUserString(at));
        return texts;
    }
}
