using System.Globalization;

namespace Figwick.Story;

/// <summary>How far the player is with a mission. Saved: the fields in this order, under these names.</summary>
public sealed class MissionData : IVersionedRecord
{
    [NameOf(Named.Mission)] public int uid;
    public int currentAmount;
    public bool active;
    public bool completed;
    public bool collected;
    public bool pinned;
    public bool viewed;
    public bool isDaily;
    public bool debugCollected;
    string? _startTimestamp;
    // Saves carry it, though nothing sets it.
    DateTime _startDateTime = default;
    List<int>? _collectedUIDs = [];
    List<string>? _collectedGUIDs;
    int[]? _configBattleCounts;
    int[]? _counts;

    /// <summary>The day it was given, as "yy-MM-dd".</summary>
    public string startTimestamp
    {
        get
        {
            if (string.IsNullOrEmpty(_startTimestamp)) Initialize();
            return _startTimestamp!;
        }
    }

    /// <summary>Done, but its reward still waits.</summary>
    public bool awaitsCollection => completed && !collected;
    public DateTime startDateTime => _startDateTime;
    public List<int> collectedUIDs { get => _collectedUIDs ??= []; set => _collectedUIDs = value; }
    public List<string> collectedGUIDs => _collectedGUIDs ??= [];
    /// <summary>One for each battle configuration of the mission.</summary>
    public int[] configBattleCounts { get => _configBattleCounts ??= []; set => _configBattleCounts = value; }
    /// <summary>One for each buy configuration of the mission.</summary>
    public int[] counts { get => _counts ??= []; set => _counts = value; }

    public void Initialize()
    {
        // Some countries count years and write digits of their own, and the player may move.
        _startTimestamp = Time.LocalNow.ToString("yy-MM-dd", CultureInfo.InvariantCulture);
        _collectedGUIDs = [];
    }

    /// <summary>Without what has been collected and counted.</summary>
    public MissionData Copy() => new()
    {
        uid = uid,
        currentAmount = currentAmount,
        active = active,
        completed = completed,
        collected = collected,
        pinned = pinned,
        viewed = viewed,
        isDaily = isDaily,
        debugCollected = debugCollected,
    };

    public void HandleSerializationVersioning()
    {
        _collectedUIDs = [];
        _configBattleCounts = [];
        _counts = [];
    }
}
