/*
 * Chooses opponents, teams and accessories for a mission's battles and plays them step by step.
 * Challenge records the mission in _fightsFor before it starts a battle, and Fight reads it to see
 * which targets are open and which accessory to use. TryToUse makes the single moves that such
 * targets ask for, before the battle is won. Without a mission in _fightsFor, Fight leaves the
 * trying of things to the sparring, if there is any.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Figures;
using Figwick.Story;
using ConditionType = Figwick.Battle.BattleCondition.ConditionType;
using TargetType = Figwick.Story.MissionTypeConfigBattle.TargetType;

namespace Figwick.Game.Tests.Story;

// Whom a mission wants fought, with what, and what must be done before the winning blow.
sealed partial class StoryPlayer
{
    /// <summary>The mission for which the last battle was begun.</summary>
    Mission? _fightsFor;

    /// <summary>
    /// The counts in the record run parallel to battleConfigs, index by index. A target of 3 is
    /// open at a count of 2 and closed at 3. A mission without a record has none open.
    /// </summary>
    static IEnumerable<MissionTypeConfigBattle> OpenTargets(Mission mission) =>
        Player.GetMissionData(mission.uid) is not { } record ? []
        : (mission.battleConfigs ?? []).Where((target, i) => record.configBattleCounts[i] < target.count);

    /// <summary>
    /// The person must have figures, offer a battle and be named by the mission or suit an open
    /// target. Somebody already defeated qualifies only while the active daily mission needs them.
    /// </summary>
    static bool IsWantedOpponent(CityEntityNPC person, Mission mission) =>
        person.activeState is CityEntityStateNPC { hasFigures: true } role
        && (role.mainConversation is { triggersBattle: true } || HasButton(person, ConvoButtonType.Battle))
        && (!Player.HasDefeatedNPC(person.npcGuid) || person.NeededInActiveDailyMission())
        && (person.npcDefinition!.name == mission.targetMsg
            || OpenTargets(mission).Any(target => target.IsNPCValidTarget(person.npcDefinition) || WillAnybodyDo(target)));

    /// <summary>
    /// Targets that don't depend on who is fought. Those about accessories and batteries need an
    /// active accessory.
    /// </summary>
    static bool WillAnybodyDo(MissionTypeConfigBattle target) => target.targetType switch
    {
        TargetType.BeVictorious or TargetType.UseTofu => true,
        TargetType.UseAccessory or TargetType.CollectBatteries => Player.activeAccessories.Count > 0,
        _ => false,
    };

    /// <summary>Battles in the versus hall. The player fights the computer there, which always has time.</summary>
    IEnumerable<Errand> VersusBattles(Mission mission) =>
        from door in VersusHalls
        where OpenTargets(mission).Any(target => target.targetType == TargetType.WinPVPBattle)
        select new Errand($"{mission.Name}: fight the computer", () =>
        {
            EnterVersusHall(door);
            FightComputer([.. Player.characters.OrderByDescending(Strength).Take(3)]);
        }, BringsGifts: true);

    /// <summary>
    /// Figures that meet the mission's conditions, and those of any other that is about this opponent: they refuse to fight anybody else.
    /// None when the player hasn't got them, or an accessory.
    /// </summary>
    List<Character>? FindTeam(Mission mission, CityEntityNPC opponent)
    {
        // Union adds the mission itself if it isn't among the others, and never twice, so its
        // conditions aren't counted double.
        IEnumerable<Mission> missions = Unfinished.Where(other => IsAbout(other, opponent)).Union([mission]);
        BattleCondition[] conditions = [.. missions.SelectMany(one => one.battleConditions ?? [])];
        // Meeting more conditions goes before strength: a weak figure that meets two is taken
        // ahead of a strong one that meets one.
        List<Character> team = [.. Player.characters.OrderByDescending(figure => conditions.Count(wanted => wanted.IsMetBy(figure))).ThenByDescending(Strength).Take(3)];
        return conditions.All(IsMet) ? team : null;

        // intValue1 is the accessory's id in one case and the number of figures needed in the
        // other. A figure may count towards several conditions.
        bool IsMet(BattleCondition wanted) => wanted.conditionType == ConditionType.Accessory
            ? Player.HasAcquiredAccessory(wanted.intValue1) : team.Count(wanted.IsMetBy) >= wanted.intValue1;
    }

    /// <summary>
    /// Unlike OpenTargets this ignores the counts: until the mission is completed, a target already
    /// reached still ties the opponent to it.
    /// </summary>
    static bool IsAbout(Mission mission, CityEntityNPC opponent) => Player.GetMissionData(mission.uid) is { completed: false }
        && (mission.battleConfigs ?? []).Any(target => target.IsNPCValidTarget(opponent.npcDefinition!));

    /// <summary>-1 when it needs none.</summary>
    static int AccessoryFor(Mission mission) =>
        mission.battleConditions?.FirstOrDefault(wanted => wanted.conditionType == ConditionType.Accessory)?.intValue1
        ?? (OpenTargets(mission).Any(target => target.targetType is TargetType.UseAccessory or TargetType.CollectBatteries)
            ? Player.activeAccessories.FirstOrDefault(-1) : -1);

    void Challenge(CityEntityNPC person, Mission mission, List<Character> team)
    {
        _fightsFor = mission;
        GatherParty(team);
        // An id of 0 is valid, only -1 means none. The others are taken off first, so that the
        // wanted one alone is equipped.
        if (AccessoryFor(mission) is >= 0 and var accessory && !Player.IsAccessoryEquipped(accessory))
        {
            Player.UnequipAllAccessories();
            Player.AddToEquippedAccessories(accessory);
        }
        Choose(person, ConvoButtonType.Battle);
    }

    /// <summary>Whether anything of a battle is on the screen.</summary>
    bool Fight()
    {
        // Lessons come before anything else, and a fair fighter skips the trials below.
        if (HeedLesson()) return true;
        if (IsFair) return FightFairly();
        if (BattleController.instance is { isBattleRunning: true, waiting: false } battle)
        {
            if (_fightsFor is null && _sparring?.TrySomething(battle) == true) return true;
            // TryToUse acts, and Any stops at the first target that made a move, so a call makes
            // one move at most. When none does, the battle goes on to be won.
            if (_fightsFor is not null && OpenTargets(_fightsFor).Any(target => TryToUse(target.targetType, battle))) return true;
        }
        // Reached only when there is nothing left to try at this moment.
        if (EarnsAll) return FightFairly();
        return _game.FightUnfairly(_fightsFor is not null ? AccessoryFor(_fightsFor) : DoesEverything ? AccessoryToTake() : -1);
    }

    /// <summary>
    /// Makes the next move towards using something. What a hit would drop by chance, or time would charge, is simply there.
    /// </summary>
    public bool TryToUse(TargetType thing, BattleController battle)
    {
        BattleObjectManager objects = BattleObjectManager.instance;
        AccessoryBattleButton accessory = battle.playerSide.accessoryButton;
        // True means that a move was made and the caller should come back. A case whose guard
        // fails ends in the default, so false lets the battle go on.
        switch (thing)
        {
            case TargetType.UseTofu:
                // A bubble that is already there is tapped. Otherwise a pickup is dropped and
                // collected, and a later call looks for the bubble again.
                if (objects.GetObject<TofuBubble>() is { } bubble) TapIfThere(bubble.Object);
                else PickUp<TofuPickup>(() => objects.SpawnTofuAt(default, isPlayerTofu: true));
                return true;
            case TargetType.CollectBatteries when accessory.isInitialized:
                PickUp<BatteryPickup>(() => objects.SpawnBatteryAt(default, isPlayerBattery: true));
                return true;
            // An accessory at work is left alone, so it isn't charged and tapped again before it
            // is done.
            case TargetType.UseAccessory when accessory is { isInitialized: true, accessory.isAtWork: false }:
                accessory.AddChargeHealthPercentage(100, triggerElectricityFX: false, shake: false);
                TapIfThere(accessory.Object);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// The game runs on between drop and tap, and the pickup is looked up only then: if it has gone
    /// by that time, the tap is left out.
    /// </summary>
    void PickUp<T>(Action drop) where T : FloatingPickup
    {
        drop();
        _game.Run(0.3f);
        if (BattleObjectManager.instance.GetObject<T>() is { } pickup) TapIfThere(pickup.Object);
        _game.Run(1.5f);
    }
}
