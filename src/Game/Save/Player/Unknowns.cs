namespace Figwick.Save;

/// <summary>
/// The entries of a saved list that this version's tables don't know. They stay out of play, and return to the save as and where
/// they came.
/// </summary>
sealed class Unknowns<T>
{
    readonly List<(int Index, T Entry)> _entries = [];

    internal IEnumerable<T> All => _entries.Select(unknown => unknown.Entry);

    /// <summary>Keeps the unknown ones in place of those that it had, and returns the others.</summary>
    internal List<T> Sift(IEnumerable<T>? saved, Predicate<T> isUnknown)
    {
        _entries.Clear();
        List<T> known = [];
        foreach ((int index, T entry) in (saved ?? []).Index())
            if (isUnknown(entry)) _entries.Add((index, entry));
            else known.Add(entry);
        return known;
    }

    internal List<T> PutAmong(IEnumerable<T> known)
    {
        List<T> all = [.. known];
        foreach ((int index, T entry) in _entries) all.Insert(Math.Min(index, all.Count), entry);
        return all;
    }
}
