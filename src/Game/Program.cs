using Figwick.Engine;

// Developers may begin in any scene: --scene Test/ShowRoom
int scene = Array.IndexOf(args, "--scene") + 1;
bool isDeveloper = scene > 0 || args.Contains("--developer");
using var world = new World(new() { Game = [typeof(GameManager).Assembly], EchoesLog = isDeveloper, AllowsCheats = isDeveloper });
Scenes.Load(scene > 0 && scene < args.Length ? args[scene] : "Init");
GameWindow.Run(world);
