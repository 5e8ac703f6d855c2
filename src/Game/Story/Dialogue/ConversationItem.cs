namespace Figwick.Story;

public enum ConversationItemType { Dialogue, ChoiceList, Reward, Bribe, Event, Unboxing }

public enum AvatarPosition { Left, Right }

/// <summary>One step of a talk. Its <see cref="type"/> says which of the fields count.</summary>
public sealed class ConversationItem
{
    public ConversationItem() { }

    public ConversationItem(ConversationItemType type)
    {
        this.type = type;
        if (type == ConversationItemType.Reward) rewards = [];
        if (type == ConversationItemType.Event) eventConfig = new();
    }

    public ConversationItemType type { get; init; }
    /// <summary>Only a talk that ends on such an item gives, completes or starts anything.</summary>
    public bool isEnd { get; set; }

    /// <summary>The speaker is shown at double size.</summary>
    public bool isPrismCreature { get; set; }
    /// <summary>Spoken by whoever stands on that side, with the face they have.</summary>
    public bool isWildcard { get; set; }
    public CharacterName character { get; set; }
    public AvatarPosition position { get; set; }
    /// <summary>Empty for the neutral one.</summary>
    public string? faceSpriteName { get; set; }
    /// <summary>A line without a message gets no bubble, even if it has a key.</summary>
    public string message { get; set; } = "";
    /// <summary>In the sheet "DIALOGUE".</summary>
    public string key { get; set; } = "";
    public string[]? formatArgs { get; set; }
    public AudioClip? clip { get; set; }
    /// <summary>The listener's face meanwhile.</summary>
    public string? otherFaceSpriteName { get; set; }

    public PlayerReward[]? rewards { get; set; }
    /// <summary>Somebody else's figure, whose box the player tears open.</summary>
    public CharacterRewardData? boxedFigure { get; set; }

    /// <summary>Both in the sheet "MISSIONS".</summary>
    public LocalizedString bribeHeader { get; set; } = new();
    public LocalizedString bribeMessageBody { get; set; } = new();
    public CurrencyType bribeCurrencyType { get; set; }
    public int bribeAmount { get; set; }
    /// <summary>Completed when the bribe is paid; below 0 for none.</summary>
    public int bribeCompletesMissionUid { get; set; } = -1;

    public ConversationEventConfig? eventConfig { get; set; }

    public ConversationItem Copy()
    {
        var copy = (ConversationItem)MemberwiseClone();
        copy.formatArgs = formatArgs?.ToArray();
        copy.rewards = rewards?.Select(reward => reward.Copy()).ToArray();
        copy.bribeHeader = new() { text = bribeHeader.text, key = bribeHeader.key };
        copy.bribeMessageBody = new() { text = bribeMessageBody.text, key = bribeMessageBody.key };
        copy.eventConfig = eventConfig?.Copy();
        return copy;
    }
}
