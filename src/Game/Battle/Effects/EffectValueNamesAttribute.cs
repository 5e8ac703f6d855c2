/*
 * Turns the text in Tables into rows, and finds for an XML element of content the row that says
 * which names it may write, which fields take them and which needed ones are absent. ReadTables
 * fills _rows once, when the type is initialised. For each element, FindRow works out a table and
 * a kind from the element's name, its surroundings and its enum attributes, and Find looks for the
 * closest row. NamesFor hands out the row's Fields, and FindMissing checks its Needed groups. A
 * kind without a row ends in a FormatException.
 */
using System.Xml.Linq;

namespace Figwick.Battle;

/// <summary>
/// Which values each ability, chip and accessory effect reads, and under what names authors know them. Times are in seconds, and a
/// "part" goes from 0 to 1. Whoever lets an effect read another value adds it here.
/// </summary>
public sealed class EffectValueNamesAttribute : ValueNamesAttribute
{
    /// <summary>
    /// Each line has the kinds that it is for, then each name that content writes, with the field that takes its value. A line that is
    /// indented further continues the one above. Content must give each value, but for those with a question mark; of two with a stroke
    /// between them one is enough.
    /// </summary>
    const string Tables = """
        ability
          Attack: damage=rangedIntValue1
          Attack MultiHit: damage=rangedIntValue1 hits=intValue2
          Attack LifeSteal: damage=rangedIntValue1 stolenPart=floatValue1 leastStolen=intValue2
          Attack RemoteBomb: damage=rangedIntValue1 ripeDamage=rangedIntValue2 ripensIn=floatValue1 placedBy=intValue1
              explosion?=stringValue1 explosionSound?=stringValue2
          Attack TossObject:
          Heal: health=rangedIntValue1
          ActionMeter Speed, ActionMeter Block: part=floatValue1 duration=floatValue2
          ActionMeter SpeedBonus: steps=intValue1 duration=floatValue2
          ActionMeter Disable: duration=floatValue2
          ActionMeter Fill: part=floatValue1
          ActionMeter Fill AbilityScript_BatteryDrain: part=rangedFloatValue1
          DropBuff Heal: health=rangedIntValue1 offset?=vector3Value1
          DropBuff AttackUp: damage=rangedIntValue1 offset?=vector3Value1
          DropBuff Random: health=rangedIntValue1 damage=rangedIntValue2 offset?=vector3Value1
          Transformation: form?=stringValue1
          Custom AbilityScript_Tofu: from?=stringValue1 offset?=vector3Value1
          Custom:
          AbilityBlocker, ActionMeterDisabler, ActionMeterFreeze, Cute, Flight: duration=rangedFloatValue1
          HealAndBuffBlocker, Immunity, KnockedOut: duration=rangedFloatValue1
          ActionMeterDepleter: part=rangedFloatValue1 times?=intValue1 interval?=floatValue2
          ActionMeterElectrify: duration=rangedFloatValue1 holdDuration=rangedFloatValue2 interval=rangedFloatValue3
          ActionMeterFiller: part=floatValue1
          ActionMeterHack: duration=rangedFloatValue1 leastFactor=rangedFloatValue2 greatestFactor=rangedFloatValue3
              interval=floatValue2 blockDuration=rangedFloatValue4
          ActionMeterSpeedModifier: steps=intValue1 duration=rangedFloatValue1
          AmplifyDamage: factor=floatValue2 duration=rangedFloatValue1 shieldPrefab?=stringValue1 weaknessPrefab?=stringValue2
          AttackDrone, Poison: damage=rangedIntValue1 duration=floatValue1 interval=floatValue2 prefab=stringValue1
          AttackMinion: minion?=minionType damage=rangedIntValue1 duration=floatValue1
          BuffDropper: beatBoxType health=rangedIntValue1 duration=rangedFloatValue1 interval=rangedFloatValue2 prefab?=stringValue1
          BuffDropper AttackUp: beatBoxType duration=rangedFloatValue1 interval=rangedFloatValue2 prefab?=stringValue1
          CharacterStatBuff: statType=ownStatType amount=intValue1|part=floatValue1
          Counterattack: duration=rangedFloatValue1 absorbedPart=rangedFloatValue2 returnedPart=rangedFloatValue3 strike=stringValue1
          Cuteness: duration=rangedFloatValue1 stunDuration=floatValue2
          Fear: statType=ownStatType ownAmount=rangedIntValue1 enemyAmount=rangedIntValue2
          HealOverTime: health=intValue1 interval=floatValue2 duration=floatValue1
          ProtectionBubble: duration=rangedFloatValue1 strength=floatValue2 health?=rangedIntValue1 prefab?=stringValue1
          RemoteBomb: firedBy=intValue1 placedBy=intValue2 prefab?=stringValue1
          Root: duration=rangedFloatValue1 prefab?=stringValue1
          Smokescreen: duration=rangedFloatValue1 dodgePart=floatValue2 counterDamage?=intValue1 prefab=stringValue1
          TeamStatBuff Attack, TeamStatBuff Luck: statType amount=rangedIntValue1|part=floatValue1
              duration=rangedFloatValue1 outlastsUse?=boolValue1
          TeamStatBuff Dodge: statType amount=intValue1|part=floatValue1 duration=rangedFloatValue1 outlastsUse?=boolValue1
        shine
          None, DropTofu, IgnoreInterrupt, NoBarCost, AddPiercingDamage, InstantCast:
          AddStatusEffect: statusEffectData
          DropBuff Heal: beatBoxType health=rangedIntValue1
          DropBuff AttackUp: beatBoxType
          Attack MultiHit: damage=rangedIntValue1
          Attack RemoteBomb: damage=rangedIntValue1 ripeDamage=rangedIntValue2 ripensIn=floatValue1
        second effect
          AttackDrone, Poison: duration=floatValue1 interval=floatValue2 prefab=stringValue1
        item
          StatBonus: statType amount=intValue
          StatMultiplier: statType part=floatValue
          Cute, KnockedOut, ActionMeterDisabler: duration=floatValue
          ActionMeterSpeedModifier: steps=intValue duration=floatValue
          TeamStatBuff Attack, TeamStatBuff Luck, TeamStatBuff Dodge: statType amount=intValue
          AbilityBlocker, AttackDrone, AttackMinion, BuffDropper, Cuteness, Smokescreen: statusEffectData
        chip
          ActionMeter SpeedBonus: steps=intValue duration=floatValue
          CastTimeMultiplier, AccessoryChargeTimeMultiplier, GoBonus, AddAccessoryCharge: part=floatValue
          StunResistanceChance, InstantCastChance: chance=floatValue
          CoinDropChance, TofuDropChance: percent=intValue
          ModifySpecificTofuRollChance: tofu=tofuType weight=intValue2
          DropCoins: coins=intValue
          CancelInterrupt:
          DoDamage: damage=intValue
          DoHeal: health=intValue
          ModifyHealResult: factor=floatValue health?=intValue
          HealOverTime: statusEffectData
        accessory
          ActionMeter SpeedBonus: steps=intValue
          ActionMeter Fill: part=floatValue color?=colorValue
          DoDamage: damage=intValue impact=impactType figures=intValue3 canFell?=boolValue
          DoAccessoryDamage: damage=intValue
          HandleDamage: part=floatValue
          DropItem: dropsHearts?=boolValue heartWeight?=intValue dropsFire?=boolValue2 fireWeight?=intValue2
              dropsTofu?=boolValue3 tofuWeight?=intValue3 dropsBatteries?=boolValue4 batteryWeight?=intValue4
          Cuteness: duration=floatValue
          OmrikCoin: steps=intValue omrikSteps=intValue2 duration=floatValue
          ActionMeterDepleter, ActionMeterElectrify, ActionMeterFiller, ActionMeterFreeze, AmplifyDamage: statusEffectData
          CharacterStatBuff, Counterattack, HealAndBuffBlocker, Immunity, ProtectionBubble, Root: statusEffectData
        item's statusEffectData
          AbilityBlocker: duration=floatValue1
          AttackDrone: damage=intValue1 duration=floatValue1 interval=floatValue2 prefab=stringValue1
          AttackMinion: minion?=minionType damage=intValue1 duration=floatValue1
          BuffDropper: beatBoxType health=intValue1 duration=floatValue1 interval=floatValue2 prefab?=stringValue1
          BuffDropper AttackUp: beatBoxType duration=floatValue1 interval=floatValue2 prefab?=stringValue1
          Smokescreen: duration=floatValue1 dodgePart=floatValue2 counterDamage?=intValue1 prefab=stringValue1
        chip's statusEffectData
          Cuteness: duration=floatValue1
          HealOverTime: health=intValue1 interval=floatValue2 duration=floatValue1
        accessory's statusEffectData
          ActionMeterDepleter: part=floatValue1 times?=intValue1 interval?=floatValue2
          ActionMeterElectrify: duration=floatValue1 interval=rangedFloatValue1 holdDuration=floatValue2
          ActionMeterFiller: part=floatValue1
          ActionMeterFreeze: duration=floatValue1 part=floatValue2
          AmplifyDamage: factor=floatValue2 duration=floatValue1
          CharacterStatBuff: statType amount=intValue1|part=floatValue1
          Counterattack: damage=intValue1 duration=floatValue1 strike=stringValue1 strikeSound?=stringValue2
          HealAndBuffBlocker, Immunity: duration=floatValue1
          ProtectionBubble: duration=rangedFloatValue1 strength=floatValue2 health?=intValue1 prefab?=stringValue1
          Root: duration=floatValue1 prefab?=stringValue1
        """;

    /// <summary>The table in which a kind is looked up when the first table has no row for it.</summary>
    static readonly Dictionary<string, string> _widerTables = new()
    {
        ["shine"] = "ability", ["second effect"] = "ability", ["chip"] = "item", ["accessory"] = "item",
        ["chip's statusEffectData"] = "item's statusEffectData", ["accessory's statusEffectData"] = "item's statusEffectData",
    };
    /// <summary>
    /// The key ("ability", "Attack MultiHit") leads to damage=rangedIntValue1, hits=intValue2 and
    /// damageType=damageType. Upper and lower case must match the text of Tables.
    /// </summary>
    static readonly Dictionary<(string Table, string Kind), Row> _rows = ReadTables();
    /// <summary>
    /// Must stay below _rows, since static fields are set in the order in which they are written.
    /// </summary>
    static readonly HashSet<string> _nameless = [.. _rows.Values.SelectMany(static row => row.Fields.Values)];

    /// <summary>
    /// True for a field as soon as one row of any table fills it, even where content writes it
    /// under the field's own name, as with statType.
    /// </summary>
    public override bool IsNameless(string field) => _nameless.Contains(field);

    /// <summary>
    /// Returns the dictionary that is kept in _rows, not a copy, and the kinds listed on one line
    /// share it.
    /// </summary>
    public override IReadOnlyDictionary<string, string> NamesFor(XElement written) => FindRow(written).Fields;

    /// <summary>
    /// Runs only as the result is enumerated, so the FormatException for an unknown kind also comes
    /// then, and not at the call.
    /// </summary>
    public override IEnumerable<string> FindMissing(XElement written)
    {
        // The effect around a faction's own values says which stat they are for.
        bool isForFaction = written.Name.LocalName == nameof(ModChipEffectFactionOverride);
        // A name counts as given if there is an attribute or a child element called so, whatever
        // it holds. For the group of amount and part, one of them is enough; if both are absent,
        // the result is one string, amount" or "part, without the outermost quotes.
        foreach (string[] names in FindRow(written).Needed.Where(names => !isForFaction || names is not ["statType"]))
            if (!Array.Exists(names, name => written.Attribute(name) is not null || written.Element(name) is not null))
                yield return string.Join("\" or \"", names);
        // Left out, the target would be the effect's own side.
        bool isAimed = written.Name.LocalName == nameof(AbilityData)
            || Choice<ModChipEffectType>(written, "effectType") is "DoDamage" or "DoAccessoryDamage";
        if (isAimed && written.Attribute("targetType") is null) yield return "targetType";
        // The attribute only says which effect it is, while its values stand in the child element.
        // That element has a row of its own, so its values aren't checked here.
        if (written.Attribute("secondaryStatusEffect") is not null && written.Element("secondaryStatusEffectData") is null)
            yield return "secondaryStatusEffectData";
    }

    /// <summary>
    /// The element's name decides where its kind is written: on itself, on its parent, or on the
    /// chip or accessory effect around it. An element that fits no case and has no such effect
    /// around it makes First throw an InvalidOperationException.
    /// </summary>
    static Row FindRow(XElement written)
    {
        // Null if the element is the root. The case for AbilityData doesn't touch it, but those
        // for the shine and the second effect need it.
        XElement above = written.Parent!;
        switch (written.Name.LocalName)
        {
            case nameof(AbilityData):
                return Find("ability", KindOfAbility(written, written));
            case "shinyEffect":
                // A shine that modifies values has no kind of its own and takes that of the
                // ability around it, or of the ability's second effect. A shine that drops
                // something reads beatBoxType from itself, whereas an ability reads buffDropType.
                return Choice<AbilityShinyEffectType>(written, "effectType") switch
                {
                    nameof(AbilityShinyEffectType.ModifyAbilityValues) => Find("shine", KindOfAbility(above, written)),
                    nameof(AbilityShinyEffectType.ModifySecondaryStatusEffect) =>
                        Find("second effect", KindOfStatus(above, "secondaryStatusEffect", written)),
                    nameof(AbilityShinyEffectType.DropBuff) => Find("shine", $"DropBuff {Choice<BeatBoxType>(written, "beatBoxType")}"),
                    var kind => Find("shine", kind),
                };
            case "secondaryStatusEffectData":
                return Find("second effect", KindOfStatus(above, "secondaryStatusEffect", written));
            // Must be caught before the search below, which looks for a chip or accessory effect
            // and would find none around an ability's shine.
            case "statusEffectData" when above.Name.LocalName == "shinyEffect":
                return Find("second effect", KindOfStatus(above, "statusEffect", written));
        }
        // A faction's own values are read like those of the effect around them.
        XElement effect = written.AncestorsAndSelf().First(static one =>
            one.Name.LocalName is nameof(ModChipEffect) or nameof(AccessoryItemEffect));
        // The table "item" is never named here. Its rows are reached only through _widerTables,
        // when "chip" or "accessory" has none that fits.
        string item = effect.Name.LocalName == nameof(ModChipEffect) ? "chip" : "accessory";
        return written.Name.LocalName == "statusEffectData"
            ? Find($"{item}'s statusEffectData", KindOfStatus(effect, "statusEffect", written)) : Find(item, KindOfItemEffect(effect));
    }

    /// <param name="written">The ability or its shine, which says again which stat it means.</param>
    static string KindOfAbility(XElement ability, XElement written)
    {
        string type = Choice<AbilityType>(ability, "type");
        // Only types whose values depend on a further choice get a second word. A status effect is
        // named by its own kind instead, so an ability that casts Root is looked up as "Root".
        string kind = type switch
        {
            nameof(AbilityType.Attack) => $"{type} {Choice<DamageType>(ability, "damageType")}",
            nameof(AbilityType.ActionMeter) => $"{type} {Choice<ActionMeterEffect>(ability, "actionMeterEffect")}",
            nameof(AbilityType.DropBuff) => $"{type} {Choice<BeatBoxType>(ability, "buffDropType")}",
            nameof(AbilityType.StatusEffect) => KindOfStatus(ability, "statusEffect", written),
            _ => type,
        };
        // The script comes last, so it is the first word that Find drops. With
        // AbilityScript_BatteryDrain, "ActionMeter Fill" has a row of its own, where part goes to
        // rangedFloatValue1; with a script that no row names, the plain row applies and part goes
        // to floatValue1.
        return $"{kind} {(string?)ability.Attribute("scriptName")}".TrimEnd();
    }

    /// <summary>
    /// The owner's attribute names the effect, while the stat or the beat box is read from the
    /// element that holds the values. The second word matters: amount goes to intValue1 for the
    /// ability kind "TeamStatBuff Dodge", but to rangedIntValue1 for "TeamStatBuff Attack".
    /// </summary>
    static string KindOfStatus(XElement owner, string attribute, XElement written)
    {
        string effect = Choice<StatusEffectName>(owner, attribute);
        return effect switch
        {
            nameof(StatusEffectName.TeamStatBuff) => $"{effect} {Choice<CharacterStatType>(written, "statType")}",
            nameof(StatusEffectName.BuffDropper) => $"{effect} {Choice<BeatBoxType>(written, "beatBoxType")}",
            _ => effect,
        };
    }

    /// <summary>
    /// Effects that apply a status are looked up by that status, with the stat or beat box read
    /// from the effect itself, even when a faction's values are being looked up.
    /// </summary>
    static string KindOfItemEffect(XElement effect) => Choice<ModChipEffectType>(effect, "effectType") switch
    {
        nameof(ModChipEffectType.StatusEffect) => KindOfStatus(effect, "statusEffect", effect),
        nameof(ModChipEffectType.ActionMeter) => $"ActionMeter {Choice<ActionMeterEffect>(effect, "actionMeterEffect")}",
        var type => type,
    };

    /// <summary>The value that the attribute names. If the attribute isn't written, that is the first value of its type.</summary>
    static string Choice<T>(XElement written, string attribute) where T : struct, Enum =>
        (string?)written.Attribute(attribute) ?? $"{default(T)}";

    /// <summary>The row that says most about the kind: "Attack MultiHit" before "Attack".</summary>
    static Row Find(string table, string kind)
    {
        // Drops one word from the end each time. With a single word left, LastIndexOf gives -1,
        // which Max turns into 0, so the text becomes empty and the loop ends.
        for (string words = kind; words != ""; words = words[..Math.Max(0, words.LastIndexOf(' '))])
        {
            if (_rows.TryGetValue((table, words), out Row? row)) return row;
            // The wider table is tried before a word is dropped, so a fuller match there wins over
            // a shorter one in the table itself. For a shine, "Attack LifeSteal" has no row under
            // "shine" and is found under "ability" with both words.
            if (_widerTables.TryGetValue(table, out string? wider) && _rows.TryGetValue((wider, words), out row)) return row;
        }
        throw new FormatException($"no {table} does anything with {kind}: {nameof(EffectValueNamesAttribute)} has no row for it");
    }

    /// <summary>Where the item's description tells a value: with damagePlace="0", its "{0}" is the damage.</summary>
    static void AddPlaces(Dictionary<string, string> fields)
    {
        // Goes over a copy, since adding to a dictionary while enumerating it throws. From
        // damage=intValue comes damagePlace=effectOrderIntVal; tofuWeight=intValue3 gets no place,
        // as only the two plain fields are compared.
        foreach ((string name, string field) in fields.ToArray())
            if (field == nameof(ModChipEffect.intValue)) fields[name + "Place"] = nameof(ModChipEffect.effectOrderIntVal);
            else if (field == nameof(ModChipEffect.floatValue)) fields[name + "Place"] = nameof(ModChipEffect.effectOrderFloatVal);
        // Added to every row passed in, even one without values such as CancelInterrupt.
        fields["probabilityPlace"] = nameof(ModChipEffect.effectOrderIntVal);
    }

    static Dictionary<(string Table, string Kind), Row> ReadTables()
    {
        Dictionary<(string, string), Row> rows = [];
        string table = "";
        // Rows are indented by two spaces within the text and continuations by six, so only a
        // continuation matches a line break with four spaces and is joined to the row above.
        // Trimming then removes the indentation of the rest. A row indented by four or more would
        // be swallowed by the one before it.
        foreach (string line in Tables.Replace("\n    ", " ").Split('\n', StringSplitOptions.TrimEntries))
        {
            // A row needs exactly one colon, even if no values follow it. A line with none, or
            // with more than one, is taken as the name of the table for the rows below.
            if (line.Split(':') is not [var kinds, var values])
            {
                table = line;
                continue;
            }
            Row row = ReadRow(values);
            // Done once per line, before the row is stored under its kinds. The statusEffectData
            // tables are left out, so their elements get no names for places.
            if (table is "item" or "chip" or "accessory") AddPlaces(row.Fields);
            foreach (string kind in kinds.Split(", "))
            {
                // All kinds on a line share this one object, so a name added for one of them holds
                // for the others too. A kind that is repeated in the same table replaces the
                // earlier row.
                rows[(table, kind)] = row;
                // Lets content write the attribute that chose the row under its own name, such as
                // damageType for "Attack MultiHit". It isn't added to Needed, because Choice has a
                // default for it.
                if (ChoiceBehind(kind) is { } choice) row.Fields[choice] = choice;
            }
        }
        return rows;
    }

    static Row ReadRow(string values)
    {
        var row = new Row([], []);
        foreach (string value in values.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // From amount=intValue1|part=floatValue1 come two pairs, and both names go into
            // Fields. A word without an equals sign, such as statType, is a pair of one, so its
            // first and last parts are the same and the name leads to itself.
            string[][] pairs = [.. value.Split('|').Select(static one => one.Split('='))];
            foreach (string[] pair in pairs) row.Fields[pair[0].TrimEnd('?')] = pair[^1];
            // Names with a stroke between them form one group, and only the first is asked for a
            // question mark. An optional value stays in Fields without the mark but gets no group,
            // so FindMissing never reports it.
            if (!pairs[0][0].EndsWith('?')) row.Needed.Add([.. pairs.Select(static pair => pair[0])]);
        }
        return row;
    }

    /// <summary>What else, beside its type, says that an element is of this kind. Other types don't read it.</summary>
    static string? ChoiceBehind(string kind) => kind.Split(' ')[0] switch
    {
        nameof(AbilityType.Attack) => "damageType",
        nameof(AbilityType.ActionMeter) => "actionMeterEffect",
        nameof(AbilityType.DropBuff) => "buffDropType",
        nameof(AbilityShinyEffectType.AddStatusEffect) => "statusEffect",
        var word => Enum.TryParse<StatusEffectName>(word, out _) ? "statusEffect" : null,
    };

    /// <param name="Fields">The fields that take the values, by the names that content writes.</param>
    /// <param name="Needed">Groups of names. Content must write at least one name of each group.</param>
    sealed record Row(Dictionary<string, string> Fields, List<string[]> Needed);
}
