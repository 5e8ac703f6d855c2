/*
 * Grades chips; ModChipSelectPortrait uses the number as an index into its bodies, so the order
 * here must match that list.
 */
namespace Figwick.Figures;

public enum ModChipQuality { Common, Rare, Legendary }
