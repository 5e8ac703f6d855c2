/*
 * Prints two tables: how in tune and how sharp the instruments are, and then length, loudness and
 * further figures of all sounds. The figures come from InstrumentFigures and SoundFigures; the
 * second table needs a running game for its settings.
 */
using Figwick.Core;

namespace Figwick.Benchmark;

/// <summary>Every sound in figures, for those who write them; what is wrong with one fails the tests too.</summary>
static class SoundList
{
    public static void Print()
    {
        Console.WriteLine($"{"four octaves of an instrument",-64}{"cents",9}{">8 kHz",9}");
        foreach (InstrumentFigures instrument in InstrumentFigures.OfAll())
            Console.WriteLine($"{instrument.Wave,-64}{instrument.Cents,9:0.0}{instrument.Sharpness,9:0.00%}");
        Console.WriteLine($"{"",-64}{"seconds",9}{"LUFS",9}{"peak",9}{"seam",9}{">8 kHz",9}{"tune",9}{"faintest",9}");
        using var game = new GameDriver(typeof(GameManager).Assembly);
        IReadOnlyList<SoundFigures> sounds = SoundFigures.OfAll(game.World.Settings);
        // The balances are measured in parallel, but AsOrdered keeps the rows in the list's order.
        // A sound without a balance leaves its two columns empty.
        foreach ((SoundFigures sound, TuneBalance? tune) in sounds.AsParallel().AsOrdered().Select(static sound => (sound, sound.MeasureBalance())))
            Console.WriteLine(
                $"{sound.Path,-64}{sound.Seconds,9:0.0}{sound.Loudness,9:0.0}{sound.Peak,9:0.00}{sound.Seam,9:0.00}{sound.Sharpness,9:0.00%}"
                + $"{tune?.OverAll,9:+0.0;-0.0}{-tune?.OverFaintest,9:+0.0;-0.0}  {sound.Mistake ?? tune?.Mistake}");
    }
}
