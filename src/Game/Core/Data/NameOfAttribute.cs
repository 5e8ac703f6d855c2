namespace Figwick.Core;

/// <summary>Kinds of things that content calls by a name, and saves and other players by a uid.</summary>
public enum Named { Figure, Repaint, Ability, Item, Chip, Accessory, Person, Shop, Arena, Rule, Mission, Mail, News }

/// <summary>Marks a uid for which content writes the name of the thing that has it.</summary>
public sealed class NameOfAttribute(Named kind) : ByNameAttribute
{
    public override int NumberOf(string name) => kind switch
    {
        Named.Figure => ContentNames.Figure(name).uid,
        Named.Repaint => ContentNames.Repaint(name).id,
        Named.Ability => ContentNames.Ability(name).uid,
        Named.Item => ContentNames.Item(name).uid,
        Named.Chip => ContentNames.Item<ModChipDefinition>("chip", name).uid,
        Named.Accessory => ContentNames.Item<AccessoryItemDefinition>("accessory", name).uid,
        Named.Person => ContentNames.Person(name).uid,
        Named.Shop => ContentNames.Shop(name).uid,
        Named.Arena => ContentNames.Arena(name).uid,
        Named.Rule => ContentNames.Rule(name).uid,
        Named.Mission => ContentNames.Mission(name).uid,
        Named.Mail => ContentNames.Mail(name).uid,
        Named.News => ContentNames.News(name).uid,
        _ => throw new ArgumentOutOfRangeException(nameof(name)),
    };
}
