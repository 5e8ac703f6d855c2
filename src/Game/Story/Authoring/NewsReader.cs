/*
 * Fills one NewsFlash. The constructor takes the city and title from the heading, and Read sets
 * the conditions, times and shop from the lines below. Mission and news names are looked up only
 * in Read, because StoryBook creates every record before it has the lines read.
 */
namespace Figwick.Story;

/// <summary>Reads a news flash: when it runs, and what it means for a shop.</summary>
sealed class NewsReader : RecordReader
{
    readonly NewsFlash _flash;

    public NewsReader(StoryBook book, NewsFlash flash, StoryLine heading) : base(book)
    {
        // Comes first because Text builds its key from the uid in this field.
        _flash = flash;
        flash.cityName = CityOf(heading);
        // Otherwise news that is about no shop would mark shop 0.
        flash.targetShopUID = -1;
        (flash.title, flash.titleKey) = Text(heading, "TITLE");
    }

    public override void Read(StoryLine line)
    {
        switch (line.verb)
        {
            case "text": (_flash.message, _flash.messageKey) = Text(line, "TEXT"); break;
            case "city": _flash.cityName = line.Choice<CityName>(); break;
            // "after", "with" and "upon" all write missionUIDRequired; the flag beside it tells
            // whether the news goes with the mission or with its completion. Plain "after" sets
            // neither flag.
            case "after": _flash.missionUIDRequired = MissionUID(line); break;
            case "with":
                _flash.missionUIDRequired = MissionUID(line);
                _flash.activateWithMission = true;
                break;
            case "upon":
                _flash.missionUIDRequired = MissionUID(line);
                _flash.activateOnMissionComplete = true;
                break;
            case "follows":
                _flash.newsFlashUIDRequired = ContentNames.News(line.Word("a name")).uid;
                break;
            case "days": _flash.daysAfter = line.Number(); break;
            case "clock": _flash.timeOfDay = line.Number(); break;
            case "lasts":
                // The number stands before its unit: "lasts 3 days" sets durationDays to 3, "lasts
                // 3" sets durationTime to 3.
                int length = line.Number();
                if (line.Has("days")) _flash.durationDays = length;
                else _flash.durationTime = length;
                break;
            case "repeats":
                _flash.repeatable = true;
                _flash.dayRepeatInterval = line.Number();
                break;
            case "timer": _flash.showTimer = true; break;
            case "shop": ReadShop(line); break;
            default: throw line.Unknown("news", "text", "after", "with", "upon", "follows", "days", "clock", "lasts", "repeats", "shop");
        }
    }

    /// <summary>
    /// The line gives the shop, then the type, then what that type needs: an amount for a discount,
    /// a figure for a free figure, and nothing more for the others.
    /// </summary>
    void ReadShop(StoryLine line)
    {
        _flash.targetShopUID = ShopUID(line);
        _flash.newsFlashType = line.Choice<NewsFlashType>();
        if (_flash.newsFlashType == NewsFlashType.Discount) _flash.shopDiscountAmount = line.Number();
        if (_flash.newsFlashType != NewsFlashType.FreeFigure) return;
        CharacterRewardData figure = Figure(line.Rest());
        // Only the uid and level are carried over; a figure without a written level gets level 1.
        _flash.shopFigure = new() { characterUID = figure.characterUID, level = figure.characterLvl };
    }

    (string English, string Key) Text(StoryLine line, string what)
    {
        // For uid 7 the title is stored under NEWS_7_TITLE in the MENUS sheet, where AddText keeps
        // the line so that it can be translated later.
        LocalizedString text = book.AddText(line, "MENUS", $"NEWS_{_flash.uid}_{what}");
        return (text.text, text.key);
    }
}
