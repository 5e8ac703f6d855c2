/*
 * Names the kinds of daily mission that DailyMissionConfig sets up.
 */
namespace Figwick.Story;

public enum DailyMissionType { DefeatNPC, DefeatNPCType, Shopping, ScavengerHunt }
