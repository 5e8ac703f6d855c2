namespace Figwick.Modes;

/// <summary>Saves store the numbers.</summary>
public enum ChallengeModeType
{
    ChatteringTeeth, CrazyTofu, Waffles, DanceParty, SkillChill, HotPotato, FigFlipper, BossFight, SurpriseSquad, KeepItClassy, None,
}
