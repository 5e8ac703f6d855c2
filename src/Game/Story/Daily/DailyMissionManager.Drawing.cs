/*
 * Draws a mission from the config. DrawTodaysMission seeds the dice, DrawMission rolls a type and
 * a setup, and one TryDraw method per type fills in the task; only then are the rewards added. An
 * empty pool of setups, people, tags or figures ends in null or in a fallback, so callers must
 * cope with a day without a mission. The methods share the one global dice, which makes even a
 * roll that is thrown away part of the result.
 */
using ConditionType = Figwick.Battle.BattleCondition.ConditionType;
using FigureChoice = Figwick.Story.MissionTypeConfigBuy.FigureConfig.Type;
using TargetType = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Story;

// The date seeds the dice, so all players have the same mission all day long. Changing the order of the rolls changes every day's.
public sealed partial class DailyMissionManager
{
    /// <summary>Sunday's; the other days of the week follow.</summary>
    const int FirstUID = 10000;
    /// <summary>
    /// Size of the opponent's team, and also the count in conditions that bind the player's whole
    /// team.
    /// </summary>
    const int TeamSize = 3;

    static readonly List<CharacterClass> _classes = [.. Enum.GetValues<CharacterClass>().Where(one => one != CharacterClass.None)];

    DailyMissionData? DrawTodaysMission()
    {
        DateTime day = shiftedNow.AddDays(config.debugDaysOffset);
        // The dice are only borrowed: what is rolled afterwards must not follow from the date.
        ulong before = Random.State;
        // Day 32 of 2025 gives 2025 * 1000 + 32 = 2025032. A day of the year stays below 1000, so
        // no two dates share a seed. With random missions the clock's ticks are used instead.
        Random.Seed(config.totallyRandom || debugMissions ? Time.Ticks : day.Year * 1000 + day.DayOfYear);
        DailyMissionData? daily = DrawMission();
        Random.State = before;
        return daily;
    }

    DailyMissionData? DrawMission()
    {
        DailyMissionType type = DrawType();
        if (config.GetRandomSetupByType(type) is not { } setup)
        {
            Log.Error($"[DailyMissionManager] - There are no daily mission setups for the mission type of {type}. Please remedy this.");
            return null;
        }
        // Sunday counts as 0, so a Wednesday gives 10003. The same uid comes round every week, so
        // an old mission's record has to be gone by then.
        var daily = new DailyMissionData { uid = FirstUID + (int)Time.LocalNow.DayOfWeek, type = type, difficulty = setup.difficultyLevel };
        bool hasTask = type switch
        {
            DailyMissionType.DefeatNPC => TryDrawDuel(daily, setup),
            DailyMissionType.DefeatNPCType => TryDrawTour(daily, setup),
            _ => TryDrawShopping(daily, setup),
        };
        if (!hasTask)
        {
            Log.Warning($"[DailyMissionManager] - There is no target for the mission type of {type}.");
            return null;
        }
        foreach (PlayerReward reward in setup.rewards) AddReward(daily, reward);
        return daily;
    }

    /// <summary>
    /// ScavengerHunt is rolled again because no method draws one: DrawMission would treat it as
    /// shopping.
    /// </summary>
    static DailyMissionType DrawType()
    {
        DailyMissionType type;
        do type = (DailyMissionType)Random.Range(0, 4);
        while (type == DailyMissionType.ScavengerHunt);
        return type;
    }

    bool TryDrawDuel(DailyMissionData daily, DailyMissionSetup setup)
    {
        // The check for an eligible figure comes first because DrawKind relies on finding one.
        if (DrawPerson() is not { } opponent || !GameManager.instance.characterDatabase.characters.Exists(config.IsEligible)) return false;
        daily.battleConfig = new() { targetType = TargetType.DefeatNPC, npcGuid = opponent, count = 1 };
        daily.battleCondition = DrawCondition();
        // The spread rolls all three figures here and now, after the condition, which fixes their
        // place in the order of rolls.
        daily.figureOverrides = [.. Enumerable.Range(0, TeamSize).Select(_ => DrawEnemyFigure(setup.characterRollOptions))];
        // A player can buy a single figure before midnight, but hardly three of a sort. Whoever lacks them is asked for something else.
        // That is rolled last, so that all players still meet the same opponent.
        if (daily.battleCondition.intValue1 == TeamSize && Player.characters.Count(daily.battleCondition.IsMetBy) < TeamSize)
            daily.battleCondition = DrawWantedKind();
        return true;
    }

    bool TryDrawTour(DailyMissionData daily, DailyMissionSetup setup)
    {
        // Without any tag in the config there is no tour, and DrawMission returns null.
        if (config.validNPCTags.GetRandomItem() is not { } tag) return false;
        daily.battleConfig = new() { targetType = TargetType.DefeatNPCTag, npcTag = tag, count = setup.rangedIntValue1.GetRandomValue() };
        return true;
    }

    bool TryDrawShopping(DailyMissionData daily, DailyMissionSetup setup)
    {
        // The tag is rolled only if the first roll is 1. Should the config have no tags, a class
        // is taken instead, so wares are found either way.
        MissionTypeConfigBuy.FigureConfig wares = Random.Range(0, 2) == 1 && config.validFigTags.GetRandomItem() is { } tag
            ? new() { type = FigureChoice.Tag, validTags = [tag] }
            : new() { type = FigureChoice.Class, validUids = [(int)_classes.GetRandomItem()] };
        daily.buyConfig = new() { toyType = ToyType.Figure, figureConfig = wares, count = setup.rangedIntValue1.GetRandomValue() };
        daily.missionLocationNPC = DrawPerson() ?? "";
        // The wares cannot fail, so only the lack of somebody to deliver to makes this false.
        return daily.missionLocationNPC != "";
    }

    string? DrawPerson()
    {
        // GetAllValidNPCs builds a new list, so removing from it leaves the config as it is.
        List<string> candidates = config.GetAllValidNPCs();
        while (candidates.GetRandomItem() is { } guid)
        {
            if (GameManager.instance.npcDatabase.GetNPCDef(guid) is not null) return guid;
            // Each guid without a definition is dropped, so the loop ends at the latest when the
            // list is empty.
            candidates.Remove(guid);
        }
        return null;
    }

    BattleCondition DrawCondition()
    {
        // The count of 3 is also how TryDrawDuel recognises a condition that needs a full team; a
        // wanted kind has 1 and is not exchanged.
        var wholeTeam = new BattleCondition { comparison1 = Comparison.Exactly, intValue1 = TeamSize };
        switch (Random.Range(0, 3))
        {
            case 0:
                wholeTeam.conditionType = ConditionType.FigureClass;
                wholeTeam.intValue2 = (int)_classes.GetRandomItem();
                return wholeTeam;
            // If there are no tags the guard fails, and this roll falls through to a wanted kind
            // like the remaining one.
            case 1 when config.validFigTags.GetRandomItem() is { } tag:
                wholeTeam.conditionType = ConditionType.FigureTags;
                wholeTeam.stringValue1 = tag;
                return wholeTeam;
            default:
                return DrawWantedKind();
        }
    }

    BattleCondition DrawWantedKind() => new()
    {
        conditionType = ConditionType.FigureName, comparison1 = Comparison.AtLeast, intValue1 = 1, intValue2 = DrawKind(),
    };

    TournamentRoundFigureData DrawEnemyFigure(DailyMissionSetup.CharacterRollOptions options)
    {
        var figure = new TournamentRoundFigureData { characterUID = DrawKind(), level = options.level.GetRandomValue() };
        CharacterRoller.RollTournamentFigure(figure);
        // Set after the roller has run, so the setup's range has the last word on the rank.
        figure.shinyRank = options.shinyRank.GetRandomValue();
        return figure;
    }

    /// <summary>
    /// Must find a figure: TryDrawDuel makes sure of that before anything leads here.
    /// </summary>
    int DrawKind() => GameManager.instance.characterDatabase.GetRandomCharacter(config.IsEligible)!.uid;

    /// <summary>
    /// Currency adds up, so rewards of 100 and 50 coins give 150, and figures gather in a list.
    /// There is room for one chip, so a later one replaces an earlier one. Other rewards, such as
    /// an item that is no chip, are passed over without a message.
    /// </summary>
    static void AddReward(DailyMissionData daily, PlayerReward reward)
    {
        switch (reward)
        {
            case { type: PlayerRewardType.Currency, currencyType: CurrencyType.Coins }:
                daily.coinReward += reward.amount;
                break;
            case { type: PlayerRewardType.Currency, currencyType: CurrencyType.RainbowCoins }:
                daily.rainbowCoinReward += reward.amount;
                break;
            case { type: PlayerRewardType.Item } when GameManager.instance.itemDatabase.GetItem(reward.itemUID) is ModChipDefinition:
                daily.modChipReward = reward.itemUID;
                break;
            case { type: PlayerRewardType.Figure, figure: { } figure }:
                daily.characterRewards.Add(figure.Copy());
                break;
        }
    }
}
