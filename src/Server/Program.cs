using System.Net.NetworkInformation;
using System.Net.Sockets;
using Figwick.Protocol;
using Figwick.Server;

WebApplication server = GameServer.Make(args);
server.Start();
var own = new Uri(server.Urls.First().Replace("*", "localhost"));
Console.WriteLine("The server runs. Both players start the game once with its address, which the game remembers:");
string port = own.IsDefaultPort || own.Port == Paths.Port ? "" : $":{own.Port}";
foreach (string address in own.Scheme == Uri.UriSchemeHttps ? ["https://NAME_IN_YOUR_CERTIFICATE"] : OwnAddresses())
    Console.WriteLine($"  dotnet run -c Release --project src/Game -- --server {address}{port}");
Console.WriteLine("Control+C ends it.");
server.WaitForShutdown();

static IEnumerable<string> OwnAddresses() =>
    from network in NetworkInterface.GetAllNetworkInterfaces()
    where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
    from own in network.GetIPProperties().UnicastAddresses
    where own.Address.AddressFamily == AddressFamily.InterNetwork
    select own.Address.ToString();
