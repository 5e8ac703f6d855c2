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
    static readonly WorldValue<Stage> _stage = new();

    /// <summary>How far the change of scenes has come.</summary>
    enum Stage
    {
        /// <summary>No change is under way.</summary>
        Over,
        /// <summary>The cover is there, and about to close.</summary>
        Asked,
        /// <summary>The cover closes, and behind it one scene gives way to the other.</summary>
        Loading,
        /// <summary>The new scene is there, and waits until what the old one needed has been let go.</summary>
        Releasing,
        /// <summary>The new scene sets up, still unseen.</summary>
        SettingUp,
        /// <summary>The new scene is being uncovered.</summary>
        Opening,
    }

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
    public static bool isActive => CurrentStage != Stage.Over;
    public static bool showCover { get => _showCover.Value; private set => _showCover.Value = value; }
    public static bool isLoading => CurrentStage == Stage.Loading;
    /// <summary>Controllers of scenes wait for it before they set up.</summary>
    public static bool allowInit => CurrentStage is not (Stage.Loading or Stage.Releasing);
    public static bool outroFinished => CurrentStage is Stage.Over or Stage.Asked;

    static Stage CurrentStage { get => _stage.Value; set => _stage.Value = value; }

    /// <summary>A scene that is asked for during another change takes the place of the one that was to come.</summary>
    public static void LoadScene(
        string sceneName, bool showLoadingScreen = true, string previousScene = "", bool showDefaultSkin = false,
        IEnumerator<Wait>? finalWait = null)
    {
        if (!Scenes.Exists(sceneName))
        {
            Log.Error($"There is no scene \"{sceneName}\": the city is loaded instead");
            sceneName = GameManager.instance.gameSettings.citySceneName;
        }
        bool cutsOpeningShort = CurrentStage == Stage.Opening;
        if (cutsOpeningShort) _current.Value?.Finish();
        if (CurrentStage is Stage.Releasing or Stage.SettingUp) _current.Value?.StayShut();
        nextScene = sceneName;
        LoadingScreenCover.finalWait = finalWait;
        if (isActive) return;
        showCover = showLoadingScreen;
        if (previousScene != "") prevScene = previousScene;
        lastScene = Scenes.ActiveName;
        var cover = ObjectPool.GetObjectFromResource<LoadingScreenCover>("Prefabs/GUI/LoadingScreenCover");
        if (cover && !showDefaultSkin) cover.AddGameSkinSprites();
        // The change counts as loading at once. Otherwise the scene that was just opening would still set up.
        if (cover && cutsOpeningShort) CurrentStage = Stage.Loading;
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
        CurrentStage = Stage.Asked;
    }

    protected override void OnStart() => StartRoutine(ChangeScene());

    IEnumerator<Wait> ChangeScene()
    {
        CurrentStage = Stage.Loading;
        if (showCover)
        {
            WXAudioManager.PlaySound("Audio/SFX/sfx_loadingscreen_intro");
            yield return Wait.ForAnimationFinished(animator, "intro");
        }
        StartRoutine(ReplaceScene());
    }

    /// <summary>Goes on to yet another scene, without uncovering the one that has been loaded.</summary>
    void StayShut()
    {
        StopAllRoutines();
        CurrentStage = Stage.Loading;
        prevScene = lastScene = Scenes.ActiveName;
        StartRoutine(ReplaceScene());
    }

    IEnumerator<Wait> ReplaceScene()
    {
        TransitionScene.isDone = false;
        yield return Scenes.LoadInBackground("Transition");
        yield return Wait.Until(() => TransitionScene.isDone);
        if (!TitleScreenController.shouldShowTitleScreen) LeaveScene();
        while (Scenes.ActiveName != nextScene) yield return Scenes.LoadInBackground(nextScene!);
        if (!showCover)
        {
            Finish();
            yield break;
        }
        CurrentStage = Stage.Releasing;
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        StartRoutine(Uncover());
    }

    static void LeaveScene()
    {
        WXAudioManager.instance?.UnloadAllPreloadedClips();
        Player.instance.Save();
    }

    IEnumerator<Wait> Uncover()
    {
        // The animator would play on into its loop while the scene sets up.
        animator.Enabled = false;
        yield return Resources.ReleaseUnused();
        CurrentStage = Stage.SettingUp;
        yield return Wait.RealSeconds(0.2f);
        if (finalWait is { } wait) yield return StartRoutine(wait);
        CurrentStage = Stage.Opening;
        animatorEventListener.EventTriggered += HandleEventTriggered;
        WXAudioManager.PlaySound("Audio/SFX/sfx_loadingscreen_outro");
        animator.Enabled = true;
        animator.Play("outro", 0);
    }

    void HandleEventTriggered(AnimationEvent animationEvent)
    {
        if (animationEvent.Text != "outroComplete") return;
        spriteCollectionData?.Release();
        Finish();
    }

    void Finish()
    {
        // A destroyed cover works until the frame ends, and would meddle with a change that begins now.
        StopAllRoutines();
        animatorEventListener.EventTriggered -= HandleEventTriggered;
        prevScene = nextScene;
        nextScene = "";
        _current.Value = null;
        CurrentStage = Stage.Over;
        Object.Destroy();
    }
}
