/*
 * Answers web requests from a table of pages that tests fill by path and may change at any time,
 * with one connection for each request.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Figwick.Game.Tests.Services;

/// <summary>A publisher's web server on this machine. What it wasn't given is answered with 404.</summary>
sealed class LoopbackServer : IDisposable
{
    /// <summary>In place of a status: it takes the request and never answers.</summary>
    public const int Silence = 0;

    /// <summary>
    /// Port 0 lets the system pick a free one, so servers can run side by side.
    /// </summary>
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    /// <summary>
    /// Concurrent, because a test changes pages while answers read them on other threads.
    /// </summary>
    readonly ConcurrentDictionary<string, (int Status, string Body)> _pages = [];

    public LoopbackServer()
    {
        _listener.Start();
        // Answers are not awaited, so a silent one holds up no other request. The loop ends when
        // Dispose makes the accept throw.
        Task.Run(async () =>
        {
            while (true) _ = Answer(await _listener.AcceptTcpClientAsync());
        });
    }

    public string AddressOf(string path) => $"http://{_listener.LocalEndpoint}{path}";

    public void Serve(string path, string body, int status = 200) => _pages[path] = (status, body);

    public void Dispose() => _listener.Dispose();

    async Task Answer(TcpClient client)
    {
        using var reader = new StreamReader(client.GetStream());
        string path = (await reader.ReadLineAsync())!.Split(' ')[1];
        while (await reader.ReadLineAsync() is { Length: > 0 }) { }
        (int status, string body) = _pages.GetValueOrDefault(path, (404, ""));
        // The length counts UTF-8 bytes, not characters.
        string head = $"HTTP/1.1 {status} Status\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n\r\n";
        // Holds the connection until the client gives up.
        if (status == Silence) await reader.ReadToEndAsync();
        else await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(head + body));
    }
}
