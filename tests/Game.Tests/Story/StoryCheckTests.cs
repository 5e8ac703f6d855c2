using Figwick.Core;

namespace Figwick.Game.Tests.Story;

/// <summary>
/// The files beside this one are laid over the real content. Each line of them that must be refused says with what words, in a note
/// on the line above; no other line may be.
/// </summary>
public sealed class StoryCheckTests : IDisposable
{
    const string Note = "refused: ";

    readonly ContentOverlay _content = new("Faults");

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Each_fault_of_a_story_is_refused_with_its_file_and_line()
    {
        List<(string Place, string Words)> expected = [.. _content.OwnFiles.SelectMany(RefusalsIn)];

        List<string> mistakes =
            [.. ContentCheck.Run(new() { Game = [typeof(GameManager).Assembly], ContentFolder = _content.Folder, DataFolder = _content.Folder })
            .Where(mistake => mistake.Contains("Faulty"))];

        List<string> missed = [.. expected
            .Where(one => mistakes.RemoveAll(mistake => mistake.StartsWith(one.Place) && mistake.Contains(one.Words)) == 0)
            .Select(one => $"not refused: {one.Place}{one.Words}")];
        Assert.NotEmpty(expected);
        Assert.True(missed.Count + mistakes.Count == 0, string.Join('\n', missed.Concat(mistakes)));
    }

    IEnumerable<(string, string)> RefusalsIn(string file) =>
        from line in File.ReadLines(Path.Combine(_content.Folder, file)).Index()
        where line.Item.Contains(Note)
        from words in line.Item.Split(Note)[1].Replace("-->", "").Split(';', StringSplitOptions.TrimEntries)
        select ($"{file}({line.Index + 2}): ", words);
}
