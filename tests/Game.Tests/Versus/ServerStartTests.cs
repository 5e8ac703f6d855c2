/*
 * Checks what people read when a server fails to start and when a game meets a certificate it
 * doesn't trust. The first test runs the server program as a process of its own, once for each set
 * of wrong options, and reads its error output. The second hosts the server in the test's process
 * with a self-signed certificate and goes online from the game's hub. Both keep the server's data
 * in a temporary folder, which Dispose deletes.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Figwick.Game.Tests.Save;
using Figwick.Server;
using Figwick.Versus;
using Microsoft.AspNetCore.Builder;
using Microsoft.Extensions.Hosting;
using static Figwick.Game.Tests.Hubs;

namespace Figwick.Game.Tests.Versus;

/// <summary>What people read when a server can't start, or can't be trusted.</summary>
public sealed class ServerStartTests : PlayerTest
{
    const string Certificate = "--Kestrel:Certificates:Default";

    readonly string _folder = Directory.CreateTempSubdirectory("figwick").FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Whoever_starts_a_server_wrongly_reads_one_line()
    {
        // Port 0 lets the system pick a free one. The listener holds it throughout, so the first
        // case finds it taken.
        using var owner = new TcpListener(IPAddress.Loopback, 0);
        owner.Start();
        // "Pth" and "Datta" are misspelt on purpose. The options follow the valid --Data pair, so
        // "--ServerName" stands last, with nothing after it to be taken for its value.
        foreach ((string[] options, string says) in new (string[], string)[]
        {
            (["--urls", $"http://{owner.LocalEndpoint}"], "The server can't start. Its port is taken"),
            (["--urls", "http://*:6000x"], "An address to listen on looks like"),
            (["--urls", "http://127.0.0.1:99999"], "The server can't start. An address to listen on looks like"),
            (["--Kestrel:Endpoints:All:Url=https://127.0.0.1:0", $"{Certificate}:Pth=own.pem"], "An https address needs a certificate"),
            (["--Kestrel:Endpoints:All:Url=https://127.0.0.1:0", $"{Certificate}:Path=gone.pem"], "The server can't start. Could not find file"),
            (["--Datta", _folder], "There is no option \"--Datta\""),
            (["--ServerName"], "The option \"--ServerName\" needs a value"),
        })
        {
            string program = Path.Combine(AppContext.BaseDirectory, "Figwick.Server.dll");
            var start = new ProcessStartInfo("dotnet", [program, "--Data", _folder, .. options]) { RedirectStandardError = true };
            using Process server = Process.Start(start)!;
            // Read to the end before waiting: a process whose error pipe is full would block and
            // never exit.
            string told = server.StandardError.ReadToEnd();
            server.WaitForExit();
            Assert.StartsWith(says, told);
            // A single line break rules out a stack trace after the message.
            Assert.Equal((1, 1), (server.ExitCode, told.Count(static letter => letter == '\n')));
        }
    }

    [Fact]
    public void Players_read_that_a_servers_certificate_isnt_trusted()
    {
        using RSA key = RSA.Create(2048);
        // Signed with its own key, so no known authority vouches for it. It is valid from
        // yesterday to tomorrow, which keeps its dates from being the reason for refusal.
        var request = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using X509Certificate2 own = request.CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        (string path, string keyPath) = (Path.Combine(_folder, "own.pem"), Path.Combine(_folder, "key.pem"));
        File.WriteAllText(path, own.ExportCertificatePem());
        // The certificate's PEM holds no private key, so the server gets that from a second file
        // through KeyPath.
        File.WriteAllText(keyPath, key.ExportPkcs8PrivateKeyPem());
        using WebApplication server = GameServer.Make([
            "--Kestrel:Endpoints:All:Url=https://127.0.0.1:0", $"{Certificate}:Path={path}", $"{Certificate}:KeyPath={keyPath}", "--Data", _folder]);
        server.Start();

        // Read only after Start, because port 0 becomes a real port when the server begins to
        // listen.
        ServerAddress.Remembered = server.Urls.First();
        Player.SetTrigger("EnteredMorvask");
        Player.pvpData.PlayerName = "TurboTofuPanda";
        // The refused connection logs an error, which the test wants to find below instead of
        // failing on it.
        Game.FailsOnErrors = false;
        Game.EnterHub();
        Game.Tap("Online");
        Assert.StartsWith("The server's certificate isn't trusted", Hub.matchmakingScreen.statusText.Text);
        Assert.Contains(Log.Lines, static line => line.Level == LogLevel.Error && line.Text.Contains("certificate isn't trusted"));
        server.Lifetime.StopApplication();
        // Waits until the server has stopped, so that Dispose doesn't delete its data folder while
        // it still runs.
        server.WaitForShutdown();
    }
}
