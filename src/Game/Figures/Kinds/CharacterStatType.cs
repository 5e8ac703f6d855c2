/*
 * Lists the stats by which CharacterDefinition picks its values; the switches there treat anything
 * without its own case as Luck.
 */
namespace Figwick.Figures;

public enum CharacterStatType { HitPoints, Attack, Speed, Luck, Dodge }
