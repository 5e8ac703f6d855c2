using Figwick.Benchmark;
using Figwick.Tests;

VirtualDisplay.StartIfNeeded();
Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
new SpriteRace().Run();
new BusyObjects().Run();
new PrefabCopies().Run();
new CityFrames().Run();
new GameFrames().Run();
