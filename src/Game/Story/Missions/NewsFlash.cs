namespace Figwick.Story;

/// <summary>What a news flash means for its shop.</summary>
public enum NewsFlashType { Generic, GrandOpening, FreeFigure, Discount, NewShipment }

/// <summary>Something that happens in a city for a while. Its keys are in the sheets "MENUS,GUI".</summary>
public sealed class NewsFlash : Resource
{
    public int uid { get; set; } = -1;
    public string title { get; set; } = "";
    public string titleKey { get; set; } = "";
    public string message { get; set; } = "";
    /// <summary>Unless the flash is generic, the text's "{0}" is the shop's name.</summary>
    public string messageKey { get; set; } = "";
    public int missionUIDRequired { get; set; } = -1;
    /// <summary>A flash that must have run before; below 0 for none.</summary>
    public int newsFlashUIDRequired { get; set; } = -1;
    /// <summary>Days from the end of the mission, in the flash's own city.</summary>
    public int daysAfter { get; set; }
    /// <summary>The clock's second at which it starts.</summary>
    public int timeOfDay { get; set; }
    public int durationDays { get; set; }
    /// <summary>In the clock's seconds.</summary>
    public int durationTime { get; set; }
    /// <summary>The shop's landmark counts down.</summary>
    public bool showTimer { get; set; }
    /// <summary>It starts when its mission is given.</summary>
    public bool activateWithMission { get; set; }
    /// <summary>It starts when its mission is collected.</summary>
    public bool activateOnMissionComplete { get; set; }
    public NewsFlashType newsFlashType { get; set; }
    /// <summary>In per cent.</summary>
    public int shopDiscountAmount { get; set; }
    /// <summary>What the shop gives away.</summary>
    public ShopFigure? shopFigure { get; set; }
    public CityName cityName { get; set; }
    public int targetShopUID { get; set; }
    public bool repeatable { get; set; }
    /// <summary>Days of its city from its end until it may run again.</summary>
    public int dayRepeatInterval { get; set; }
}
