namespace Figwick.Story;

/// <summary>Makes a new mission each day.</summary>
public sealed class DailyMissionManager : Component
{
    static readonly Living<DailyMissionManager> _instance = new();

    public static DailyMissionManager instance =>
        _instance.Value ??= new SceneObject("DailyMissionManager").AddComponent<DailyMissionManager>();

    public void Init() { }

    public bool IsDailyMissionAvailable() => false;

    public void ForceGenerateMission() { }

    protected override void OnCreated() => Object.KeepAcrossScenes();
}
