/*
 * Lists the factions, with None as the value of kinds that name no faction.
 */
namespace Figwick.Figures;

public enum CharacterFaction { None, Vorlans, Corvantis, Omrik, Morvask }
