/*
 * Carries one tofu from its appearance to its use. Open takes a bubble from the pool and has Init
 * tie it to the running battle and start Spin, which shows kind after kind until a tap or its own
 * last step leads to Stop. Pressed receives the taps: one stops the roulette, a later one leads to
 * UseTofu, in a network battle by way of AskForPlayer. Meanwhile OnStep keeps the bubble near the
 * figure and makes it small while the player is busy. StopSpinning ends the routine and its sound,
 * whether the roulette stops, the bubble closes or the object is disabled.
 */
namespace Figwick.Battle;

/// <summary>
/// The roulette that chooses the player's tofu: a tap stops it, a second one uses the tofu. It stands in the arena and follows whoever
/// stands for the player.
/// </summary>
public sealed class TofuBubble : Component, IPoolable
{
    const string SpinSoundId = "tofuRoulette";
    const float PopTime = 0.25f, StepTime = 0.08f, FollowSpeed = 12, SelectTime = 1, MiniVolume = 0.2f;
    /// <summary>
    /// Spin counts from 1 to 37, so an untouched roulette stops after 37 × 0.08, or about 3
    /// seconds.
    /// </summary>
    const int MostSteps = 38;

    /// <summary>By the number of the kind.</summary>
    static readonly string[] _sprites =
    [
        "gui_tofu_heal", "gui_tofu_spicy", "gui_tofu_speedy", "gui_tofu_sleepy", "gui_tofu_cleanse", "gui_tofu_battery", "gui_tofu_dance",
        "gui_tofu_shield", "gui_tofu_freeze", "gui_tofu_waffle",
    ];

    public event Action? Minimized;
    public event Action? Maximized;
    public event Action? TofuUsed;

    public SpriteRenderer tofuSprite;
    public Animator animator;
    public Collider touchCollider;
    public Vector3 scale = new(0.008f);

    BattleController _battle;
    TofuRoulette _roulette;
    Routine? _spin;
    /// <summary>
    /// Read only when the roulette stops, so it has to be set before that; null leaves the choice
    /// to the weights.
    /// </summary>
    TofuType? _forcedType;
    bool _isUsed;

    public bool Spinning { get; private set; }
    /// <summary>The bubble is small and takes no taps, as long as the player couldn't use the tofu.</summary>
    public bool Paused { get; private set; }
    /// <summary>The kind on show; once it has stopped, the kind that it is.</summary>
    public TofuType currentType { get; private set; }

    /// <summary>There is only ever one: the new one takes the old one's place.</summary>
    public static TofuBubble Open()
    {
        BattleObjectManager objects = BattleObjectManager.instance;
        objects.GetObject<TofuBubble>()?.Close();
        var bubble = ObjectPool.GetObjectFromResource<TofuBubble>("Prefabs/GUI/TofuBubble")!;
        bubble.Init();
        objects.AddObject(bubble.Object);
        return bubble;
    }

    /// <summary>
    /// TofuPickup also waits for this before it opens a bubble, so a new condition here delays that
    /// as well as blocking taps and shrinking the bubble.
    /// </summary>
    public static bool IsPlayerBusy(BattleController battle) =>
        battle.waiting || battle.isAsking || battle.playerActionMeter.isCasting || battle.playerActionMeter.isChanneling;

    /// <summary>It will stop on that kind, whatever the weights say.</summary>
    public void ForceTofuType(TofuType type) => _forcedType = type;

    /// <summary>A tap calls it.</summary>
    public void Pressed()
    {
        // isAsking counts as busy, so further taps do nothing while a network request is pending.
        if (_isUsed || IsPlayerBusy(_battle)) return;
        if (_battle.playerPortraits.IsSelectMode || !_battle.batteryGUI.allowItemPickups) return;
        if (Spinning) Stop();
        else if (BattleController.isNetworkBattle)
            _battle.AskForPlayer(PV2NetPlayerAction.ActionType.TofuUsed, UseTofu, (int)currentType);
        else UseTofu();
    }

    /// <summary>
    /// Init sets neither _isUsed nor Paused, so without this a bubble from the pool would still
    /// count as used and ignore its taps. Dropping the subscribers keeps earlier listeners from
    /// hearing about the next tofu.
    /// </summary>
    public void ResetObject()
    {
        Spinning = false;
        Paused = false;
        _isUsed = false;
        _forcedType = null;
        Minimized = null;
        Maximized = null;
        TofuUsed = null;
    }

    protected override void OnStep()
    {
        if (!_battle) return;
        // Covers a share of the remaining way: at 60 frames a second 12/60, a fifth. The cap at 1
        // lets a frame longer than 1/12 second land on the place and not beyond it.
        Object.Position = Vector3.Lerp(Object.Position, Place, Math.Min(1, Time.Delta * FollowSpeed));
        FacePlayer();
        // Asking makes the player busy too, but the bubble keeps its size until the answer is
        // there. A used one keeps it for good, so that its "select" isn't cut off by another
        // animation.
        if (!_isUsed && !_battle.isAsking && Paused != IsPlayerBusy(_battle)) SetMini(!Paused);
    }

    protected override void OnDisabled()
    {
        StopSpinning();
        // Init subscribes at each opening; if this didn't undo it, the end of a battle would also
        // close a bubble that is already back in the pool.
        _battle?.BattleEnded -= Close;
    }

    Vector3 Place =>
        _battle.playerCharacter.floatAnchor.Position + (_battle.playerCharacter.character?.tofuBubbleOffsetPosition ?? default);

    void FacePlayer() => Object.Rotation = _battle.playerBattleCamera.camera.Object.Rotation;

    void Init()
    {
        _battle = BattleController.instance!;
        _battle.BattleEnded += Close;
        _roulette = new(_battle.playerSide);
        Object.Position = Place;
        FacePlayer();
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(scale, PopTime).Ease(Ease.OutBack);
        Spinning = true;
        touchCollider.Enabled = true;
        Play("Audio/SFX/sfx_battle_tofu_bubbleappear");
        Play("Audio/SFX/sfx_battle_tofu_rouletteloop", SpinSoundId);
        // Gives the first step a kind to leave out, before any has been drawn.
        Show(TofuType.Tasty);
        _spin = StartRoutine(Spin());
    }

    IEnumerator<Wait> Spin()
    {
        for (int step = 1; step < MostSteps; step++)
        {
            yield return Wait.Seconds(StepTime);
            // With fewer than two kinds there is nothing to alternate, so it stops after a single
            // step.
            if (!_roulette.hasChoice) break;
            // Leaving out the kind on show makes the picture change at each step.
            Show(_roulette.Spin(except: currentType));
            if (!Paused) animator.Play("TofuBubble_random_bump", 0);
        }
        Stop();
    }

    void Stop()
    {
        // Comes first, so that Spin can't show another kind over the final one.
        StopSpinning();
        Play("Audio/SFX/sfx_battle_tofu_roulettestop");
        // The kind is drawn anew when the roulette stops, so that quick eyes can't choose one.
        Show(_forcedType ?? _roulette.Spin());
        if (!Paused) animator.Play("TofuBubble_random_bump", 0);
    }

    void StopSpinning()
    {
        // Spinning guards the sound, so a second call, as when Close is followed by OnDisabled,
        // doesn't stop it again.
        if (Spinning) WXAudioManager.instance?.StopById(SpinSoundId);
        _spin?.Stop();
        Spinning = false;
    }

    void Show(TofuType type)
    {
        currentType = type;
        tofuSprite.SpriteName = _sprites[(int)type];
    }

    void SetMini(bool isMini)
    {
        Paused = isMini;
        touchCollider.Enabled = !isMini;
        animator.Play(isMini ? "TofuBubble_mini_intro" : "TofuBubble_mini_outro");
        WXAudioManager.instance?.GetAudioSourceById(SpinSoundId)?.Volume = isMini ? MiniVolume : 1;
        (isMini ? Minimized : Maximized)?.Invoke();
    }

    void UseTofu()
    {
        // Without a figure nothing is spent: _isUsed stays false and a later tap can try again.
        if (_battle.playerCharacter.character is not { } figure) return;
        _isUsed = true;
        touchCollider.Enabled = false;
        animator.Play("TofuBubble_select");
        figure.characterDefinition.sounds?.useTofuSounds.Say();
        // Has to come while the bubble still stands, because the effect reads the position of its
        // sprite at once.
        TofuEffect.StartEffectForTarget(currentType, _battle.playerCharacter, this);
        CommunicatorManager.instance.UpdateMissionWithTargetMessage("TofuUsed", 1);
        BattleObjectManager.instance.RemoveObject(Object, SelectTime);
        _battle.tofuUsed = true;
        TofuUsed?.Invoke();
        EventMessenger.Instance.Raise(new TofuUsedEvent(figure, currentType));
    }

    void Close()
    {
        StopSpinning();
        BattleObjectManager.instance.RemoveObject(Object);
    }

    static void Play(string path, string id = "") =>
        WXAudioManager.instance?.PlayClipFromResources(path, WXAudioManager.SFX_GROUP, id, ignoreLastPlayTime: true);
}
