namespace Figwick.Battle;

/// <summary>
/// Nobody whom the story sends takes more than half of a healthy figure with one blow, luck and class apart, or two thirds with one that
/// is seen coming, be it by itself or because other abilities prepare it. Whoever hits too hard gets less attack, or an order of abilities
/// in which the great ones stand low on the bar.
/// </summary>
public sealed class FairBlowCheck : CrossFileCheck
{
    const float MostOfHealth = 1 / 2f, MostWhenSeenComing = 2 / 3f;
    const int RollsPerKind = 5;

    readonly Dictionary<int, int> _health = [];

    public override void Check(CheckedContent content)
    {
        HashSet<string?> sent =
            [.. StoryBook.instance.database.missions.SelectMany(mission => mission.battleConfigs ?? []).Select(target => target.npcGuid)];
        IEnumerable<CityEntityStateNPC> roles =
            content.All<CityEntityNPC>().Where(person => sent.Contains(person.npcGuid)).SelectMany(person => person.states);
        foreach (BattleConfiguration battle in roles.Select(role => role.battleConfig).Where(battle => AreKnown(battle.figures)))
        {
            List<Character> team = [.. battle.figures.Select(figure => new Character(0, BattleConfiguration.WithStats(figure)))];
            Report(battle, team, battle.equippedAccessoryUID);
        }
        foreach (TournamentRound round in content.All<TournamentRound>().Where(round => AreKnown(round.figures)))
            Report(round, round.MakeTeam(), round.accessoryUID);

        void Report(object battle, List<Character> team, int accessoryUID)
        {
            float softening = team.SelectMany(figure => figure.abilities).Select(SofteningFrom).DefaultIfEmpty(1).Max()
                * SofteningFromAccessory(accessoryUID);
            foreach (string mistake in team.SelectMany(figure => FindMistakes(figure, team, softening))) content.Report(battle, mistake);
        }
    }

    /// <summary>Other checks report a figure that doesn't exist.</summary>
    static bool AreKnown(IEnumerable<TournamentRoundFigureData> figures) =>
        figures.All(figure => GameManager.instance.characterDatabase.GetCharacter(figure.characterUID) is not null);

    /// <param name="softening">What the team can multiply a blow by.</param>
    IEnumerable<string> FindMistakes(Character figure, List<Character> team, float softening)
    {
        string name = figure.characterDefinition.characterName;
        int[] unknown = [.. figure.abilityUIDs.Except(figure.abilities.Select(ability => ability.uid))];
        foreach (int uid in unknown)
            yield return $"{name} hasn't learnt ability {uid}, {GameManager.instance.abilityDatabase.GetAbility(uid)?.abilityName}";
        // The figure then keeps its kind's own order, and its blows would be judged at places on the bar that nobody chose for them.
        if (unknown.Length > 0) yield break;
        // The team is meant for opponents of its own level.
        int health = HealthAt(team.Max(member => member.level));
        // Last, it takes its own form again.
        foreach (string form in (List<string>)[.. figure.characterDefinition.transformations.Select(form => form.id), ""])
        {
            figure.Transform(form);
            // Team mates help too, since most of what prepares a blow outlasts a swap.
            int power = team.Sum(helper => helper.abilities.Sum(ability => PowerFrom(helper, ability, figure)));
            foreach (AbilityData ability in figure.abilities)
            {
                int blow = BlowOf(figure, ability);
                if (blow == 0) continue;
                int most = (int)(health * (IsSeenComing(ability) ? MostWhenSeenComing : MostOfHealth));
                int prepared = (int)MathF.Ceiling(softening * (blow + power));
                int mostPrepared = (int)(health * MostWhenSeenComing);
                if (blow > most)
                    yield return $"{name} takes {blow} of {health} health with {ability.abilityName}, and may take {most} "
                        + "in a mission or a tournament: lower its attack, or put the ability lower on the bar";
                else if (prepared > mostPrepared)
                    yield return $"{name} takes {prepared} of {health} health with {ability.abilityName} once the team has prepared it, "
                        + $"and may take {mostPrepared} in a mission or a tournament: lower its attack, put the ability lower on the bar, "
                        + "or leave out what prepares it";
            }
        }
    }

    /// <summary>A cast, lamps, a channel or a ripening bomb leave time for a swap, a guard, or a blow that breaks it off.</summary>
    static bool IsSeenComing(AbilityData ability) => ability is
        { castTime: > 0 } or { numChargesRequired: > 1 } or { channelingData.speed: > 0 } or { statusEffect: StatusEffectName.RemoteBomb };

    static int BlowOf(Character figure, AbilityData ability)
    {
        int place = figure.GetAbilityPosition(ability);
        if (ability.tossObjects.Count > 0)
            return ability.tossObjects.Max(thrown => VYGAbilityCalculator.CalculateTossObjectDamage(
                thrown, figure, place, useAttackStat: true, useAttackModifier: true, useTempBonus: false));
        // A bomb is ripe when it hurts most.
        bool isBomb = ability.statusEffect == StatusEffectName.RemoteBomb;
        AbilityData blow = isBomb ? GameManager.instance.abilityDatabase.GetAbility(ability.intValue1)! : ability;
        return blow.type != AbilityType.Attack ? 0 : VYGAbilityCalculator.CalculateDamage(
            blow, figure, place, useAttackStat: true, useAttackModifier: true, useTempBonus: false,
            useShiny: figure.IsAbilityShiny(ability), useRangedIntValue2: isBomb, minDamage: 0);
    }

    /// <summary>What an ability of the helper adds to the striker's next blow. What lasts adds up; the rest counts once.</summary>
    static int PowerFrom(Character helper, AbilityData ability, Character striker)
    {
        if (ability.type != AbilityType.StatusEffect || ability.targetType != TargetType.Friendly) return 0;
        float place = helper.GetAbilityPosition(ability) / 100f;
        return ability.statusEffect switch
        {
            StatusEffectName.TeamStatBuff when ability.statType == CharacterStatType.Attack =>
                VYGAbilityCalculator.CalculateTeamStatBonus(ability.GetStatusEffectData(), helper, helper.GetAbilityPosition(ability)),
            // This buff stays with its figure.
            StatusEffectName.CharacterStatBuff when ability.ownStatType == CharacterStatType.Attack && helper == striker =>
                ability.intValue1 * Math.Max(1, ability.numUses),
            StatusEffectName.BuffDropper when ability.beatBoxType == BeatBoxType.AttackUp =>
                (int)(ability.rangedFloatValue1.GetInterpolatedValue(place) / ability.rangedFloatValue2.GetInterpolatedValue(place))
                * GameManager.instance.gameSettings.bonusDropSettings.GetBlueFireTier(helper.level).bonus,
            _ => 0,
        };
    }

    /// <summary>What an ability multiplies the next blow by. A second such effect takes the first one's place.</summary>
    static float SofteningFrom(AbilityData ability) => ability switch
    {
        { targetType: not TargetType.Enemy } => 1,
        { statusEffect: StatusEffectName.AmplifyDamage } => ability.floatValue2,
        { secondaryStatusEffect: StatusEffectName.AmplifyDamage, secondaryStatusEffectData: { } data } => data.floatValue2,
        _ => 1,
    };

    /// <summary>An accessory's effect works beside that of an ability.</summary>
    static float SofteningFromAccessory(int uid) =>
        (GameManager.instance.itemDatabase.GetItem(uid) as AccessoryItemDefinition)?.effects
            .Where(effect => effect.statusEffect == StatusEffectName.AmplifyDamage).Select(effect => effect.statusEffectData!.floatValue2)
            .DefaultIfEmpty(1).Max() ?? 1;

    /// <summary>The health of a middling figure among all that can be bought.</summary>
    int HealthAt(int level)
    {
        if (_health.TryGetValue(level, out int known)) return known;
        List<int> all = [..
            from kind in GameManager.instance.characterDatabase.characters
            where kind is { canUseInBattle: true, isSecret: false }
            from seed in Enumerable.Range(0, RollsPerKind)
            let figure = new TournamentRoundFigureData { characterUID = kind.uid, level = level }.WithStats(seed)
            orderby figure.hitPoints
            select figure.hitPoints];
        return _health[level] = all[all.Count / 2];
    }
}
