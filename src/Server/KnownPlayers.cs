using System.Security.Cryptography;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>Whose code goes with which key. The first key that comes with a code is the right one, also after a restart.</summary>
sealed class KnownPlayers
{
    const int CoordinateBytes = 32;
    /// <summary>Nobody shall fill the disk with made-up players.</summary>
    const int NewOnesASecond = 10, NewOnesAtOnce = 2000;

    readonly Lock _lock = new();
    readonly string _file;
    /// <summary>Fingerprints of the keys.</summary>
    readonly Dictionary<string, string> _keys = [];
    readonly Allowance _newOnes;

    public KnownPlayers(ServerClock clock, IConfiguration settings)
    {
        // Unverified, or a user who has no such folder yet would have the codes kept wherever the server was started.
        string ownFiles = Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        string folder = settings["Data"] ?? Path.Combine(ownFiles, "Figwick.Server");
        _file = Path.Combine(folder, "players");
        _newOnes = new(clock, NewOnesASecond, NewOnesAtOnce);
        Directory.CreateDirectory(folder);
        if (!File.Exists(_file)) return;
        foreach (string line in File.ReadLines(_file))
            // Half a line is left when the machine fails amid writing it.
            if (line.Split(' ') is [string userId, { Length: 2 * SHA256.HashSizeInBytes } key]) _keys.TryAdd(userId, key);
    }

    /// <summary>Whether the player has signed the challenge, and with the key that goes with the code.</summary>
    public bool Recognise(Identity player, byte[] challenge)
    {
        if (player.UserId.Length == 0 || !player.UserId.All(char.IsAsciiLetterOrDigit) || !HasSigned(player, challenge)) return false;
        string key = Convert.ToHexString(SHA256.HashData(player.Key));
        lock (_lock)
        {
            if (_keys.TryGetValue(player.UserId, out string? known)) return known == key;
            if (!_newOnes.Take()) return false;
            File.AppendAllText(_file, $"\n{player.UserId} {key}");
            _keys[player.UserId] = key;
            return true;
        }
    }

    static bool HasSigned(Identity player, byte[] challenge)
    {
        if (player.Key.Length != 2 * CoordinateBytes) return false;
        try
        {
            var point = new ECPoint { X = player.Key[..CoordinateBytes], Y = player.Key[CoordinateBytes..] };
            using ECDsa key = ECDsa.Create(new ECParameters { Curve = ECCurve.NamedCurves.nistP256, Q = point });
            return key.VerifyData(Identity.SignedText(challenge, player.UserId), player.Signature, HashAlgorithmName.SHA256);
        }
        catch (CryptographicException)
        {
            return false;
        }
    }
}
