namespace Figwick.Story;

/// <summary>What the hint button of a mission points at.</summary>
public enum MissionHintType { None, Position, NPC, Shop, Tournament, Conversation }

/// <summary>
/// A mission as its author wrote it, in content/Story. How far the player is with it stands in a <see cref="MissionData"/>.
/// </summary>
public sealed class Mission : Resource
{
    /// <summary>Its end is the end of the story.</summary>
    public const int LastOfStory = 129;

    public int uid { get; set; } = -1;
    /// <summary>In English, for logs and where there is no key.</summary>
    public string title { get; set; } = "";
    public string titleKey { get; set; } = "";
    public MissionType type { get; set; }
    public MissionSideType sideType { get; set; }
    /// <summary>Each time the game reports exactly this message, the mission advances.</summary>
    public string? targetMsg { get; set; }
    /// <summary>The count at which it is complete.</summary>
    public int amountNeeded { get; set; }
    public CityName missionLocationCity { get; set; } = CityName.Any;
    public bool isDaily { get; set; }

    // How it is shown.
    public string description { get; set; } = "";
    /// <summary>In the sheet "MISSIONS". The text's "{0}" is what remains to be done.</summary>
    public string descriptionKey { get; set; } = "";
    /// <summary>Screens show the description in place of their own layout of kind and count.</summary>
    public bool descriptionOverrides { get; set; }
    /// <summary>The mission flag leaves it out.</summary>
    public bool skipMissionBanner { get; set; }
    public string shortTypeNameKey { get; set; } = "";
    public string iconSpriteName { get; set; } = "";
    /// <summary>Without one the icon is in the collection of the widget that shows it.</summary>
    public SpriteCollection? iconSpriteCollection { get; set; }
    public Vector3 iconScale { get; set; } = Vector3.One;

    // What each side type asks for.
    /// <summary>The quest item of a Find mission.</summary>
    public int itemToCollectUID { get; set; } = -1;
    public string? scavengerHuntButtonSpriteName { get; set; }
    public LocalizedString? scavengerHuntButtonLabel { get; set; }
    public Color scavengerHuntButtonLabelOutlineColor { get; set; }
    public string[]? scavengerHuntConvoPaths { get; set; }
    /// <summary>What there is to collect: kinds of figures, or missions.</summary>
    public List<int> collectUIDS { get; set; } = [];
    /// <summary>Its name takes the place of <see cref="targetMsg"/>.</summary>
    public TournamentDefinition? tournamentDef { get; set; }
    public MissionTypeConfigBuy[]? buyConfigs { get; set; }
    /// <summary>The guid of whoever gets what was bought; empty when buying is enough.</summary>
    public string? deliveryNPC { get; set; }
    public MissionTypeConfigBattle[]? battleConfigs { get; set; }
    /// <summary>What the party must be like, before and after its battles.</summary>
    public BattleCondition[]? battleConditions { get; set; }
    public Conversation? battleConditionFailConvo { get; set; }
    /// <summary>Its opponents field <see cref="figureOverrides"/> instead of their own team.</summary>
    public bool useFigureOverrides { get; set; }
    public TournamentRoundFigureData[]? figureOverrides { get; set; }
    public MissionTypeConfigMailbox? mailboxConfig { get; set; }

    // Its hint.
    public MissionHintType missionHintType { get; set; }
    public string? missionHintNPC { get; set; }
    /// <summary>A point such as "(10.5,0,-3)", or the name of an object in the city.</summary>
    public string missionLocation { get; set; } = "";
    public int missionLocationShop { get; set; } = -1;
    public TournamentDefinition? missionTournamentLocation { get; set; }
    public Conversation? missionHintConvo { get; set; }

    // What it pays. A uid below 0 is nothing.
    public int coinReward { get; set; }
    public int rainbowCoinReward { get; set; }
    public int modChipReward { get; set; } = -1;
    public int accessoryReward { get; set; } = -1;
    public int questItemReward { get; set; } = -1;
    public PlayerReward? repaintReward { get; set; }
    public PlayerReward? riddleEggReward { get; set; }
    public List<CharacterRewardData> characterRewards { get; set; } = [];

    // Its end.
    /// <summary>It is collected as soon as it is complete.</summary>
    public bool autoCollect { get; set; }
    /// <summary>Given to the player when this one is collected; below 0 for none.</summary>
    public int activatesMission { get; set; } = -1;
    public Conversation? completionConvo { get; set; }
    public bool playCompletionConvoEnteringCity { get; set; }
    /// <summary>
    /// The event that the city's listeners are told of when the mission is completed, unless it was completed by its count.
    /// </summary>
    public string? completionAnimation { get; set; }

    /// <summary>Whether everything has been bought that this mission asks for.</summary>
    public bool HasMetBuyConfigs(MissionData missionData)
    {
        if (missionData.uid != uid || sideType != MissionSideType.Buy) return false;
        for (int i = 0; i < buyConfigs?.Length; i++)
            if (missionData.counts.ElementAtOrDefault(i) < buyConfigs[i].count) return false;
        return true;
    }
}
