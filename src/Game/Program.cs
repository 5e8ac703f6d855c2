using Figwick.Engine;

bool isDeveloper = args.Contains("--developer");
using var world = new World(new() { Game = [typeof(GameManager).Assembly], EchoesLog = isDeveloper, AllowsCheats = isDeveloper });
Scenes.Load("Init");
GameWindow.Run(world);
