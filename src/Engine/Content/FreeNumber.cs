using System.Collections;

namespace Figwick.Engine;

/// <summary>Finds a number for an author who has chosen one that is taken.</summary>
public static class FreeNumber
{
    /// <summary>"; 13 is free", or nothing where the taken keys are names.</summary>
    public static string Hint(IEnumerable taken)
    {
        int[] numbers = [.. taken.OfType<int>()];
        return numbers.Length > 0 ? $"; {numbers.Max() + 1} is free" : "";
    }
}
