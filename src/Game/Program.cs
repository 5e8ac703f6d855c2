using System.Net;

NativeHeap.SetUp();
// Developers may begin in any scene: --scene Test/ShowRoom
int scene = Array.IndexOf(args, "--scene") + 1;
// And as somebody whom content makes up, who isn't saved: --player Data/Test/AccessoriesA
int player = Array.IndexOf(args, "--player") + 1;
// Where friends meet, remembered from then on: --server 192.168.1.20
int server = Array.IndexOf(args, "--server") + 1;
// Other games open this one with a link: figwick://?unlockfig=grevane
string? link = LaunchLink.FindIn(args);
// The keys and buttons that cheat are for them alone; guests begin in the versus hall as well.
bool isDeveloper = args.Contains("--developer");
var settings = new WorldSettings
{
    Game = [typeof(GameManager).Assembly], EchoesLog = isDeveloper || scene > 0, AllowsCheats = isDeveloper,
};
CrashReports.KeepIn(settings.DataFolder);
try
{
    // A misspelt one would begin as the real player, and save what was meant to be a trial.
    if (Array.Find(args, arg => arg.StartsWith("--") && arg is not ("--scene" or "--player" or "--server" or "--developer")) is { } unknown)
        throw new StartFailure($"There is no option \"{unknown}\". The README names those that there are.");
    using IDisposable? claim = Folders.Claim(settings.DataFolder);
    using var world = new World(settings);
    if (player > 0) Player.standIn = PlayerTestData.Find(player < args.Length ? args[player] : "");
    if (server > 0 && server < args.Length) ServerAddress.Remembered = args[server];
    LaunchLink.ofThisStart = link;
    PV2NetNetworkDiscovery.place = new(IPAddress.Broadcast, PV2NetNetworkDiscovery.Port);
    Scenes.Load(scene > 0 && scene < args.Length ? args[scene] : ConsentGate.SceneName);
    GameWindow.Run(world);
    return 0;
}
catch (StartFailure failure)
{
    if (failure.IsRunningAlready && link is not null && LaunchLink.HandOver(link, settings.DataFolder)) return 0;
    failure.Tell();
    return 1;
}
