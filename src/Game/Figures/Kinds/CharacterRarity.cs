/*
 * Ranks figures by rising tier; the numbers start at 0, so each is one below the tier in its name.
 */
namespace Figwick.Figures;

public enum CharacterRarity { Tier1White, Tier2Green, Tier3Blue, Tier4Purple, Tier5Gold, Tier6GoldPlus }
