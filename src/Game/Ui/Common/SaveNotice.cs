namespace Figwick.Ui;

/// <summary>Tells the player of trouble with their save, over whatever is on the screen. The game waits until they have read it.</summary>
public sealed class SaveNotice : Component
{
    const string TimeHold = "save notice";

    static readonly Living<SaveNotice> _instance = new();

    readonly Queue<string> _messageKeys = new();

    public PopupDialog dialog;

    /// <summary>None while there is nothing to tell.</summary>
    public static SaveNotice? instance => _instance.Value;

    public static void Show(string messageKey)
    {
        if (World.Current.IsQuitting) return;
        _instance.Value ??= Resources.Load<SceneObject>("Prefabs/GUI/SaveNotice")?.Copy().GetComponent<SaveNotice>();
        instance?._messageKeys.Enqueue(messageKey);
    }

    protected override void OnCreated() => Object.KeepAcrossScenes();
    protected override void OnStart() => StartRoutine(TellAll());
    protected override void OnDestroyed() => Time.Release(TimeHold);

    // Time is held anew in each frame, because the scene below may change, which ends all holds.
    protected override void OnStep() => Time.Hold(TimeHold);

    IEnumerator<Wait> TellAll()
    {
        while (_messageKeys.TryDequeue(out string? key))
        {
            dialog.Object.SetActive(true);
            dialog.descriptionText.Key = key;
            dialog.LayoutOnlyConfirmButton();
            yield return Wait.ForInactive(dialog.Object);
        }
        _instance.Value = null;
        Object.Destroy();
    }
}
