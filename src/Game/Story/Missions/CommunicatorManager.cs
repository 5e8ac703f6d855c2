namespace Figwick.Story;

/// <summary>Advances missions from what happens in the game.</summary>
public sealed partial class CommunicatorManager : Component
{
    static readonly Living<CommunicatorManager> _instance = new();

    public static CommunicatorManager instance =>
        _instance.Value ??= new SceneObject("CommunicatorManager").AddComponent<CommunicatorManager>();

    public void CompleteMission(MissionData? missionData, bool allowSave)
    {
        if (missionData is not { active: true, completed: false }) return;
        missionData.completed = true;
        if (allowSave) Player.instance.Save();
    }

    /// <summary>Brings every mission forward that counts such things.</summary>
    public void UpdateMissionWithTargetMessage(string message, int increment) { }

    protected override void OnCreated() => Object.KeepAcrossScenes();
}
