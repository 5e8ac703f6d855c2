/*
 * Opens the daily mission's window on request, and keeps the star in step with whether a mission
 * is on offer. The star is set once at the start, then again whenever the player gains a mission
 * or a daily one is generated, until the board is destroyed.
 */
namespace Figwick.Story;

/// <summary>The notice board of a city. A star hangs over it while today's mission waits to be accepted.</summary>
public sealed class DailyMissionBoard : Component
{
    Player? _player;
    DailyMissionManager? _manager;

    public TransformLink? missionStar;

    public void ShowDailyMissionPopup() => DailyMissionGUI.Open();

    public void RefreshMissionStar() => missionStar?.Object.SetActive(DailyMissionManager.instance.IsDailyMissionAvailable());

    protected override void OnStart()
    {
        missionStar?.LinkTo = CityController.instance?.cameraHolder;
        DailyMissionProgressMenu.Provide();
        _player = Player.instance;
        _manager = DailyMissionManager.instance;
        _player.MissionAdded += HandleMissionAdded;
        _manager.DailyMissionGenerated += RefreshMissionStar;
        RefreshMissionStar();
    }

    protected override void OnDestroyed()
    {
        // Unsubscribes from the same objects that OnStart kept; they are null if the board goes
        // before it has started.
        _player?.MissionAdded -= HandleMissionAdded;
        _manager?.DailyMissionGenerated -= RefreshMissionStar;
    }

    void HandleMissionAdded(int missionUID, bool isFromTalk) => RefreshMissionStar();
}
