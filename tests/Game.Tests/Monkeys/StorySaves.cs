using Figwick.City;
using Figwick.Game.Tests.Story;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// Saves from all along the story, on both paths. Its player makes them when the first one is asked for, which takes minutes.
/// <c>-e MONKEY_SAVES=FOLDER</c> keeps them there for the next time.
/// </summary>
static class StorySaves
{
    /// <summary>So many steps of a path lie between two seeds that any few of them are spread over all of it.</summary>
    const double GoldenRatio = 0.618034;

    static readonly string? _folder = Environment.GetEnvironmentVariable("MONKEY_SAVES");
    static readonly Lazy<byte[][]>[] _paths =
        [new(static () => OfPath(CityName.Duskeron)), new(static () => OfPath(CityName.Solandria))];

    public static byte[] For(int seed)
    {
        byte[][] path = _paths[seed % _paths.Length].Value;
        return path[(int)(seed / _paths.Length * GoldenRatio % 1 * path.Length)];
    }

    static byte[][] OfPath(CityName firstAbroad)
    {
        string? folder = _folder is null ? null : Path.Combine(_folder, $"{firstAbroad}");
        if (Directory.Exists(folder)) return [.. Directory.GetFiles(folder).Order().Select(File.ReadAllBytes)];
        List<byte[]> saves = [];
        bool putsTheStoryOff = firstAbroad == CityName.Solandria;
        using (var player = new StoryPlayer(_ => { })
        {
            FirstAbroad = firstAbroad, PutsTheStoryOff = putsTheStoryOff, LeavesSideMissions = !putsTheStoryOff, QuitsAtEachStep = true, Closed = saves.Add,
        })
            player.PlayAll();
        if (folder is not null)
        {
            Directory.CreateDirectory(folder);
            foreach ((int i, byte[] save) in saves.Index()) File.WriteAllBytes(Path.Combine(folder, $"{i:0000}.sav"), save);
        }
        return [.. saves];
    }
}
