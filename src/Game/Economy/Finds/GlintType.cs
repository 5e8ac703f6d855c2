namespace Figwick.Economy;

/// <summary>What a tap on a <see cref="CityGlint"/> does.</summary>
public enum GlintType
{
    None, Coin, Conversation, Figure, ModChip, MissionComplete, CommunicatorEvent, MailBoxScam, RequiresCharacter, Accessory, Repaint,
}
