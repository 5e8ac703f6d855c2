namespace Figwick.Battle;

/// <summary>The player has used a tofu.</summary>
public sealed class TofuUsedEvent(Character character, TofuType tofuType) : GameEvent
{
    public Character character { get; } = character;
    public TofuType tofuType { get; } = tofuType;
}
