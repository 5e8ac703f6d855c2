using System.Diagnostics;
using Figwick.Benchmark;
using Figwick.City;
using Figwick.Tests;

// Names on the command line choose among the parts, and a scene's name another city:
// dotnet run -c Release --project tests/Benchmark -- shop city City_Duskeron
// Hundreds of lines, so only for those who ask.
const string ListOfSounds = "sounds";
TimeSpan launch = DateTime.Now - Process.GetCurrentProcess().StartTime;
string city = args.FirstOrDefault(CityController.CityScenes.Contains, CityController.FirstCity);
string[] chosen = [.. args.Except([city])];
(string Name, Action Run)[] parts =
[
    ("city", () => new CityFrames(city).Run(launch)),
    ("tower", () => new TowerFrames().Run()),
    ("battle", () => new GameFrames(city).Run()),
    ("shop", () => new ShopFrames().Run()),
    ("sprites", () => new SpriteRace().Run()),
    ("objects", () => new BusyObjects().Run()),
    ("prefabs", () => new PrefabCopies().Run()),
    ("server", () => new ServerLoad().Run()),
    (ListOfSounds, SoundList.Print),
];
VirtualDisplay.StartIfNeeded();
Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
foreach ((string name, Action run) in parts)
    if (chosen.Contains(name) || (chosen.Length == 0 && name != ListOfSounds)) run();
