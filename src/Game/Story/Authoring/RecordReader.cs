/*
 * Base for the readers that turn story lines into records. A subclass gets Read once for each line
 * in order, then Finish once. The helpers turn written names into uids or loaded objects, and
 * Rewards parses a list of things such as "3 coins" or "figure Zizzet level 3" into PlayerReward
 * objects.
 */
namespace Figwick.Story;

/// <summary>
/// Fills one record from the lines below its heading. Here is what all kinds have in common: the names of things, and rewards.
/// A line that is wrong throws a <see cref="FormatException"/> that says why.
/// </summary>
abstract class RecordReader(StoryBook book)
{
    protected StoryBook book { get; } = book;

    public abstract void Read(StoryLine line);

    /// <summary>
    /// For work that needs all lines of the record; readers without any leave it empty.
    /// </summary>
    public virtual void Finish() { }

    /// <summary>What a file in Story/Maravel tells of happens in that city.</summary>
    protected static CityName CityOf(StoryLine line) =>
        line.place.File.Split('/') is [_, var folder, _, ..] && Enum.TryParse(folder, out CityName city) ? city : CityName.Any;

    protected static int MissionUID(string name) => ContentNames.Mission(name).uid;

    protected static int MissionUID(StoryLine line) => MissionUID(line.Word("the name of a mission"));

    protected static int FigureUID(string name) => ContentNames.Figure(name).uid;

    protected static int ShopUID(StoryLine line) => ContentNames.Shop(line.Word("the name of a shop")).uid;

    /// <summary>
    /// Returns the tag itself after checking it, so it can serve directly as a converter for a
    /// whole list.
    /// </summary>
    protected static string Tag(string tag) =>
        GameManager.instance.tagCollection.HasTag(tag) ? tag : throw new FormatException($"there is no tag \"{tag}\"");

    protected static TournamentDefinition Tournament(StoryLine line)
    {
        string path = line.Word("the path of a tournament");
        return Resources.Load<TournamentDefinition>(path) ?? throw new FormatException($"there is no tournament \"{path}\"");
    }

    protected static PlayerReward[] Rewards(StoryLine line, string? until = null) => Array.ConvertAll(line.List("things", until), Reward);

    static PlayerReward Reward(string written)
    {
        string[] words = written.Split(' ', 2);
        // A leading number counts only if something follows it. "3 coins" gives 3 and "coins";
        // without a count the amount is 1 and the whole text is the thing, which also undoes what
        // TryParse left in amount.
        bool isCounted = int.TryParse(words[0], out int amount) && words.Length == 2;
        (amount, string thing) = isCounted ? (StoryLine.AtLeastOne(amount), words[1]) : (1, written);
        // Arms are tried from the top, and whatever none of them knows is looked up as an item.
        // Splitting into two at most keeps "Zizzet level 3" whole behind "figure".
        return thing.Split(' ', 2) switch
        {
            ["coin" or "coins"] => PlayerReward.OfCurrency(CurrencyType.Coins, amount),
            ["token" or "tokens"] => PlayerReward.OfCurrency(CurrencyType.RainbowCoins, amount),
            [var color, "egg" or "eggs"] =>
                new() { type = PlayerRewardType.RiddleEgg, riddleEggType = StoryLine.Choice<RiddleEggType>(color), amount = amount },
            ["repaint"] => new() { type = PlayerRewardType.Repaint, isRepaintRandom = true },
            ["rare", "repaint"] => new() { type = PlayerRewardType.Repaint, isRepaintRandom = true, isRepaintRare = true },
            ["figure" or "gold" or "blind", _] when isCounted => throw new FormatException("figures aren't counted: name each one"),
            ["figure", var figure] => PlayerReward.OfFigure(Figure(figure)),
            ["gold", var figure] => PlayerReward.OfFigure(Figure(figure, isGold: true)),
            ["blind", var figures] => PlayerReward.OfFigure(BlindBox(figures)),
            _ => PlayerReward.OfItem(ContentNames.Item(thing).uid, amount),
        };
    }

    /// <summary>"Zizzet", or "Zizzet level 3".</summary>
    protected static CharacterRewardData Figure(string written, bool isGold = false)
    {
        // "Zizzet level 3" splits into the name and "3"; a name alone gives one part and keeps
        // level 1.
        string[] parts = written.Split(" level ");
        int level = 1;
        if (parts.Length > 1 && !int.TryParse(parts[1], out level)) throw new FormatException($"\"{parts[1]}\" is no level");
        return new(FigureUID(parts[0])) { characterLvl = StoryLine.AtLeastOne(level), goldBox = isGold };
    }

    static CharacterRewardData BlindBox(string written)
    {
        CharacterRewardData[] figures = [.. written.Split(" or ").Select(figure => Figure(figure))];
        // The first figure doubles as the box that is paid, and it is also listed among the
        // possible contents. "A or B level 2" gives A as the box, with A at level 1 and B at level
        // 2 inside. Split returns at least one part, so index 0 exists.
        CharacterRewardData box = figures[0];
        box.blindBox = true;
        box.blindBoxShopFigures =
            [.. figures.Select(one => new BlindBoxShopFigure { characterUID = one.characterUID, level = one.characterLvl })];
        return box;
    }
}
