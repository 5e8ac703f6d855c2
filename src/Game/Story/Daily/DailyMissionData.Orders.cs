/*
 * Turns a drawn mission into the sentence the player reads, built anew from the saved fields at
 * each call. The description property picks a describer by mission type; DescribeDuel and
 * DescribeShopping then choose a text key from the condition or the wares, and fill it with names
 * looked up from guids, uids and tags. Names are wrapped in colour markup, which ForLightCard
 * swaps by its exact text. Data that fits no case yields an empty or fixed string instead of an
 * exception.
 */
using ConditionType = Figwick.Battle.BattleCondition.ConditionType;
using FigureChoice = Figwick.Story.MissionTypeConfigBuy.FigureConfig.Type;

namespace Figwick.Story;

// What the player is told to do.
public sealed partial class DailyMissionData
{
    const string OrdersSheet = "MISSIONS";
    /// <summary>
    /// ForLightCard finds these by their text, so the two must differ, and stressed words must be
    /// coloured through Blue and Pink to be darkened with the rest.
    /// </summary>
    const string PaleBlue = "#7ad5ff", PalePink = "#fa8efe";

    static readonly CharacterClass[] _namedClasses =
    [
        CharacterClass.Tech, CharacterClass.Beast, CharacterClass.Cute, CharacterClass.DarkArts, CharacterClass.MartialArts,
        CharacterClass.None, CharacterClass.Super,
    ];

    /// <summary>In the present language.</summary>
    public string description => type switch
    {
        DailyMissionType.DefeatNPC => DescribeDuel(),
        DailyMissionType.DefeatNPCType when battleConfig is { } targets =>
            Texts.Get("DAILY_DEFEAT_TAG", OrdersSheet, targets.count, Blue(NameOfTag(targets.npcTag, isPlural: targets.count > 1))),
        DailyMissionType.Shopping => DescribeShopping(),
        _ => "",
    };

    /// <summary>The class's name, followed by its icon.</summary>
    public static string GetClassSpriteText(CharacterClass characterClass)
    {
        // A class outside the list gives an empty string, so no markup is written for an icon that
        // the list does not vouch for.
        if (!_namedClasses.Contains(characterClass)) return "";
        string name = characterClass.ToString();
        // Only the first letter is lowered: DarkArts gives icon_class_darkArts. As Replace minds
        // case, ReplaceClassStringWithSprite does not find the class again inside the icon's name.
        return $"{Texts.Get($"CLASS_{name.ToUpperInvariant()}")} <sprite name=\"icon_class_{char.ToLowerInvariant(name[0])}{name[1..]}\">";
    }

    /// <summary>
    /// Goes through the classes one after another, each working on the text the one before has
    /// left.
    /// </summary>
    public static string ReplaceClassStringWithSprite(string text) =>
        _namedClasses.Aggregate(text, (replaced, named) => replaced.Replace(named.ToString(), GetClassSpriteText(named)));

    /// <summary>
    /// A missing condition also ends in the last case, since null matches none of the patterns.
    /// </summary>
    string DescribeDuel()
    {
        return battleCondition switch
        {
            { conditionType: ConditionType.FigureName } => Orders("DAILY_DEFEATNPC_FIG", NameOfKind(battleCondition.intValue2)),
            { conditionType: ConditionType.FigureTags } =>
                Orders("DAILY_DEFEATNPC_TAG", NameOfTag(battleCondition.stringValue1, isPlural: true)),
            { conditionType: ConditionType.FigureClass } =>
                Orders("DAILY_DEFEATNPC_TAG", ReplaceClassStringWithSprite(
                    Texts.Get("DAILY_FIGS_OF_CLASS", arguments: (CharacterClass)battleCondition.intValue2))),
            _ => "DESCRIPTION NOT FOUND",
        };

        string Orders(string key, string team) =>
            Texts.Get(key, OrdersSheet, Blue(NameOfPerson(battleConfig?.npcGuid)), Pink(team), NameOfCity(battleConfig?.npcGuid));
    }

    string DescribeShopping()
    {
        // Only the first tag or class in the list is named. For a class, validUids holds the
        // number of a CharacterClass, not the uid of a figure, just as TryDrawShopping stores it.
        string? wares = buyConfig is not { toyType: ToyType.Figure } ? null : buyConfig.figureConfig switch
        {
            // A tag reads as a noun of its own, like "robots".
            { type: FigureChoice.Tag, validTags: [var tag, ..] } => Blue(NameOfTag(tag, isPlural: buyConfig.count != 1)),
            { type: FigureChoice.Class, validUids: [var wanted, ..] } =>
                Texts.Get("DAILY_FIGS_OF_CLASS", arguments: Blue(GetClassSpriteText((CharacterClass)wanted))),
            _ => null,
        };
        if (wares is null) return "Description Needed";
        // buyConfig cannot be null here: wares is set only when the pattern above has matched it.
        return Texts.Get(
            "DAILY_BUY_DELIVER_FIG_MULTI", Texts.InterfaceSheets,
            buyConfig!.count, wares, Pink(NameOfPerson(missionLocationNPC)), NameOfCity(missionLocationNPC));
    }

    static string NameOfPerson(string? guid) => GameManager.instance.npcDatabase.GetNPCDef(guid ?? "")?.displayName ?? "";

    static string NameOfCity(string? guid) => DailyMissionManager.instance.config.CityOf(guid ?? "").Title();

    internal static string NameOfKind(int uid) => GameManager.instance.characterDatabase.GetCharacter(uid)?.displayName ?? "";

    /// <summary>
    /// The tag collection supplies a text key for the singular or plural, which Texts then puts
    /// into the present language.
    /// </summary>
    static string NameOfTag(string? tag, bool isPlural) =>
        Texts.Get(GameManager.instance.tagCollection.GetDisplayTextForTag(tag ?? "", isPlural));

    static string Blue(string words) => $"<color={PaleBlue}>{words}</color>";
    static string Pink(string words) => $"<color={PalePink}>{words}</color>";

    /// <summary>The orders are coloured for the dark board: on a light card their stressed words need darker ink.</summary>
    public static string ForLightCard(string orders) => orders.Replace(PaleBlue, "#1560C8").Replace(PalePink, "#B3239E");
}
