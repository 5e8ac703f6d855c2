using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Figwick.Protocol;
using Figwick.Server;

WebApplication server = GameServer.Make(args);
server.Start();
int port = server.Urls.Select(url => new Uri(url.Replace("*", "localhost").Replace("+", "localhost")).Port).First();
Console.WriteLine("The server runs. Both players start the game once with its address, which the game remembers:");
foreach (IPAddress address in OwnAddresses())
    Console.WriteLine($"  dotnet run -c Release --project src/Game -- --server {address}{(port == Paths.Port ? "" : $":{port}")}");
Console.WriteLine("Control+C ends it.");
server.WaitForShutdown();

static IEnumerable<IPAddress> OwnAddresses() =>
    from network in NetworkInterface.GetAllNetworkInterfaces()
    where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
    from own in network.GetIPProperties().UnicastAddresses
    where own.Address.AddressFamily == AddressFamily.InterNetwork
    select own.Address;
