namespace Figwick.Story;

/// <summary>What a mission wants done at the mailbox.</summary>
public sealed class MissionTypeConfigMailbox
{
    public DeliveryType deliveryType { get; set; }
    /// <summary>What the player has to send.</summary>
    public PlayerReward[] deliveries { get; set; } = [];
    /// <summary>Both in the sheets "MENUS,GUI".</summary>
    public LocalizedString sendHeader { get; set; } = new();
    public LocalizedString sendBody { get; set; } = new();

    public enum DeliveryType { Receive, Send }
}
