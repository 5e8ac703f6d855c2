/*
 * Show takes a dialog from the object pool, fills in its texts and animates it in; Close returns
 * it. In between, _instance holds it, so that a second Show is dropped, and GameLinkController
 * waits for it to become null before it gives a figure.
 */
namespace Figwick.Services;

/// <summary>A notice with one button, over whatever scene there is: it brings its own camera.</summary>
public sealed class GameLinkPopupDialog : Component
{
    const string DefaultPath = "Prefabs/GUI/GameLinkPopupDialog";
    const float OpeningTime = 0.2f, TintAlpha = 160 / 255f;

    static readonly Living<GameLinkPopupDialog> _instance = new();

    public SpriteRenderer tint;
    public SceneObject animGrp;
    public Label titleText, messageText, buttonText;
    public InterfaceItem button;

    /// <summary>The open one.</summary>
    public static GameLinkPopupDialog? Instance => _instance.Value;

    public static void Show(string title, string message, string button, string popupPath = "")
    {
        if (Instance)
        {
            Log.Info("An instance of the popup dialog is already open, so ignoring this Show request");
            return;
        }
        GameLinkPopupDialog dialog = _instance.Value =
            ObjectPool.GetObjectFromResource<GameLinkPopupDialog>(popupPath == "" ? DefaultPath : popupPath, new(4000, 0, 0))!;
        dialog.titleText.Text = title;
        // Turns a backslash followed by the letter n, as two characters, into a real line break.
        dialog.messageText.Text = message.Replace("\\n", "\n");
        dialog.buttonText.Text = button;
        dialog.Open();
    }

    public void Close()
    {
        // A click can come within the 0.2 seconds of opening, and the tweens mustn't run on in a
        // pooled object.
        Tween.Complete(tint);
        Tween.Complete(animGrp);
        _instance.Value = null;
        ObjectPool.PoolObject(Object, instant: true);
    }

    protected override void OnCreated() => button.Clicked += _ => Close();

    // In real time: it may open over the pause.
    void Open()
    {
        // A reused dialog still has the tint and scale of its last showing, so both are reset
        // before they animate.
        tint.Color = tint.Color.WithAlpha(0);
        tint.FadeTo(TintAlpha, OpeningTime).RealTime();
        animGrp.LocalScale = new(0.1f);
        animGrp.ScaleTo(1, OpeningTime).Ease(Ease.OutBack).RealTime();
    }
}
