namespace Figwick.Core;

public static class ListExtensions
{
    public static T? Pop<T>(this List<T> list)
    {
        if (list.Count == 0) return default;
        T last = list[^1];
        list.RemoveAt(list.Count - 1);
        return last;
    }

    public static T? Shift<T>(this List<T> list)
    {
        if (list.Count == 0)
        {
            Log.Exception(new InvalidOperationException("The list is empty."));
            return default;
        }
        T first = list[0];
        list.RemoveAt(0);
        return first;
    }

    public static int Unshift<T>(this List<T> list, T element)
    {
        list.Insert(0, element);
        return list.Count;
    }

    public static List<T> ShiftAll<T>(this List<T> list)
    {
        List<T> all = [.. list];
        list.Clear();
        return all;
    }

    public static List<T> Concat<T>(this List<T> list, List<T> otherList) => [.. list, .. otherList];

    public static T? GetFirstItem<T>(this List<T> list) => list.Count > 0 ? list[0] : default;

    public static T? GetLastItem<T>(this List<T> list) => list.Count > 0 ? list[^1] : default;

    public static T? GetRandomItem<T>(this List<T> list) => list.Count > 0 ? list[Random.Range(0, list.Count)] : default;

    /// <summary>Each choice is as likely as its share of all weights. The default when none has any; the dice roll even then.</summary>
    /// <param name="dice">The game's own, if not told.</param>
    public static T? PickByWeight<T>(this IReadOnlyList<T> choices, Func<T, int> weightOf, Dice? dice = null)
    {
        int rest = (dice ?? World.Current.Dice).Range(0, choices.Sum(weightOf));
        foreach (T choice in choices)
        {
            rest -= weightOf(choice);
            if (rest < 0) return choice;
        }
        return default;
    }

    /// <summary>
    /// The next one for a step of 1, the one before for -1, round the ends. For an item that isn't listed, the first one or the last.
    /// </summary>
    public static T? Beside<T>(this List<T> list, T item, int step)
    {
        if (list.Count == 0) return default;
        int place = list.IndexOf(item) + step;
        return list[place < 0 ? list.Count - 1 : place % list.Count];
    }

    /// <summary>All of them, from a place on to the last one, and then those before it.</summary>
    public static IEnumerable<T> RoundFrom<T>(this List<T> list, int start) => list.Skip(start).Concat(list.Take(start));

    /// <summary>Leaves the game's own dice alone, so that it never shifts what two players draw together.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (int last = list.Count - 1; last > 0; last--)
        {
            int drawn = System.Random.Shared.Next(last + 1);
            (list[drawn], list[last]) = (list[last], list[drawn]);
        }
    }
}
