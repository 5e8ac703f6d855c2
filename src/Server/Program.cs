/*
 * Starts the server from the command line, prints the addresses under which players reach it, and
 * waits until it is shut down. The arguments are checked before the server is made, and the
 * certificate once its configuration is there. The exit code is 0 after help or a normal end, and
 * 1 after a refusal.
 */
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Figwick.Protocol;
using Figwick.Server;

if (args.Intersect(["--help", "-h", "-?"]).Any())
{
    Console.WriteLine(Options.Help);
    return 0;
}
if (Options.FindMistake(args) is { } mistake) return Refuse(mistake);
WebApplication server;
try
{
    server = GameServer.Make(args);
    if (Options.LacksCertificate(server.Configuration)) return Refuse("An https address needs a certificate.");
    server.Start();
}
// All exceptions: a start can fail in more ways than can be listed, and nearly always because of the options.
catch (Exception failure)
{
    return Refuse($"The server can't start. {Options.Explain(failure)}");
}
// Read only after the start, when a port chosen by the system is known.
var own = new Uri(server.Urls.First());
// Over https the name has to match the certificate, so IP addresses aren't listed.
List<string> addresses = own.Scheme == Uri.UriSchemeHttps
    ? [$"https://{server.Configuration["ServerName"] ?? "NAME_IN_YOUR_CERTIFICATE"}{PortBehind(443)}"]
    : [.. (own.IsLoopback ? [own.Host] : OwnAddresses()).Select(address => address + PortBehind(Paths.Port))];
Console.WriteLine(addresses.Count == 0
    ? "The server runs, but this computer has no network, so nobody else can reach it."
    : "The server runs. Both players start the game once with its address, which the game remembers:");
foreach (string address in addresses) Console.WriteLine($"  dotnet run -c Release --project src/Game -- --server {address}");
if (addresses.Count > 1) Console.WriteLine("Any of these addresses will do that the other computer reaches.");
Console.WriteLine("Control+C ends it.");
server.WaitForShutdown();
return 0;

// Port 443 is left out for https, and Paths.Port, not 80, for http. An https port of 8443 gives
// ":8443".
string PortBehind(int usual) => own.Port == usual ? "" : $":{own.Port}";

static int Refuse(string why)
{
    Console.Error.WriteLine($"{why} \"--help\" tells what can be chosen.");
    return 1;
}

// May yield nothing, which leads to the message about the missing network.
static IEnumerable<string> OwnAddresses() =>
    from network in NetworkInterface.GetAllNetworkInterfaces()
    where network.OperationalStatus == OperationalStatus.Up && network.NetworkInterfaceType != NetworkInterfaceType.Loopback
    from own in network.GetIPProperties().UnicastAddresses
    where own.Address.AddressFamily == AddressFamily.InterNetwork
    select own.Address.ToString();
