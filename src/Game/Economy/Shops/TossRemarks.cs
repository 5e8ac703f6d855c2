namespace Figwick.Economy;

/// <summary>What the hero says when a box goes flying. He says no line again before he has said all the others.</summary>
public sealed class TossRemarks
{
    const string SoundId = "figTossSFX";
    const float Chance = 0.5f;
    /// <summary>In the lesson on tossing, every fourth remark is one of the lesson's own.</summary>
    const int LessonLineEvery = 4;

    readonly Dictionary<string, int> _plays = [];
    int _tossCount;

    static bool IsInLesson =>
        CoreGameTutorial.instance?.currentStep is CoreGameTutorial.Step.ShopTutorialPart4 or CoreGameTutorial.Step.ShopTutorialPart5;

    public void MaybeSayOne()
    {
        if (!IsInLesson && Random.Value > Chance) return;
        if (CityCharacter.Lines is not { } lines) return;
        if (IsInLesson) _tossCount++;
        string? line = IsInLesson && _tossCount % LessonLineEvery == 0
            ? LeastSaid(lines.storeTutorialFigTossClipSet.clipNames).FirstOrDefault()
            : LeastSaid(lines.storeFigTossClipSet.clipNames).GetRandomItem();
        if (line is null) return;
        _plays[line] = TimesSaid(line) + 1;
        if (WXAudioManager.instance is { } audio && !audio.IsPlaying(SoundId))
            audio.PlayClipFromResources(line, WXAudioManager.VOICEOVER_GROUP, SoundId);
    }

    List<string> LeastSaid(IReadOnlyList<string> lines) => [.. lines.Where(line => TimesSaid(line) == lines.Min(TimesSaid))];

    int TimesSaid(string line) => _plays.GetValueOrDefault(line);
}
