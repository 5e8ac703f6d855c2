/*
 * Names two kinds of minion; DarkMinion is 0, hence the default.
 */
namespace Figwick.Battle;

public enum MinionType { DarkMinion, Crassmerbot }
