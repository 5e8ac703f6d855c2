namespace Figwick.Core;

/// <summary>
/// Covers the screen while one scene gives way to another. Every scene change after the start goes through it. It swallows all taps,
/// so it runs in real time: nobody could end a pause below it.
/// </summary>
public sealed class LoadingScreenCover : Component
{
    static readonly Living<LoadingScreenCover> _current = new();
    static readonly WorldValue<string?> _prevScene = new();
    static readonly WorldValue<string?> _nextScene = new();
    static readonly WorldValue<string?> _lastScene = new();
    static readonly WorldValue<IEnumerator<Wait>?> _finalWait = new();
    static readonly WorldValue<bool> _showCover = new(() => true);
    static readonly WorldValue<bool> _isLoading = new();
    static readonly WorldValue<bool> _allowInit = new(() => true);
    static readonly WorldValue<bool> _outroFinished = new(() => true);

    /// <summary>The new scene is there, and is being uncovered.</summary>
    bool _isOpening;

    [MustSend("outroComplete", "outro")] public Animator animator;
    public AnimatorEventListener animatorEventListener;
    /// <summary>Its pictures are let go when the cover is done.</summary>
    public SpriteCollection? spriteCollectionData;
    /// <summary>What takes the colours of the player's hero.</summary>
    public List<SceneObject> skinnedSprites = [];

    /// <summary>During a change the scene that is left, afterwards the one that was loaded.</summary>
    public static string? prevScene { get => _prevScene.Value; private set => _prevScene.Value = value; }
    /// <summary>Empty when no change is under way.</summary>
    public static string? nextScene { get => _nextScene.Value; private set => _nextScene.Value = value; }
    /// <summary>The scene in which the last change was asked for.</summary>
    public static string? lastScene { get => _lastScene.Value; private set => _lastScene.Value = value; }
    /// <summary>Runs to its end before the new scene is uncovered.</summary>
    public static IEnumerator<Wait>? finalWait { get => _finalWait.Value; private set => _finalWait.Value = value; }
    public static bool isActive => _current.Value is not null;
    public static bool showCover { get => _showCover.Value; private set => _showCover.Value = value; }
    public static bool isLoading { get => _isLoading.Value; private set => _isLoading.Value = value; }
    /// <summary>Controllers of scenes wait for it before they set up.</summary>
    public static bool allowInit { get => _allowInit.Value; private set => _allowInit.Value = value; }
    public static bool outroFinished { get => _outroFinished.Value; private set => _outroFinished.Value = value; }

    /// <summary>Asked for during another change, it takes the place of the scene that was to come.</summary>
    public static void LoadScene(
        string sceneName, bool showLoadingScreen = true, string previousScene = "", bool showDefaultSkin = false,
        IEnumerator<Wait>? finalWait = null)
    {
        if (!Scenes.Exists(sceneName))
        {
            Log.Error($"There is no scene \"{sceneName}\": the city is loaded instead");
            sceneName = GameManager.instance.gameSettings.citySceneName;
        }
        if (_current.Value is { _isOpening: true } opening) opening.Finish();
        nextScene = sceneName;
        LoadingScreenCover.finalWait = finalWait;
        if (isActive) return;
        showCover = showLoadingScreen;
        if (previousScene != "") prevScene = previousScene;
        lastScene = Scenes.ActiveName;
        var cover = ObjectPool.GetObjectFromResource<LoadingScreenCover>("Prefabs/GUI/LoadingScreenCover");
        if (cover && !showDefaultSkin) cover.AddGameSkinSprites();
    }

    public static void ReloadActiveScene(bool showLoadingScreen) => LoadScene(Scenes.ActiveName, showLoadingScreen);

    public void AddGameSkinSprites()
    {
        foreach (SceneObject skinned in skinnedSprites)
            if (skinned.GetComponent<GameSkinSprite>() is null) skinned.AddComponent<GameSkinSprite>();
    }

    protected override void OnCreated()
    {
        animator.Object.SetActive(showCover);
        Object.KeepAcrossScenes();
        _current.Value = this;
    }

    protected override void OnStart() => StartRoutine(ChangeScene());

    IEnumerator<Wait> ChangeScene()
    {
        isLoading = true;
        allowInit = false;
        outroFinished = false;
        if (showCover)
        {
            WXAudioManager.PlaySound("Audio/SFX/sfx_loadingscreen_intro");
            yield return Wait.ForAnimationFinished(animator, "intro");
        }
        TransitionScene.isDone = false;
        yield return Scenes.LoadInBackground("Transition");
        yield return Wait.Until(() => TransitionScene.isDone);
        if (!TitleScreenController.shouldShowTitleScreen) LeaveScene();
        while (Scenes.ActiveName != nextScene) yield return Scenes.LoadInBackground(nextScene!);
        isLoading = false;
        _isOpening = true;
        if (showCover)
        {
            yield return Wait.EndOfFrame;
            yield return Wait.EndOfFrame;
            StartRoutine(Uncover());
            animatorEventListener.EventTriggered += HandleEventTriggered;
        }
        else
        {
            allowInit = true;
            // Whoever asked for a covered scene while this change was under way has come there by it.
            outroFinished = true;
            Finish();
        }
    }

    static void LeaveScene()
    {
        WXAudioManager.instance?.UnloadAllPreloadedClips();
        Player.instance.Save();
    }

    IEnumerator<Wait> Uncover()
    {
        // It would play on into the loop while the scene sets up.
        animator.Enabled = false;
        yield return Resources.ReleaseUnused();
        allowInit = true;
        yield return Wait.RealSeconds(0.2f);
        if (finalWait is { } wait) yield return StartRoutine(wait);
        WXAudioManager.PlaySound("Audio/SFX/sfx_loadingscreen_outro");
        animator.Enabled = true;
        animator.Play("outro", 0);
    }

    void HandleEventTriggered(AnimationEvent animationEvent)
    {
        if (animationEvent.Text != "outroComplete") return;
        animatorEventListener.EventTriggered -= HandleEventTriggered;
        spriteCollectionData?.Release();
        outroFinished = true;
        Finish();
    }

    void Finish()
    {
        prevScene = nextScene;
        nextScene = "";
        _current.Value = null;
        Object.Destroy();
    }
}
