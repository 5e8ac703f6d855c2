using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Services;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// A process of its own in which several games are played at random, side by side since starting it is what takes time. It is killed when
/// one of them comes to a moment that was drawn for it: half of the time while that one saves. Each game tells of each save when that
/// begins and when it is finished.
/// </summary>
sealed class MortalMonkey
{
    internal const string Enters = "enters", Begins = "begins", Finishes = "finishes", Dies = "dies";

    /// <summary>In the game's seconds. Whoever is to die in a save gets more of them, since there may be none for a while.</summary>
    const double LongestLife = 60, LongestWait = 200;
    const int MostSaves = 4;
    /// <summary>In real milliseconds.</summary>
    const double LongestSave = 6, LongestFrame = 10;

    readonly string _folder;
    readonly int _seed;
    readonly System.Random _dice;
    readonly double _lifetime = double.PositiveInfinity;
    int _savesLeft = -1;
    bool _isDying;

    MortalMonkey(string folder, int seed, bool isFirstToDie)
    {
        (_folder, _seed, _dice) = (folder, seed, new(seed));
        if (!isFirstToDie) return;
        bool diesSaving = _dice.Next(2) == 0;
        _lifetime = diesSaving ? LongestWait : _dice.NextDouble() * LongestLife;
        if (diesSaving) _savesLeft = _dice.Next(1, MostSaves + 1);
    }

    /// <summary>Tells one store of all that is saved from another.</summary>
    internal static string Fingerprint()
    {
        GameData store = SaveUtility.FileContent;
        string all = string.Join('\n', store.keyValueStringData.Select(one => $"{one.key}={one.value}")
            .Concat(store.keyValueIntData.Select(one => $"{one.key}={one.value}")));
        return Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(all)));
    }

    /// <param name="folders">One for each game.</param>
    internal static void Run(int seed, string[] folders)
    {
        foreach ((int i, string folder) in folders.Index())
            new Thread(new MortalMonkey(folder, seed * folders.Length + i, isFirstToDie: i == seed % folders.Length).Play).Start();
    }

    void Play()
    {
        bool beginsAtTheStart = _dice.Next(3) == 0;
        var monkey = new Monkey(_seed)
        {
            Folder = _folder,
            Starting = Watch,
            FirstScene = () => beginsAtTheStart ? ConsentGate.SceneName : SaveUtility.GetString(CityController.SceneKey) ?? CityController.FirstCity,
        };
        try
        {
            monkey.Play(TimeSpan.FromHours(1));
        }
        catch (GameFailure failure)
        {
            Console.WriteLine(failure.Message);
            Environment.Exit(1);
        }
    }

    void Watch()
    {
        (string scene, string save) = ("", "");
        World.Current.LateStepsDone += () =>
        {
            if (Scenes.ActiveName != scene) Tell(Enters, scene = Scenes.ActiveName);
            if (Time.RealNow > _lifetime) KillWithin(LongestFrame);
        };
        Log.Written += line =>
        {
            if (line.Text == "[SaveUtility::Save] - Locked")
            {
                Tell(Begins, save = Fingerprint());
                if (--_savesLeft == 0) KillWithin(LongestSave);
            }
            else if (line.Text == "[SaveUtility::Save] - Unlocked") Tell(Finishes, save);
        };
    }

    void Tell(string what, string which) => Console.WriteLine($"{_folder}|{what}|{which}");

    /// <summary>All games play on meanwhile, so nobody knows what it will hit.</summary>
    void KillWithin(double milliseconds)
    {
        if (_isDying) return;
        _isDying = true;
        TimeSpan delay = TimeSpan.FromMilliseconds(_dice.NextDouble() * milliseconds);
        long start = Stopwatch.GetTimestamp();
        new Thread(() =>
        {
            Tell(Dies, "");
            while (Stopwatch.GetElapsedTime(start) < delay) Thread.SpinWait(10);
            Process.GetCurrentProcess().Kill();
        }).Start();
    }
}
