namespace Figwick.Story;

/// <summary>The device that the player carries through the city: clock, missions, mail and news.</summary>
public sealed partial class Communicator : Component
{
    static readonly Living<Communicator> _instance = new();
    static readonly WorldValue<string> _afterBattleConvoName = new(() => "");

    /// <summary>None outside the cities' scenes.</summary>
    public static Communicator? instance => _instance.Value;

    /// <summary>To be played when the player comes back from a battle; empty for none.</summary>
    public static string afterBattleConvoName { get => _afterBattleConvoName.Value; set => _afterBattleConvoName.Value = value; }

    /// <summary>Starts the news flashes that waited for a mission.</summary>
    public void CheckCollectedMissionNewsFlashes() { }

    protected override void OnCreated() => _instance.Value = this;
}
