using System.Net.Security;

namespace Figwick.Engine;

/// <summary>
/// The download of a text, for a routine to wait for. It is done in the next frame at the earliest, however soon it fails, so
/// whoever asks while a scene is made can count on the rest of the scene being there.
/// </summary>
public sealed class WebRequest
{
    public const int MostBytes = 1 << 20;

    static readonly HttpClient _client = new(new SocketsHttpHandler
    {
        SslOptions = { RemoteCertificateValidationCallback = static (_, _, _, errors) => Trust(errors) },
    })
    { Timeout = TimeSpan.FromSeconds(5), MaxResponseContentBufferSize = MostBytes };

    readonly int _askedIn = Time.Frame;
    readonly Task<Answer> _download;

    internal WebRequest(string address, bool hasNetwork)
    {
        if (!Web.TryParse(address, out Uri? uri)) _download = Task.FromResult(Failure($"\"{address}\" is no web address"));
        else if (!hasNetwork) _download = Task.FromResult(Failure("There is no network"));
        else _download = Task.Run(() => Download(uri));
    }

    public bool IsDone => Time.Frame > _askedIn && _download.IsCompleted;

    /// <summary>What the server has answered with, such as 200 or 404; 0 when no whole answer has come.</summary>
    public int Status => Result.Status;
    /// <summary>The answer's body, whatever its status.</summary>
    public string Text => Result.Text;
    /// <summary>Why no answer has come: no way to the server, no answer in time, or one that is too long.</summary>
    public string? TransportError => Result.TransportError;
    /// <summary>The server's certificate isn't trusted, so the request was never sent.</summary>
    public bool IsUntrusted => Result.IsUntrusted;
    /// <summary>What went wrong: no answer has come, or its status isn't one of success (200 to 299). None when all went well.</summary>
    public string? Error => TransportError ?? (Status is >= 200 and <= 299 ? null : $"The server has answered with status {Status}");

    Answer Result => IsDone ? _download.Result : throw new InvalidOperationException("The request isn't done yet");

    public static implicit operator Wait(WebRequest request) => Wait.Until(() => request.IsDone);

    internal void BlockUntilAnswered() => _download.Wait();

    static Answer Failure(string why, bool isUntrusted = false) => new(0, "", why, isUntrusted);

    /// <summary>Refuses the same certificates as .NET does by itself, but tells the request why.</summary>
    static bool Trust(SslPolicyErrors errors) => errors == SslPolicyErrors.None ? true : throw new UntrustedException(errors);

    static async Task<Answer> Download(Uri address)
    {
        try
        {
            using HttpResponseMessage response = await _client.GetAsync(address);
            return new((int)response.StatusCode, await response.Content.ReadAsStringAsync(), null);
        }
        // A server can go wrong in more ways than can be listed, and each of them means the same to the game.
        catch (Exception error)
        {
            Exception cause = error.GetBaseException();
            return Failure(cause.Message, cause is UntrustedException);
        }
    }

    readonly record struct Answer(int Status, string Text, string? TransportError, bool IsUntrusted = false);

    sealed class UntrustedException(SslPolicyErrors errors) : Exception("The server's certificate isn't trusted: "
        + (errors.HasFlag(SslPolicyErrors.RemoteCertificateNameMismatch) ? "it is for another address" : "nobody known vouches for it"));
}
