using Figwick.Server;

GameServer.Make(args).Run();
