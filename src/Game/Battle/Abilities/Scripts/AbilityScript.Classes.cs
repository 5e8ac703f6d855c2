namespace Figwick.Battle;

// Each class beats one other, in a circle.
public abstract partial class AbilityScript
{
    public static readonly IReadOnlyDictionary<CharacterClass, CharacterClass> classStrengths = new Dictionary<CharacterClass, CharacterClass>
    {
        [CharacterClass.Beast] = CharacterClass.Cute,
        [CharacterClass.Cute] = CharacterClass.DarkArts,
        [CharacterClass.DarkArts] = CharacterClass.Super,
        [CharacterClass.Super] = CharacterClass.Tech,
        [CharacterClass.Tech] = CharacterClass.MartialArts,
        [CharacterClass.MartialArts] = CharacterClass.Beast,
    };

    public static readonly IReadOnlyDictionary<CharacterClass, CharacterClass> classWeaknesses =
        classStrengths.ToDictionary(pair => pair.Value, pair => pair.Key);

    public static bool IsStrongAgainst(CharacterClass one, CharacterClass other) =>
        classStrengths.TryGetValue(one, out CharacterClass beaten) && beaten == other;
}
