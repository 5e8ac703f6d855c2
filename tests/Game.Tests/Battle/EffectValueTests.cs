/*
 * Gives each status effect in four ways, as an ability's own effect, an attack's secondary one, a
 * chip's and an accessory's, and changes one number at a time. ChangeEach writes the record as XML
 * to look up its row of names and sets the fields, and Watch gives the effect and prints the
 * numbers it holds. Two equal prints mean that the field isn't read. One battle serves all runs,
 * so each run must take its effects away again. Mistakes are gathered and reported together at the
 * end.
 */
using System.Reflection;
using System.Xml.Linq;
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>
/// Authors give a status effect its values by names, and a table says in which field each of them lands. If the code read another field,
/// the effect would do nothing, and the content check couldn't tell. So each number is changed here, and the effect must change with it.
/// </summary>
public sealed class EffectValueTests : IDisposable
{
    const int AnyAccessory = 100;

    /// <summary>
    /// Ranges have equal ends, so that a random draw from them can't make two runs differ. Fields
    /// of types that aren't listed here are left out of the check.
    /// </summary>
    static readonly Dictionary<Type, (object One, object Other)> _numbers = new()
    {
        [typeof(int)] = (2, 4), [typeof(float)] = (2f, 4f), [typeof(bool)] = (true, false),
        [typeof(RangedInt)] = (new RangedInt(2, 2), new RangedInt(4, 4)),
        [typeof(RangedFloat)] = (new RangedFloat(2, 2), new RangedFloat(4, 4)),
    };

    readonly Duel _duel = new(teamSize: 1, battle => battle.accessoryUID = AnyAccessory, new AbilityData { uid = 9900 });
    readonly List<StatusEffect> _made = [];
    /// <summary>
    /// A set, because the same mistake comes up once for each of the two stats and its text doesn't
    /// name the stat.
    /// </summary>
    readonly HashSet<string> _mistakes = [];

    /// <summary>
    /// An effect may land on the user or the target, and on the bar or the figure, so all four
    /// places are listened to.
    /// </summary>
    public EffectValueTests()
    {
        foreach (BattleSide side in (BattleSide[])[_duel.Battle.playerSide, _duel.Battle.enemySide])
        {
            side.meter.StatusEffectAdded += _made.Add;
            side.character.character!.StatusEffectAdded += _made.Add;
        }
    }

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void Each_number_is_read_from_the_field_in_which_its_name_lands()
    {
        foreach (StatusEffectName effect in Enum.GetValues<StatusEffectName>())
            // A team's buffs take their amounts from different fields.
            foreach (CharacterStatType stat in (CharacterStatType[])[CharacterStatType.Attack, CharacterStatType.Dodge])
            {
                StatusEffectData data = new() { statType = stat };
                AbilityData own = new() { type = AbilityType.StatusEffect, statusEffect = effect, statType = stat };
                AbilityData blow = new()
                {
                    targetCount = TargetCount.Single, secondaryStatusEffect = effect, secondaryStatusEffectData = data,
                };
                AccessoryItemEffect item = new()
                {
                    effectType = ModChipEffectType.StatusEffect, statusEffect = effect, statType = stat, statusEffectData = data,
                    triggerType = ModChipEffectTriggerType.OnActive,
                };
                ChangeEach(effect, Write(nameof(AbilityData), own), () => Use(own));
                ChangeEach(effect, Write(nameof(AbilityData), blow), () => Use(blow));
                // The same record is checked under both names, because the element's name is part
                // of what the row is looked up by.
                ChangeEach(effect, Write(nameof(ModChipEffect), item), () => Wear(item));
                ChangeEach(effect, Write(nameof(AccessoryItemEffect), item), () => SetToWork(item));
            }
        Assert.True(_mistakes.Count == 0, string.Join('\n', _mistakes));
    }

    void ChangeEach(StatusEffectName effect, XElement giver, Action give)
    {
        // Inner records, such as the values of a secondary effect, are elements of their own and
        // are checked against their own row.
        foreach (XElement written in giver.DescendantsAndSelf())
        {
            if (FindRow(written) is not { } row) continue;
            object record = written.Annotation<object>()!;
            (string Name, PropertyInfo Field)[] numbers = [.. from named in row
                let field = record.GetType().GetProperty(named.Value)
                where field is not null && _numbers.ContainsKey(field.PropertyType) && !named.Key.EndsWith("Place")
                select (named.Key, field)];
            // All fields start from the first value, so that the two runs below differ in a single
            // field.
            foreach ((_, PropertyInfo field) in numbers) field.SetValue(record, _numbers[field.PropertyType].One);
            foreach ((string name, PropertyInfo field) in numbers)
            {
                string before = Watch(give);
                field.SetValue(record, _numbers[field.PropertyType].Other);
                // An effect that is never made prints nothing both times and so counts as a
                // mistake. Two names for one field do too, since one would overwrite the other.
                if (Watch(give) == before || numbers.Count(other => other.Field == field) > 1)
                    _mistakes.Add($"{effect} of {giver.Name}, {written.Name}: the code doesn't read \"{name}\" from {field.Name}");
                field.SetValue(record, _numbers[field.PropertyType].One);
            }
        }
    }

    /// <summary>None for what is no status effect, or can't be given in this way.</summary>
    static IReadOnlyDictionary<string, string>? FindRow(XElement written)
    {
        try
        {
            IReadOnlyDictionary<string, string> row = new EffectValueNamesAttribute().NamesFor(written);
            return row.ContainsKey(nameof(AbilityData.statusEffect)) ? row : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>As an author would write the record, as far as that tells the kind of effect. Each element knows its record.</summary>
    static XElement Write(string name, object record)
    {
        var written = new XElement(name);
        // The annotation leads from the element back to the live object, whose fields ChangeEach
        // sets.
        written.AddAnnotation(record);
        foreach (PropertyInfo part in record.GetType().GetProperties())
            if (part.GetValue(record) is EffectValues inner) written.Add(Write(part.Name, inner));
            else if (part.PropertyType.IsEnum) written.SetAttributeValue(part.Name, part.GetValue(record));
        return written;
    }

    /// <returns>All numbers of the effects that were made.</returns>
    string Watch(Action give)
    {
        _made.Clear();
        _duel.Enemy.hitPoints = 100;
        give();
        string numbers = string.Join(' ', _made.SelectMany(NumbersOf));
        // Removal comes after the numbers are printed, and goes through a copy in case it makes
        // another effect, which would add to the list.
        foreach (StatusEffect effect in _made.ToArray()) effect.Remove();
        _duel.Game.Step();
        return numbers;
    }

    static IEnumerable<object?> NumbersOf(StatusEffect effect)
    {
        // Private fields of a base class aren't returned for a derived type, so each level is
        // asked in turn, up to but without StatusEffect.
        for (Type? type = effect.GetType(); type != typeof(StatusEffect); type = type!.BaseType)
            foreach (FieldInfo field in type!.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (field.FieldType.IsValueType) yield return field.GetValue(effect);
    }

    void Use(AbilityData ability)
    {
        AbilityScript script = AbilityScript.Make(ability);
        script.Init(ability, _duel.Battle.playerCharacter, _duel.Battle.enemyCharacter, 50);
        // The hit is announced by hand, so no animation has to play before the effect is given.
        _duel.Battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = "hit" });
        script.CleanUp();
    }

    void Wear(ModChipEffect effect)
    {
        // The chip takes effect when its wearer comes in, so the figure is announced as swapped in
        // while it wears it.
        _duel.Figure.modChipSlot.Insert(new() { effects = [effect] });
        _duel.Battle.OnCharacterSwappedIn(_duel.Figure);
        _duel.Figure.modChipSlot.Insert(null);
    }

    void SetToWork(AccessoryItemEffect effect)
    {
        Accessory accessory = _duel.Battle.playerSide.accessoryButton.accessory!;
        accessory.accessoryItemDef.effects.Clear();
        accessory.accessoryItemDef.effects.Add(effect);
        accessory.Activate();
        accessory.CleanUpAccessory();
        _duel.Battle.ForceEndWaiting();
    }
}
