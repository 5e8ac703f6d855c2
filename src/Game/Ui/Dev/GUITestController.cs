/*
 * Waits a second, then takes the daily mission's display from the pool, hangs it on the middle
 * anchor of the interface camera and initialises it.
 */
namespace Figwick.Ui;

/// <summary>Shows the mission of the day without a city.</summary>
public sealed class GUITestController : Component
{
    protected override void OnStart() => StartRoutine(ShowDailyMission());

    static IEnumerator<Wait> ShowDailyMission()
    {
        yield return Wait.Seconds(1);
        SceneObject display = ObjectPool.GetObjectFromResource("Prefabs/GUI/DailyMissionGUI")!;
        display.SetParent(GUICamera.instance!.anchorMiddleCenter);
        display.LocalPosition = Vector3.Zero;
        display.GetComponent<DailyMissionGUI>()!.Init();
    }
}
