/*
 * Names the rules that ChallengeModeManager.AddRule turns into components, or into null.
 */
namespace Figwick.Modes;

public enum ChallengeModeType
{
    ChatteringTeeth, CrazyTofu, Waffles, DanceParty, SkillChill, HotPotato, FigFlipper, BossFight, SurpriseSquad, KeepItClassy, None,
}
