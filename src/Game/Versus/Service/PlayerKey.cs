using System.Security.Cryptography;
using Figwick.Protocol;

namespace Figwick.Versus;

/// <summary>
/// Proves to a server that the friend code is this player's. The server knows the public half from the first time on; the secret
/// half stays beside the saves, for this user's eyes only.
/// </summary>
static class PlayerKey
{
    const UnixFileMode ForUserAlone = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    static string FilePath => Path.Combine(Folders.Data, "player.key");

    internal static Identity Sign(byte[] challenge, string userId, string nickname)
    {
        using ECDsa key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        if (!TryRead(key)) Keep(key);
        ECPoint point = key.ExportParameters(includePrivateParameters: false).Q;
        byte[] signature = key.SignData(Identity.SignedText(challenge, userId), HashAlgorithmName.SHA256);
        return new(userId, nickname, BuildNumberText.Version, [.. point.X!, .. point.Y!], signature);
    }

    /// <summary>
    /// False if there is no key, or a broken one: a new one then takes its place. A key that only can't be read at the moment must not be
    /// replaced, since the player has no other. The exception then ends this attempt to connect, and the next one tries again.
    /// </summary>
    static bool TryRead(ECDsa key)
    {
        if (!File.Exists(FilePath)) return false;
        try
        {
            key.ImportPkcs8PrivateKey(File.ReadAllBytes(FilePath), out _);
            return true;
        }
        catch (CryptographicException error)
        {
            Log.Warning($"The player's key is broken, and servers won't know the player again: {error.Message}");
            return false;
        }
    }

    static void Keep(ECDsa key)
    {
        string half = FilePath + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = ForUserAlone;
        try
        {
            File.Delete(half);
            using (var file = new FileStream(half, options))
            {
                file.Write(key.ExportPkcs8PrivateKey());
                file.Flush(flushToDisk: true);
            }
            File.Move(half, FilePath, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The player's key can't be written, and servers won't know the player again: {error.Message}");
        }
    }
}
