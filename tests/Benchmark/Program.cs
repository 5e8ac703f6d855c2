using System.Diagnostics;
using Figwick.Benchmark;
using Figwick.City;
using Figwick.Tests;

// Names on the command line choose among places and parts, and a scene's name another city:
// dotnet run -c Release --project tests/Benchmark -- street shop City_Duskeron
// Hundreds of lines, so only for those who ask.
const string ListOfSounds = "sounds";
const string Hour = "hour";
NativeHeap.SetUp();
TimeSpan launch = DateTime.Now - Process.GetCurrentProcess().StartTime;
string city = args.FirstOrDefault(CityController.CityScenes.Contains, CityController.FirstCity);
string[] chosen = [.. args.Except([city])];
bool IsChosen(string name) => chosen.Length == 0 || chosen.Contains(name);
Place[] places = Places.All(city);
(string Name, Action Run)[] parts =
[
    (Hour, chosen is [Hour] ? () => BusyHour.Run(city) : RunHourApart),
    ("sprites", () => new SpriteRace().Run()),
    ("objects", () => new BusyObjects().Run()),
    ("prefabs", () => new PrefabCopies().Run()),
    ("server", () => new ServerLoad().Run()),
    (ListOfSounds, SoundList.Print),
];
VirtualDisplay.StartIfNeeded();
Console.WriteLine($"{"",-64}{"measured",12}{"aim",12}");
if (Array.Exists(places, place => IsChosen(place.Name))) GameFrames.Run(launch, places, place => IsChosen(place.Name));
foreach ((string name, Action run) in parts)
    if (chosen.Contains(name) || (chosen.Length == 0 && name != ListOfSounds)) run();

// In a process of its own, as a player's game: here its memory would include what the games before it have left.
void RunHourApart()
{
    using Process hour = Process.Start("dotnet", [typeof(BusyHour).Assembly.Location, Hour, city]);
    hour.WaitForExit();
    if (hour.ExitCode != 0) Environment.Exit(hour.ExitCode);
}
