namespace Figwick.Core;

/// <summary>The very first steps: without a save that can be read the game goes no further, or it would write over it.</summary>
public sealed class FirstInitController : Component
{
    static readonly Living<FirstInitController> _instance = new();

    public AndroidPermissions androidPermissions;
    public GenericDialogBox genericDialogBox;
    /// <summary>Takes the save for unreadable without a look at it.</summary>
    public bool deserializationDidFail;

    public static FirstInitController? instance => _instance.Value;

    protected override void OnCreated() => _instance.Value = this;
    protected override void OnStart() => StartRoutine(Begin());

    IEnumerator<Wait> Begin()
    {
        Log.Info($"Engine {typeof(World).Assembly.GetName().Version}");
        androidPermissions.Object.SetActive(true);
        yield return androidPermissions.StartRoutine(androidPermissions.StartAndroidPermissionsRoutine());

        if (deserializationDidFail || !Player.LoadData())
        {
            genericDialogBox.headerText.Key = "INCOMPATIBLE_SAVE_HEADER";
            genericDialogBox.messageText.Key = SaveUtility.isUnreadable ? "SAVE_UNREADABLE" : "INCOMPATIBLE_SAVE_MESSAGE";
            genericDialogBox.Object.SetActive(true);
            yield break;
        }
        if (Player.instance.currentDailyMission is null) DailyMissionManager.instance.ForceGenerateMission();
        Scenes.Load("InitTwo");
    }
}
