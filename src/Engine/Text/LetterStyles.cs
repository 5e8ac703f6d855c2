/*
 * Gives each letter style its own bit, so Bold with Capitals is 5.
 */
namespace Figwick.Engine;

[Flags]
public enum LetterStyles { Normal = 0, Bold = 1, Italic = 2, Capitals = 4 }
