/*
 * Lists the classes by which figures are sorted and chips restricted; None comes last, so the
 * enum's default value is Cute.
 */
namespace Figwick.Figures;

public enum CharacterClass { Cute, DarkArts, Super, Tech, MartialArts, Beast, None }
