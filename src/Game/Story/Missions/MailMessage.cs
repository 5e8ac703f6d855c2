namespace Figwick.Story;

/// <summary>A letter to the player's communicator.</summary>
public sealed class MailMessage : Resource
{
    /// <summary>Where its keys are found.</summary>
    const string Sheet = "DIALOGUE";

    public int uid { get; set; } = -1;
    public string title { get; set; } = "";
    public string titleKey { get; set; } = "";
    public string message { get; set; } = "";
    public string messageKey { get; set; } = "";
    public string signature { get; set; } = "";
    public string signatureKey { get; set; } = "";
    public TriggerType triggerType { get; set; }
    /// <summary>Given to the player who reads it; below 0 for none.</summary>
    public int missionUID { get; set; } = -1;

    // After a mission.
    public int missionUIDRequired { get; set; } = -1;
    public List<int> additionalMissionUIDsRequired { get; set; } = [];
    /// <summary>Counted in the days of the whole game, not in those that were spent in one city.</summary>
    public int daysAfter { get; set; }
    /// <summary>The clock's second from which it may arrive.</summary>
    public int timeOfDay { get; set; }

    /// <summary>What the count of figures is compared with.</summary>
    public int intValue1 { get; set; }
    public Comparison comparison1 { get; set; }
    public string? tutorialName { get; set; }

    // In the player's language.
    public string TitleText => LocalizedString.Translate(titleKey, title, Sheet);
    public string MessageText => LocalizedString.Translate(messageKey, message, Sheet);
    public string SignatureText => LocalizedString.Translate(signatureKey, signature, Sheet);

    public enum TriggerType { Mission, FigurePurchaseCount, FigureCollectionSize, TutorialComplete }
}
