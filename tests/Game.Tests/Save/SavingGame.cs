using System.Diagnostics;
using Figwick.Save;

namespace Figwick.Game.Tests.Save;

/// <summary>
/// A process of its own that saves and saves, and kills itself when it has told a number of times what it is doing, so that each step of
/// a save is once the last.
/// </summary>
static class SavingGame
{
    internal static string TextOf(int count) => new((char)('a' + count % 26), 50_000);

    internal static void Run(string folder, int moment)
    {
        using var game = new World(new WorldSettings { DataFolder = folder });
        Log.Written += _ =>
        {
            if (--moment == 0) Process.GetCurrentProcess().Kill();
        };
        for (int count = SaveUtility.GetInt("count") + 1; ; count++)
        {
            SaveUtility.SetInt("count", count);
            SaveUtility.SetString("text", TextOf(count));
            SaveUtility.Save();
            Console.WriteLine(count);
        }
    }
}
