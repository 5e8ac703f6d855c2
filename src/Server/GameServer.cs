using Figwick.Protocol;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Figwick.Server;

/// <summary>Where players meet: rooms, who is there, and private messages. It knows nothing of battles.</summary>
public static class GameServer
{
    /// <summary>
    /// Both ends send something at least once in each KeepAlive. When nothing has arrived for as long as TimeOut, the line counts as lost.
    /// </summary>
    internal static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(2), TimeOut = TimeSpan.FromSeconds(8);

    /// <param name="replace">Puts other services in the place of the usual ones: a test brings its own time.</param>
    public static WebApplication Make(string[] args, Action<IServiceCollection>? replace = null)
    {
        WebApplicationBuilder builder = WebApplication.CreateBuilder([.. args, "--hostBuilder:reloadConfigOnChange=false"]);
        if (builder.Configuration["urls"] is null && !builder.Configuration.GetSection("Kestrel:Endpoints").Exists())
            builder.WebHost.UseUrls($"http://*:{Paths.Port}");
        // The program that starts the server tells why it can't start, so the framework needn't log it as well.
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddSimpleConsole(static options =>
        {
            options.SingleLine = true;
            options.TimestampFormat = "yyyy-MM-dd HH:mm:ss ";
        });
        builder.Services.AddSingleton(TimeProvider.System).AddSingleton<ServerClock>().AddSingleton<KnownPlayers>()
            .AddSingleton<Lobby>().AddSingleton<Presence>().AddSingleton<LineServices>().AddSingleton<Doorkeeper>().AddSingleton<ExitLog>();
        builder.Services.AddSignalR(options =>
        {
            options.KeepAliveInterval = KeepAlive;
            options.ClientTimeoutInterval = TimeOut;
            options.SupportedProtocols = ["messagepack"];
            options.AddFilter<Doorkeeper>();
        }).AddMessagePackProtocol();
        // SignalR has a protocol of the same name already, and takes the one that was added last.
        builder.Services.AddSingleton<IHubProtocol, CountingProtocol>();
        replace?.Invoke(builder.Services);
        WebApplication server = builder.Build();
        server.MapGet("/", () => nameof(Figwick));
        server.MapHub<RoomHub>(Paths.Rooms, options => options.Transports = HttpTransportType.WebSockets);
        server.MapHub<FriendsHub>(Paths.Friends, options => options.Transports = HttpTransportType.WebSockets);
        // Reads the players' codes before the server listens. A server that can't read them must not start.
        server.Services.GetRequiredService<KnownPlayers>();
        return server;
    }
}
