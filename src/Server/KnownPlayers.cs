using System.Globalization;
using System.Security.Cryptography;
using System.Threading.RateLimiting;
using Figwick.Protocol;

namespace Figwick.Server;

/// <summary>
/// Whose code goes with which key. The first key that comes with a code is the right one, also after a restart, until nobody has come
/// with it for months.
/// </summary>
sealed class KnownPlayers : IDisposable
{
    const int CoordinateBytes = 32;
    const int MonthsKept = 6;
    const string DayFormat = "yyyy-MM-dd";
    /// <summary>
    /// How many new players may come from one place, which may be a whole school. Otherwise somebody could fill disk and memory with
    /// made-up ones.
    /// </summary>
    const int NewOnesAMinute = 1, NewOnesAtOnce = 100;

    readonly Lock _lock = new();
    readonly TimeProvider _time;
    readonly ILogger _log;
    readonly string _file;
    /// <summary>For each player's code the fingerprint of their key, and roughly when they were last here.</summary>
    readonly Dictionary<string, (string Key, DateOnly LastSeen)> _players = [];
    readonly PartitionedRateLimiter<string> _newOnes = PartitionedRateLimiter.Create<string, string>(static place =>
        RateLimitPartition.GetTokenBucketLimiter(place, static _ => new()
        {
            TokenLimit = NewOnesAtOnce, TokensPerPeriod = NewOnesAMinute, ReplenishmentPeriod = TimeSpan.FromMinutes(1),
        }));
    DateOnly _tidied;

    public KnownPlayers(IConfiguration settings, TimeProvider time, ILogger<KnownPlayers> log)
    {
        (_time, _log) = (time, log);
        string folder = settings["Data"] ?? UsualFolder;
        _file = Path.Combine(folder, "players");
        Directory.CreateDirectory(folder);
        if (File.Exists(_file)) Read();
        Tidy();
    }

    /// <summary>
    /// Where the codes are kept unless a setting names another folder. With DoNotVerify the path is right even if it doesn't exist yet;
    /// without, it would be empty then.
    /// </summary>
    public static string UsualFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "Figwick.Server");

    DateOnly Today => DateOnly.FromDateTime(_time.GetUtcNow().UtcDateTime);

    public static bool HasSigned(Identity player, byte[] challenge)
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

    /// <summary>Why the player can't come in. None when their code is new, or belongs to their key.</summary>
    /// <param name="place"><inheritdoc cref="Line.Place"/></param>
    public Refusal? FindRefusal(Identity player, string place)
    {
        string key = Convert.ToHexString(SHA256.HashData(player.Key));
        lock (_lock)
        {
            if (IsMonthOld(_tidied)) Tidy();
            bool isKnown = _players.TryGetValue(player.UserId, out var known);
            if (isKnown && known.Key != key) return Refusal.CodeOfAnother;
            if (isKnown && !IsMonthOld(known.LastSeen)) return null;
            if (!isKnown && !_newOnes.AttemptAcquire(place).IsAcquired) return Refusal.TooManyNewcomers;
            // Whoever is known already may play on even if the disk is full.
            if (!TryWrite(player.UserId, key) && !isKnown) return Refusal.NothingKept;
            _players[player.UserId] = (key, Today);
            return null;
        }
    }

    public void Dispose() => _newOnes.Dispose();

    bool IsMonthOld(DateOnly day) => day.AddMonths(1) <= Today;

    static string Line(string userId, string key, DateOnly lastSeen) =>
        $"{userId} {key} {lastSeen.ToString(DayFormat, CultureInfo.InvariantCulture)}";

    void Read()
    {
        foreach (string line in File.ReadLines(_file))
        {
            // Half a line is left when the machine fails amid writing it.
            if (line.Split(' ') is not [string userId, { Length: 2 * SHA256.HashSizeInBytes } key, .. string[] rest]) continue;
            // Old lines have no day.
            bool hasDay = DateOnly.TryParseExact(
                rest.FirstOrDefault(), DayFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out DateOnly day);
            _players[userId] = (key, hasDay ? day : Today);
        }
    }

    /// <summary>Adds a line to the file. Where it has several on one player, the last one counts.</summary>
    bool TryWrite(string userId, string key)
    {
        try
        {
            File.AppendAllText(_file, $"\n{Line(userId, key, Today)}");
            return true;
        }
        catch (IOException error)
        {
            _log.LogError("A player can't be written down: {Error}", error.Message);
            return false;
        }
    }

    /// <summary>Forgets who hasn't been here for months, and leaves one line for each of the others.</summary>
    void Tidy()
    {
        _tidied = Today;
        DateOnly oldest = _tidied.AddMonths(-MonthsKept);
        foreach ((string userId, (_, DateOnly lastSeen)) in _players)
            if (lastSeen < oldest) _players.Remove(userId);
        string half = _file + ".new";
        try
        {
            using (var file = new StreamWriter(half))
            {
                foreach ((string userId, (string key, DateOnly lastSeen)) in _players) file.WriteLine(Line(userId, key, lastSeen));
                file.Flush();
                ((FileStream)file.BaseStream).Flush(flushToDisk: true);
            }
            File.Move(half, _file, overwrite: true);
        }
        catch (IOException error)
        {
            _log.LogError("The players can't be written anew, and stay as they were: {Error}", error.Message);
            // The unfinished file may be what fills the disk.
            File.Delete(half);
        }
    }
}
