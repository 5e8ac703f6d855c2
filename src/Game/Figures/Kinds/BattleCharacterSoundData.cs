namespace Figwick.Figures;

public sealed class BattleCharacterSoundData
{
    /// <summary>From 0 to 1: the chance that anything is said at all.</summary>
    public float probability { get; init; } = 1;
    public List<string> soundPaths { get; init; } = [];

    public string GetRandomSound() => soundPaths.GetRandomItem() ?? "";
}
