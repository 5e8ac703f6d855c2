namespace Figwick.Battle;

/// <summary>By the player.</summary>
public sealed class TofuUsedEvent(Character character, TofuType tofuType) : GameEvent
{
    public Character character { get; } = character;
    public TofuType tofuType { get; } = tofuType;
}
