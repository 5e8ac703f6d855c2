using System.Collections.Concurrent;

namespace Figwick.Game.Tests.Labels;

/// <summary>
/// Looks at the labels on the screen while somebody plays, and tells which of them couldn't hold their text in another language, or
/// another text of the same kind. <c>FIGWICK_LABELS=$PWD/labels.tsv dotnet test -c Release --filter "Ui|Economy"</c> writes down what
/// it finds in all screens that those tests visit.
/// </summary>
sealed class LabelWatch(Action<LabelFault> report)
{
    const int FramesBetweenLooks = 10;

    static readonly string? _file = Environment.GetEnvironmentVariable("FIGWICK_LABELS");
    /// <summary>What has been checked already, in all games of the process: labels by their paths, with their texts.</summary>
    static readonly ConcurrentDictionary<(string, string), bool> _known = [];
    static readonly Lock _writing = new();

    Dictionary<Label, (Matrix4x4, string)> _before = [];
    int _frames;

    /// <summary>Does nothing unless somebody wants to know.</summary>
    public static void Follow(World world)
    {
        if (_file is null) return;
        var watch = new LabelWatch(fault =>
        {
            lock (_writing) File.AppendAllText(_file, fault + "\n");
        });
        world.LateStepsDone += () =>
        {
            if (++watch._frames % FramesBetweenLooks == 0 && Texts.Language == Language.EN) watch.Look();
        };
    }

    /// <summary>Checks the labels that have stood still since the last look. What flies in may cross anything.</summary>
    public void Look()
    {
        List<ShownLabel> shown = ShownLabel.FindAll();
        List<ShownLabel> resting = shown.FindAll(one => _before.TryGetValue(one.Label, out var before) && before == one.State);
        _before = shown.ToDictionary(one => one.Label, one => one.State);
        List<ShownLabel> fresh = resting.FindAll(one => one.Text.Any(char.IsLetter) && _known.TryAdd((one.Path, one.Text), true));
        if (fresh.Count == 0) return;
        var screen = new Surroundings(resting);
        foreach (ShownLabel label in fresh) Check(label, screen);
    }

    void Check(ShownLabel label, Surroundings screen)
    {
        var test = new FitTest(label, screen);
        foreach (Language language in Enum.GetValues<Language>())
        {
            if (Wording.All.Translate(label.Text, language) is { } own) Judge(own, isOwn: true);
            if (Wording.All.KindOf(label.Text) is not { } kind || !_known.TryAdd((label.Path, $"{kind} {language}"), true)) continue;
            foreach (string other in Wording.All.LongestOf(kind, language)) Judge(other, isOwn: false);

            void Judge(string text, bool isOwn)
            {
                foreach ((string mistake, string about) in test.FindMistakes(text, isOwn ? language : null))
                    report(new(mistake, language, label.Path, text, about));
            }
        }
    }
}

sealed record LabelFault(string Mistake, Language Language, string Label, string Text, string About)
{
    public override string ToString() => string.Join('\t', Mistake, Language, Label, Text.Replace("\n", "\\n"), About);
}
