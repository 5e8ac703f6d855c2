/*
 * A component without members, which BuffDropper takes as its beat box.
 */
namespace Figwick.Battle;

public sealed class Beatbox : Component;
