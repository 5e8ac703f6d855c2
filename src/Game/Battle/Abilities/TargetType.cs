/*
 * Three kinds of target, numbered by their order from 0 for Friendly.
 */
namespace Figwick.Battle;

public enum TargetType { Friendly, Enemy, All }
