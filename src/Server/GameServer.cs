using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>Where players meet: rooms, who is there, and private messages. It knows nothing of battles.</summary>
public static class GameServer
{
    /// <summary>A line is lost when nothing has come over it for so long. The other end says something more often.</summary>
    static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(2), TimeOut = TimeSpan.FromSeconds(8);

    /// <param name="replace">Puts other services in the place of the usual ones: a test brings its own time.</param>
    public static WebApplication Make(string[] args, Action<IServiceCollection>? replace = null)
    {
        WebApplicationBuilder builder = WebApplication.CreateBuilder([.. args, "--hostBuilder:reloadConfigOnChange=false"]);
        builder.Logging.SetMinimumLevel(LogLevel.Warning);
        builder.Services.AddSingleton(TimeProvider.System).AddSingleton<ServerClock>().AddSingleton<Lobby>().AddSingleton<Presence>();
        builder.Services.AddSignalR(options => (options.KeepAliveInterval, options.ClientTimeoutInterval) = (KeepAlive, TimeOut)).AddMessagePackProtocol();
        replace?.Invoke(builder.Services);
        WebApplication server = builder.Build();
        server.MapGet("/", () => nameof(Figwick));
        server.MapHub<RoomHub>(Paths.Rooms);
        server.MapHub<FriendsHub>(Paths.Friends);
        return server;
    }
}
