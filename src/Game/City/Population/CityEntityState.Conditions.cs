/*
 * Holds the single conditions that content can set for a state, each answering through its own
 * Holds. They store only what was written and ask the player or the communicator anew at each
 * call, so an answer can change from one call to the next. CityEntityState.Holds joins them, and
 * one that fails rules the state out. Being nested, they can use its private Player and Agrees.
 * Yes-or-no facts are mostly settled by Agrees, amounts by ComparisonUtil.
 */
namespace Figwick.City;

public abstract partial class CityEntityState
{
    /// <summary>Active lasts until the mission is collected, and Complete begins then.</summary>
    public enum MissionState { Unassigned, Active, Complete }

    /// <summary>
    /// Decides which field of Condition_Figure is read: figureUID for Character, stringValue1 for
    /// Tag, and intValue1 for the other two.
    /// </summary>
    public enum FigureConditionType { Character, Tag, MinLevel, ShinyRank }

    /// <summary>
    /// Is wants the fact to be true, IsNot wants it false: a false fact with IsNot gives false ==
    /// false, which holds.
    /// </summary>
    static bool Agrees(IsOrNot isOrNot, bool fact) => fact == (isOrNot == IsOrNot.Is);

    public sealed record Condition_TutorialStep
    {
        public CoreGameTutorial.Step step { get; init; }
        public IsOrNot isOrNot { get; init; }

        public bool Holds() => Agrees(isOrNot, CoreGameTutorial.IsTutorialStepComplete(step));
    }

    /// <summary>Written as "Beans Complete", "Beans not Unassigned", or with the days that must have passed: "Beans Complete 2".</summary>
    public sealed record Condition_Mission
    {
        public int missionUID { get; init; } = -1;
        public IsOrNot isOrNot { get; init; }
        public MissionState state { get; init; }
        public int daysAfter { get; init; }

        /// <summary>
        /// "Beans not Complete 2" loses its "not" and leaves three words, which give IsNot,
        /// Complete and 2 days. Without a third word the days are 0.
        /// </summary>
        public static Condition_Mission Parse(string text)
        {
            List<string> words = [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
            // Has to come before the count, which allows for two or three words without the "not".
            bool isDenied = words.Remove("not");
            // The names must match exactly, capitals included. Enum.Parse alone would also accept
            // a number as a state.
            if (words.Count is not (2 or 3) || !Enum.GetNames<MissionState>().Contains(words[1]))
                throw new FormatException("a mission, perhaps \"not\", then Unassigned, Active or Complete, and perhaps days");
            return new()
            {
                missionUID = ContentNames.Mission(words[0]).uid,
                isOrNot = isDenied ? IsOrNot.IsNot : IsOrNot.Is,
                state = Enum.Parse<MissionState>(words[1]),
                daysAfter = words is [_, _, var days] ? int.Parse(days) : 0,
            };
        }

        public bool Holds()
        {
            bool isActive = Player.HasActiveMission(missionUID);
            MissionCompletedData? end = Player.GetMissionCompletedData(missionUID);
            // Unassigned means neither active now nor ever completed.
            if (state == MissionState.Unassigned) return Agrees(isOrNot, !isActive && end is null);
            if (state == MissionState.Active) return Agrees(isOrNot, isActive);
            // The days don't count here: "not Complete" stops holding as soon as there is a
            // completion, even if "Complete 2" has yet to begin.
            if (isOrNot == IsOrNot.IsNot) return end is null;
            // Completed on day 10 with daysAfter 2, it holds from day 12 on; with 0 it holds from
            // day 10 itself.
            return end is not null && Communicator.Today >= end.dayCompleted + daysAfter;
        }
    }

    /// <summary>Whether a mission has collected this very entity. While the mission isn't active, neither Is nor IsNot holds.</summary>
    public sealed record Condition_GUIDCollected
    {
        [NameOf(Named.Mission)] public int missionUID { get; init; } = -1;
        public IsOrNot isOrNot { get; init; }

        /// <summary>
        /// The guid is that of the entity whose state is being tested. The CollectGUIDForMission
        /// action of an event spot adds its own guid to this list.
        /// </summary>
        public bool Holds(string entityGuid) =>
            Player.GetMissionData(missionUID) is { } record && Agrees(isOrNot, record.collectedGUIDs.Contains(entityGuid));
    }

    public sealed record Condition_Item
    {
        [NameOf(Named.Item)] public int itemUID { get; init; } = -1;
        public Comparison comparison { get; init; }
        public int amount { get; init; }

        public bool Holds() => ComparisonUtil.IsComparisonValid(Player.GetItemCount(itemUID), comparison, amount);
    }

    public sealed record Condition_Currency
    {
        public CurrencyType type { get; init; }
        public Comparison comparison { get; init; }
        public int amount { get; init; }

        public bool Holds() => ComparisonUtil.IsComparisonValid(CurrencyGUI.BalanceOf(Player, type), comparison, amount);
    }

    /// <summary>Victories are forgotten each new day.</summary>
    public sealed record Condition_NPCDefeated
    {
        public string npcGuid { get; init; } = "";
        public IsOrNot isOrNot { get; init; }

        public bool Holds() => Agrees(isOrNot, Player.HasDefeatedNPC(npcGuid));
    }

    /// <summary>How many figures of the collection, or of the party, are like this.</summary>
    public sealed record Condition_Figure
    {
        public FigureConditionType type { get; init; }
        public Comparison comparison { get; init; }
        public int count { get; init; } = 1;
        [NameOf(Named.Figure)] public int figureUID { get; init; }
        /// <summary>The least level or shiny rank.</summary>
        public int intValue1 { get; init; }
        /// <summary>The tag.</summary>
        public string stringValue1 { get; init; } = "";
        public bool inParty { get; init; }

        /// <summary>
        /// Counts the matches first and compares that number with count: for MinLevel with
        /// intValue1 10, figures of levels 8, 10 and 14 give 2.
        /// </summary>
        public bool Holds() =>
            ComparisonUtil.IsComparisonValid((inParty ? Player.activeParty : Player.characters).Count(Matches), comparison, count);

        /// <summary>
        /// ShinyRank is handled by the last arm.
        /// </summary>
        bool Matches(Character figure) => type switch
        {
            FigureConditionType.Character => figure.characterDefinition.uid == figureUID,
            FigureConditionType.Tag => figure.characterDefinition.tags.Contains(stringValue1),
            FigureConditionType.MinLevel => figure.level >= intValue1,
            _ => figure.shinyRank >= intValue1,
        };
    }

    public sealed record Condition_Tournament
    {
        public string tournamentName { get; init; } = "";
        public HasOrNot hasOrNot { get; init; }

        /// <summary>
        /// Without a name there is nothing to test, and it holds.
        /// </summary>
        public bool Holds() => tournamentName == "" || Player.HasCompletedTournament(tournamentName) == (hasOrNot == HasOrNot.Has);
    }

    /// <summary>
    /// Active and Complete both mean that the flash has begun; "not Unassigned" is the one that holds only while it runs.
    /// </summary>
    public sealed record Condition_NewsFlash
    {
        [NameOf(Named.News)] public int uid { get; init; } = -1;
        public IsOrNot isOrNot { get; init; }
        public MissionState state { get; init; }

        public bool Holds()
        {
            // No flash is named, so the condition holds whatever the state says.
            if (uid < 0) return true;
            // Without a communicator no flash counts as running, but one that is over is still
            // known from the player.
            bool isRunning = Communicator.instance?.IsActiveNewsFlash(uid) == true;
            bool isOver = Player.HasCompletedNewsFlash(uid);
            // With IsNot, this holds only before the flash has begun.
            if (state != MissionState.Unassigned) return Agrees(isOrNot, isRunning || isOver);
            // Is holds before the flash and IsNot while it runs; once it is over, neither does.
            // Agrees would not do here, as it would let IsNot hold after the end as well.
            return !isOver && isRunning == (isOrNot == IsOrNot.IsNot);
        }
    }
}
