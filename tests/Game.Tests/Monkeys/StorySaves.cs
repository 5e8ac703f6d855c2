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
    static readonly Lazy<(int Mission, byte[] Save)[]>[] _paths =
        [new(static () => MakePath(CityName.Duskeron)), new(static () => MakePath(CityName.Solandria))];

    public static byte[] For(int seed)
    {
        (int Mission, byte[] Save)[] path = _paths[seed % _paths.Length].Value;
        return path[(int)(seed / _paths.Length * GoldenRatio % 1 * path.Length)].Save;
    }

    /// <summary>All saves of a path, each with the story mission that was open, or -1.</summary>
    public static (int Mission, byte[] Save)[] OfPath(CityName firstAbroad) => _paths[firstAbroad == CityName.Duskeron ? 0 : 1].Value;

    static (int Mission, byte[] Save)[] MakePath(CityName firstAbroad)
    {
        string? folder = _folder is null ? null : Path.Combine(_folder, $"{firstAbroad}");
        if (Directory.Exists(folder)) return [.. Directory.GetFiles(folder).Order().Select(file => (MissionOf(file), File.ReadAllBytes(file)))];
        List<(int Mission, byte[] Save)> saves = [];
        bool putsTheStoryOff = firstAbroad == CityName.Solandria;
        using (var player = new StoryPlayer(_ => { })
        {
            FirstAbroad = firstAbroad, PutsTheStoryOff = putsTheStoryOff, LeavesSideMissions = !putsTheStoryOff, QuitsAtEachStep = true,
            Closed = (mission, save) => saves.Add((mission, save)),
        })
            player.PlayAll();
        if (folder is not null)
        {
            Directory.CreateDirectory(folder);
            foreach ((int i, (int mission, byte[] save)) in saves.Index()) File.WriteAllBytes(Path.Combine(folder, $"{i:0000}_{mission}.sav"), save);
        }
        return [.. saves];

        static int MissionOf(string file) => int.Parse(Path.GetFileNameWithoutExtension(file).Split('_')[1]);
    }
}
