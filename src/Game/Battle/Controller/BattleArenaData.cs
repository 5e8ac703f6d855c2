namespace Figwick.Battle;

public sealed class BattleArenaData
{
    [Key] public int uid { get; init; } = -1;
    [Key] public string arenaName { get; init; } = "";
    [Needed] public string prefabPath { get; init; } = "";
    /// <summary>Played in every battle here. Empty for the battle's own music.</summary>
    public string battleThemePath { get; init; } = "";
    public float battleThemeVolume { get; init; } = 1;
    /// <summary>The arena's music plays on when the battle is over.</summary>
    public bool overrideResultsMusic { get; init; }
}
