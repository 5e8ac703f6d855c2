/*
 * Sorts shop items by kind; an unset toyType is a Figure.
 */
namespace Figwick.Economy;

public enum ToyType { Figure, ModChip, Accessory }
