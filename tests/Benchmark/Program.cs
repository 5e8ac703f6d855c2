using Figwick.Benchmark;

Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
new SpriteRace().Run();
new BusyObjects().Run();
new PrefabCopies().Run();
