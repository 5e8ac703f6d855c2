namespace Figwick.Battle;

/// <summary>Blocks one button after the other, and lets the damage of the side's figure swing, in plain sight of both players.</summary>
/// <param name="damageModifierRange">Between which factors it swings.</param>
/// <param name="abilityBlockDelay">Seconds from one blocked button to the next.</param>
/// <param name="abilityBlockDuration">Seconds that each stays blocked.</param>
public sealed class ActionMeterHack(
    ActionMeter targetMeter, float duration, RangedFloat damageModifierRange, float abilityBlockDelay, float abilityBlockDuration,
    Accessory? casterAccessory) : TimedStatusEffect(duration, casterAccessory, abilityBlockDelay, ticksAtOnce: true)
{
    /// <summary>By how much the factor changes in a second.</summary>
    const float SwingSpeed = 1.2f;
    const float EnemyGlitchScale = 0.75f;

    readonly List<SceneObject> _glitches = [];
    Character? _target;
    AbilityBlocker? _latestBlocker;
    bool _isRising;

    public override StatusEffectType type => StatusEffectType.Debuff;
    public override bool isResettable => true;

    bool IsPlayers => BattleController.instance!.SideOf(targetMeter).isPlayer;

    public override void UpdateEffect()
    {
        if (!holdsStill && _target is not null) Swing(_target);
        base.UpdateEffect();
    }

    public override void Tick()
    {
        _latestBlocker = new(targetMeter, abilityBlockDuration, AbilityBlocker.VisualType.Hack, casterAccessory: null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(targetMeter, _latestBlocker);
    }

    protected override void InitEffect()
    {
        foreach (AbilityButton button in targetMeter.abilityButtons)
        {
            button.ResetSprites();
            button.showDamageNumber = true;
            const string Path = "Prefabs/FX/QuestrelHacked_ParticleSystem";
            if (ObjectPool.GetObjectFromResourceBelow(Path, button.iconSprite.Object, new(0, 0, -6)) is not { } glitch) continue;
            glitch.LocalScale = new(IsPlayers ? 1 : EnemyGlitchScale);
            _glitches.Add(glitch);
        }
        targetMeter.CharacterChanged += HandleCharacterChanged;
        HandleCharacterChanged();
    }

    // A hack isn't made longer by another one.
    protected override void ResetEffect() { }

    protected override void RemoveEffect()
    {
        base.RemoveEffect();
        targetMeter.CharacterChanged -= HandleCharacterChanged;
        Aim(null);
        _latestBlocker?.Remove();
        foreach (SceneObject glitch in _glitches)
            // The particles of a hidden button would never die away.
            if (glitch.ActiveInHierarchy) RemoveParticles(glitch);
            else ObjectPool.PoolObject(glitch);
        foreach (AbilityButton button in targetMeter.abilityButtons) button.showDamageNumber = IsPlayers;
    }

    void HandleCharacterChanged() => Aim(targetMeter.character?.character);

    void Aim(Character? figure)
    {
        if (figure == _target) return;
        _target?.finalDamageMultiplier = 1;
        _target = figure;
    }

    void Swing(Character figure)
    {
        (float least, float most) = (damageModifierRange.minValue, damageModifierRange.maxValue);
        float step = SwingSpeed * DeltaTime, factor = figure.finalDamageMultiplier;
        factor = _isRising ? Math.Min(factor + step, most) : Math.Max(factor - step, least);
        if (_isRising ? factor >= most : factor <= least) _isRising = !_isRising;
        figure.finalDamageMultiplier = factor;
    }
}
