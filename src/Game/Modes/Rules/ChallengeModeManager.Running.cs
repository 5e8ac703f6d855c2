namespace Figwick.Modes;

// Runs the chosen rule in a battle, from its GO to its end.
public sealed partial class ChallengeModeManager : Component
{
    static readonly Living<ChallengeModeManager> _instance = new();

    /// <summary>Made when it is first asked for; it goes with its scene.</summary>
    public static ChallengeModeManager instance =>
        _instance.Value ??= new SceneObject("ChallengeModeManager").AddComponent<ChallengeModeManager>();

    /// <summary>None before GO, after the end, and for a rule that has done its work before the battle.</summary>
    public ChallengeRule? rule { get; private set; }

    /// <summary>The point of the interface that lies over the middle of the figure, as that camera shows it.</summary>
    public static Vector3 GetCenterPosition(BattleCharacter figure, BattleCamera camera) =>
        CameraUtility.GetWorldPositionInCamera(figure.middle.Position, camera.camera, BattleController.instance!.guiCamera);

    public void Init()
    {
        if (modeDefinition is null) return;
        rule = AddRule(modeDefinition.challengeModeType);
        BattleController.instance!.BattleEnded += CleanUpModes;
    }

    public void CleanUpModes()
    {
        rule?.StopAllRoutines();
        rule?.Enabled = false;
        rule = null;
    }

    ChallengeRule? AddRule(ChallengeModeType modeType) => modeType switch
    {
        ChallengeModeType.ChatteringTeeth => Object.AddComponent<ChatteringTeethRule>(),
        ChallengeModeType.CrazyTofu => Object.AddComponent<CrazyTofuRule>(),
        ChallengeModeType.Waffles => Object.AddComponent<WafflesRule>(),
        ChallengeModeType.DanceParty => Object.AddComponent<DancePartyRule>(),
        ChallengeModeType.SkillChill => Object.AddComponent<SkillChillRule>(),
        ChallengeModeType.HotPotato => Object.AddComponent<HotPotatoRule>(),
        ChallengeModeType.FigFlipper => Object.AddComponent<FigFlipperRule>(),
        ChallengeModeType.BossFight => Object.AddComponent<BossFightRule>(),
        ChallengeModeType.KeepItClassy => Object.AddComponent<KeepItClassyRule>(),
        // This rule has done its work before the battle.
        ChallengeModeType.SurpriseSquad or ChallengeModeType.None => null,
    };
}
