using Figwick.Core;

namespace Figwick.Game.Tests;

public sealed class ContentTests
{
    [Fact]
    public void Content_is_sound()
    {
        // The engine's own driver doesn't start the game, which would fail at the first mistakes that it loads.
        using var game = new Engine.GameDriver(typeof(GameManager).Assembly);
        IReadOnlyList<string> mistakes = ContentCheck.Run(game.World.Settings);
        Assert.True(mistakes.Count == 0, $"{mistakes.Count} mistakes\n{string.Join('\n', mistakes)}");
    }

    [Fact]
    public void Every_sound_is_heard_whole_and_no_tune_repeats_too_soon_or_drowns()
    {
        using var game = new GameDriver();
        var mistakes =
            from sound in SoundFigures.OfAll(game.World.Settings).AsParallel()
            let mistake = sound.Mistake ?? sound.MeasureBalance()?.Mistake
            where mistake is not null
            select $"{sound.Path} {mistake}";
        Assert.Equal("", string.Join('\n', mistakes));
    }
}
