/*
 * A component without members; only its type sets it apart.
 */
namespace Figwick.Battle;

public sealed class Drone : Component;
