namespace Figwick.Battle;

// Each class of figures is strong against one other class, in a circle.
public abstract partial class AbilityScript
{
    public static IReadOnlyDictionary<CharacterClass, CharacterClass> classStrengths => field ??=
        Enum.GetValues<CharacterClass>().Where(static one => one != CharacterClass.None).ToDictionary(static one => one, BeatenBy);

    public static IReadOnlyDictionary<CharacterClass, CharacterClass> classWeaknesses => field ??=
        classStrengths.ToDictionary(pair => pair.Value, pair => pair.Key);

    // Doesn't look into the tables: making them would hold up the frame in which a battle's screen splits.
    public static bool IsStrongAgainst(CharacterClass one, CharacterClass other) => one != CharacterClass.None && BeatenBy(one) == other;

    static CharacterClass BeatenBy(CharacterClass one) => one switch
    {
        CharacterClass.Beast => CharacterClass.Cute,
        CharacterClass.Cute => CharacterClass.DarkArts,
        CharacterClass.DarkArts => CharacterClass.Super,
        CharacterClass.Super => CharacterClass.Tech,
        CharacterClass.Tech => CharacterClass.MartialArts,
        CharacterClass.MartialArts => CharacterClass.Beast,
        _ => CharacterClass.None,
    };
}
