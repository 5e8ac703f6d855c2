/*
 * Carries a store's version, sort index and two lists between GameData and its saved form. The
 * constructor copies the lists into arrays, and ToStore builds a new GameData from them, dropping
 * null entries.
 */
using System.Runtime.Serialization;

namespace Figwick.Save;

/// <summary>The store as its file holds it, under the store's own name.</summary>
sealed class StoredGameData : IVersionedRecord
{
    int saveVersion;
    int sortIndex;
    SerializedStringData?[] keyValueStringData;
    SerializedIntData?[] keyValueIntData;

    internal StoredGameData(GameData store)
    {
        // The current version is written, whatever version the store itself carries.
        saveVersion = GameData.CURRENT_VERSION;
        sortIndex = store.sortIndex;
        keyValueStringData = [.. store.keyValueStringData];
        keyValueIntData = [.. store.keyValueIntData];
    }

    public void HandleSerializationVersioning()
    {
        // With -1 still in place ToStore throws, so a record that never received a version can't
        // become a store.
        saveVersion = sortIndex = -1;
        keyValueStringData = [];
        keyValueIntData = [];
    }

    internal GameData ToStore() => new()
    {
        saveVersion = saveVersion >= 0 ? saveVersion : throw new SerializationException("A store has a version"),
        sortIndex = sortIndex,
        keyValueStringData = [.. keyValueStringData.OfType<SerializedStringData>()],
        keyValueIntData = [.. keyValueIntData.OfType<SerializedIntData>()],
    };
}
