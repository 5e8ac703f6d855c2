/*
 * Adds no state or behaviour of its own to Component.
 */
namespace Figwick.Story;

public sealed class DailyMissionController : Component;
