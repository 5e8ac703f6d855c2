/*
 * Lists three sizes, numbered 0 to 2 from small to large.
 */
namespace Figwick.Figures;

public enum ActionMeterSize { Small, Medium, Large }
