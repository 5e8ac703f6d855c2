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
        Console.WriteLine($"{"",-64}{"seconds",9}{"LUFS",9}{"peak",9}{"seam",9}");
        foreach (SoundFigures sound in SoundFigures.OfAll(new() { Game = [typeof(GameManager).Assembly], DataFolder = Path.GetTempPath() }))
            Console.WriteLine(
                $"{sound.Path,-64}{sound.Seconds,9:0.0}{sound.Loudness,9:0.0}{sound.Peak,9:0.00}{sound.Seam,9:0.00}  {sound.Mistake}");
    }
}
