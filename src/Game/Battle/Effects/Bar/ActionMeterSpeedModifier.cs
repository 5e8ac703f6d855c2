namespace Figwick.Battle;

/// <summary>
/// Changes how fast a side's bar fills, by steps of speed or by a part of the fill rate. While the bar is faster, it dances together with
/// the side's figure; while it is slower, both look cursed.
/// </summary>
public sealed class ActionMeterSpeedModifier : TimedStatusEffect
{
    const string DanceTuneId = "danceloop", ThemeId = "battleTheme";
    const float FadeTime = 0.25f;

    readonly ActionMeter _meter;
    readonly int _bonus;
    readonly float _modifier;
    SpeedLook? _look;

    /// <param name="bonus">Below 0 it slows the bar down.</param>
    public ActionMeterSpeedModifier(ActionMeter meter, int bonus, float duration, Accessory? casterAccessory)
        : base(duration, casterAccessory)
    {
        isBonus = true;
        _meter = meter;
        _bonus = bonus;
    }

    /// <param name="modifier">Below 0 it slows the bar down.</param>
    public ActionMeterSpeedModifier(ActionMeter meter, float modifier, float duration, Accessory? casterAccessory)
        : base(duration, casterAccessory)
    {
        _meter = meter;
        _modifier = modifier;
    }

    /// <summary>The music that belongs to this moment of the battle, whether or not it is paused.</summary>
    public static string currentTuneId => WXAudioManager.instance?.IsPlaying(DanceTuneId) == true ? DanceTuneId : ThemeId;

    /// <summary>Counts in steps of speed.</summary>
    public bool isBonus { get; }
    bool IsFaster => _bonus > 0 || _modifier > 0;

    public override StatusEffectType type => IsFaster ? StatusEffectType.Buff : StatusEffectType.Debuff;

    protected override void InitEffect()
    {
        _meter.fillSpeedBonus += _bonus;
        _meter.fillSpeedModifier += _modifier;
        _look = new(_meter, IsFaster, IsFaster ? "Prefabs/FX/DanceBar_Music_ParticleSystem" : "Prefabs/FX/CurseBar_Skulls_ParticleSystem");
        _look.Show(true);
        if (IsFaster) PlayDanceTune();
        _meter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
        BattleController.instance!.BattleEnded += Remove;
    }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        _meter.fillSpeedBonus -= _bonus;
        _meter.fillSpeedModifier -= _modifier;
        _meter.ResetSprites();
        _look!.Remove();
        bool isOtherChanged = BattleController.instance!.SideOf(_meter).other.meter.HasStatusEffect<ActionMeterSpeedModifier>();
        if (!isOtherChanged) StopDanceTune();
        _meter.CharacterChanged -= HandleCharacterChanged;
        BattleController.instance!.BattleEnded -= Remove;
        ShowOnFigure(false);
    }

    void HandleCharacterChanged() => ShowOnFigure(true);

    void ShowOnFigure(bool on)
    {
        BattleCharacter? model = _meter.character;
        if (!model) return;
        if (!IsFaster) model.SetFloatParameter("idleSpeed", on ? 0.5f : 1);
        // At once, since a slow fade would stop the dance that the winner is about to begin.
        else if (BattleController.instance!.battleEnded) model.dancingWeight = 0;
        else Tween.To(() => model.dancingWeight, weight => model.dancingWeight = weight, on ? 1 : 0, FadeTime).Of(model);
    }

    /// <summary>An arena with music of its own keeps it.</summary>
    static void PlayDanceTune()
    {
        if (WXAudioManager.instance is not { } audio || audio.IsPlaying(DanceTuneId)) return;
        if (BattleController.instance!.arenaData is { battleThemePath: not "" }) return;
        audio.Pause(ThemeId);
        audio.PlayClipFromResources("Audio/Music/music_danceloop", WXAudioManager.MUSIC_GROUP, DanceTuneId, loop: true);
    }

    static void StopDanceTune()
    {
        if (WXAudioManager.instance is not { } audio || !audio.IsPlaying(DanceTuneId)) return;
        audio.StopById(DanceTuneId);
        audio.UnPause(ThemeId);
    }
}
