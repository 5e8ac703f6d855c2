using System.Runtime.Serialization;
using System.Security.Cryptography;

namespace Figwick.Save;

/// <summary>What was found where a save may lie.</summary>
/// <param name="Store">None when the file is missing or damaged.</param>
sealed record SaveFile(string Path, bool Exists, GameData? Store)
{
    /// <summary>Ends a file, behind a hash of all that comes before. Without it, damage inside a long text would go unnoticed.</summary>
    static ReadOnlySpan<byte> Seal => "seal"u8;

    /// <summary>The file is whole, and no record in it holds anything impossible.</summary>
    internal bool IsSound => Store is not null && HasAllKeys(Store) && !HoldsImpossiblePlayer(Store);

    /// <exception cref="IOException">It is there, but can't be opened just now.</exception>
    /// <exception cref="UnauthorizedAccessException"/>
    internal static SaveFile Read(string path)
    {
        try
        {
            byte[] file = File.ReadAllBytes(path);
            if (IsDamaged(file)) throw new SerializationException("The file is damaged");
            return new(path, Exists: true, RecordReader.Read<StoredGameData>(file).ToStore());
        }
        catch (IOException error) when (error is FileNotFoundException or DirectoryNotFoundException)
        {
            return new(path, Exists: false, Store: null);
        }
        catch (SerializationException error)
        {
            Log.Error($"Error Deserializing Object From File stream  |  {error.Message}");
            return new(path, Exists: true, Store: null);
        }
    }

    internal static void Write(string path, GameData store)
    {
        byte[] records = RecordWriter.Write(new StoredGameData(store));
        Folders.ReplaceFile(path, [.. records, .. SHA256.HashData(records), .. Seal]);
    }

    static bool IsDamaged(ReadOnlySpan<byte> file)
    {
        int end = file.Length - SHA256.HashSizeInBytes - Seal.Length;
        return end >= 0 && file.EndsWith(Seal) && !file[end..^Seal.Length].SequenceEqual(SHA256.HashData(file[..end]));
    }

    static bool HasAllKeys(GameData store) =>
        store.keyValueStringData.TrueForAll(entry => entry.key is not null)
        && store.keyValueIntData.All(entry => entry.key is not null);

    // A player who can't be read at all may come from a newer version, and must not give way to an older backup.
    static bool HoldsImpossiblePlayer(GameData store) =>
        SaveUtility.LoadDataFromString<PlayerData>(store.GetString(SaveUtility.PlayerDataKey)) is { } player && !player.IsPossible();
}
