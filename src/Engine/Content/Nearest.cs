namespace Figwick.Engine;

/// <summary>Finds what a mistyped name was meant to be.</summary>
public static class Nearest
{
    /// <summary>" (did you mean "x"?)", or nothing when no name comes close.</summary>
    public static string Hint(string typed, IEnumerable<string> names)
    {
        string? best = null;
        int least = Math.Max(2, typed.Length / 3) + 1;
        foreach (string name in names)
        {
            if (Math.Abs(name.Length - typed.Length) >= least) continue;
            int distance = Distance(typed.ToLowerInvariant(), name.ToLowerInvariant());
            if (distance < least) (best, least) = (name, distance);
        }
        return best is null ? "" : $" (did you mean \"{best}\"?)";
    }

    /// <summary>Whether one is the other with a slip of the keyboard: a letter too many, too few or wrong, or two exchanged.</summary>
    internal static bool IsSlip(string a, string b) => Distance(a, b) == 1 || Distance(a, b) == 2 && a.Order().SequenceEqual(b.Order());

    /// <summary>How many letters must be put in, taken out or exchanged.</summary>
    static int Distance(string a, string b)
    {
        int[] row = [.. Enumerable.Range(0, b.Length + 1)];
        for (int i = 1; i <= a.Length; i++)
        {
            int diagonal = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int exchanged = diagonal + (a[i - 1] == b[j - 1] ? 0 : 1);
                diagonal = row[j];
                row[j] = Math.Min(exchanged, Math.Min(row[j], row[j - 1]) + 1);
            }
        }
        return row[^1];
    }
}
