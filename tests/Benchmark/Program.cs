using System.Diagnostics;
using Figwick.Benchmark;
using Figwick.Tests;

TimeSpan launch = DateTime.Now - Process.GetCurrentProcess().StartTime;
VirtualDisplay.StartIfNeeded();
Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
new CityFrames().Run(launch);
new TowerFrames().Run();
new GameFrames().Run();
new SpriteRace().Run();
new BusyObjects().Run();
new PrefabCopies().Run();
