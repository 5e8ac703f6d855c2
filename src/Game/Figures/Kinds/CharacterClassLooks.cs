/*
 * Builds the path of a class's icon from its enum name, so renaming a value changes the path:
 * DarkArts gives "gui/class-darkarts".
 */
namespace Figwick.Figures;

public static class CharacterClassLooks
{
    extension(CharacterClass characterClass)
    {
        /// <summary>Empty for none.</summary>
        public string iconSprite =>
            characterClass == CharacterClass.None ? "" : $"gui/class-{characterClass.ToString().ToLowerInvariant()}";
    }
}
