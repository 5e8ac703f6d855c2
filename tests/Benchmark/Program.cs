using System.Diagnostics;
using Figwick.Benchmark;
using Figwick.Tests;

// Names on the command line choose among the parts: dotnet run -c Release --project tests/Benchmark -- shop
TimeSpan launch = DateTime.Now - Process.GetCurrentProcess().StartTime;
(string Name, Action Run)[] parts =
[
    ("city", () => new CityFrames().Run(launch)),
    ("tower", () => new TowerFrames().Run()),
    ("battle", () => new GameFrames().Run()),
    ("shop", () => new ShopFrames().Run()),
    ("sprites", () => new SpriteRace().Run()),
    ("objects", () => new BusyObjects().Run()),
    ("prefabs", () => new PrefabCopies().Run()),
];
VirtualDisplay.StartIfNeeded();
Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
foreach ((string name, Action run) in parts)
    if (args.Length == 0 || args.Contains(name)) run();
