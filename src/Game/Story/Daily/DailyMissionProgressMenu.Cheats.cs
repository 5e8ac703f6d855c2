namespace Figwick.Story;

// A developer can go through the boxes without doing a mission.
public sealed partial class DailyMissionProgressMenu
{
    /// <summary>Stands in for the player's count.</summary>
    int? _debugDailyMissionsCompleted;

    /// <summary>Seen in a developer's run only.</summary>
    public SceneObject debugButtons;

    public void DebugNextAward()
    {
        int next = ((_debugDailyMissionsCompleted ?? 0) + 1) % (DailyMissionRewards.BoxCount + 1);
        _debugDailyMissionsCompleted = next;
        _manager.OpenBox(next);
        Show(openAsSubmenu: DailyMissionGUI.isOpen, revealLatest: true);
    }

    public void DebugResetAwards()
    {
        _debugDailyMissionsCompleted = null;
        Show(openAsSubmenu: DailyMissionGUI.isOpen, revealLatest: false);
    }

    int CountFilled(bool isRevealing) => _debugDailyMissionsCompleted ?? _manager.CountFilledBoxes(isRevealing);
}
