namespace Figwick.Ui;

public sealed class TitleScreenController : Component
{
    static readonly Living<TitleScreenController> _instance = new();
    static readonly WorldValue<bool> _shouldShowTitleScreen = new();

    /// <summary>None in scenes without a title.</summary>
    public static TitleScreenController? instance => _instance.Value;
    /// <summary>The title is due. Until the player has left it, no scene change saves.</summary>
    public static bool shouldShowTitleScreen { get => _shouldShowTitleScreen.Value; set => _shouldShowTitleScreen.Value = value; }

    public event Action? LanguageChanged;
    /// <summary>The camera is back with the hero.</summary>
    public event Action? TitleScreenClosed;

    /// <summary>The title covers the city.</summary>
    public bool titleScreenActive { get; private set; }

    public void ShowTitleScreen(bool setRandomCameraPos) => TitleScreenClosed?.Invoke();

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnStart()
    {
        shouldShowTitleScreen = false;
        LanguageChanged?.Invoke();
    }

    protected override void OnDestroyed() => LanguageChanged = null;
}
