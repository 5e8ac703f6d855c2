/*
 * Reacts to what the character's damage, heal and buff events report; the character property
 * subscribes the handlers. A hit ends as a dodge, a death or an impact, each with its own
 * animation, sound or floating text. Death runs in two steps: PlayDeath starts the state, and that
 * animation's "deathComplete" event later hides the model and raises DeathCompleted. The white
 * flash lives in the tint of sharedMat, the slow motion in the global Time.
 */
namespace Figwick.Battle;

// What one sees and hears when a figure is hit, helped or struck down.
public sealed partial class BattleCharacter
{
    const string Tint = "_TintColor";
    /// <summary>
    /// One name for all figures, so that a death or revival of any of them finds the tween that
    /// another has started.
    /// </summary>
    internal const string SlowMotionTween = "deathTime";

    public void PlayHit() => ShowHit("hit", "Prefabs/FX/Hit_ParticleSystem");
    public void PlaySmallHit() => ShowHit("hit small", "Prefabs/FX/SmallHit_ParticleSystem");

    public void PlayDeath()
    {
        Play("death", isAbilityAnimation: false);
        // No fade follows here: the figure stays white until StopFlash or a FadeWhite from
        // elsewhere.
        Whiten();
        Burst("Prefabs/FX/Hit_ParticleSystem");
        Tween.Kill(SlowMotionTween);
        // Two machines can't slow down together.
        if (BattleController.isNetworkBattle) return;
        Time.SlowMotion = 0.25f;
        // Holds 0.25 for one second, then climbs to 1 in half a second. Both count in real time,
        // so the slowness doesn't stretch them.
        Tween.To(() => Time.SlowMotion, factor => Time.SlowMotion = factor, 1, 0.5f)
            .Ease(Ease.InSine).Delay(1).RealTime().Named(SlowMotionTween);
    }

    public void PlayRevive()
    {
        Play("idle", isAbilityAnimation: false);
        // Nobody else would speed time up again.
        Tween.Complete(SlowMotionTween);
        StopFlash();
        // Play returns before it shows the model if there is no "idle" state.
        ShowModel(true);
    }

    void ShowHit(string state, string particles)
    {
        Play(state, isAbilityAnimation: false);
        Whiten();
        // Must come after Whiten, which kills the tweens of the material.
        FadeWhite(0.4f, Ease.InSine);
        Burst(particles);
    }

    /// <summary>Turns the model white all over, until <see cref="FadeWhite"/> brings its colours back.</summary>
    public void Whiten() => SetTint(Color.White);
    public Tween FadeWhite(float seconds, Ease ease) => sharedMat.FadeTo(Tint, 0, seconds).Ease(ease);

    void StopFlash() => SetTint(Color.White.WithAlpha(0));

    void SetTint(Color color)
    {
        // Otherwise a fade still running would go on changing the new tint.
        Tween.Kill(sharedMat);
        sharedMat.SetColor(Tint, color);
    }

    void Burst(string particles)
    {
        // What belongs before the figure must stand before a mirrored one too.
        if (ObjectPool.GetObjectFromResource(particles, Waist) is { } burst)
            burst.LocalEuler = new(0, Object.LocalScale.Z < 0 ? 180 : 0, 0);
    }

    Vector3 Waist => top.Position with { Y = top.Position.Y / 2 };

    void HandleDamageReceived(DamageResult result)
    {
        if (result.isDodged)
        {
            ShowDodge(result);
            return;
        }
        BattleDisplayManager.instance.ShowDamageResult(result, this);
        if (result.luckBonusDamage > 0) ObjectPool.GetObjectFromResource("Prefabs/FX/LuckyDuck_Particle", Waist);
        if (result.impactType != ImpactType.None)
            WXAudioManager.PlaySound(
                result.abilityData is { hitSoundPath: not "" } ability ? ability.hitSoundPath : "Audio/SFX/sfx_battle_charhurt");
        // Needs both, so a later hit on a dead figure doesn't start its death again. Without any
        // damage there is no impact either.
        if (character!.isDead && result.isKillingBlow) PlayDeath();
        else if (result.totalDamage > 0) ShowImpact(result.impactType);
    }

    void ShowImpact(ImpactType impact)
    {
        if (impact == ImpactType.None) return;
        if (impact == ImpactType.Small) PlaySmallHit();
        else PlayHit();
        characterDefinition!.sounds?.hurtSounds.Say();
    }

    void ShowDodge(DamageResult result)
    {
        BattleDisplayManager texts = BattleDisplayManager.instance;
        if (result.useMissedMessage) texts.ShowWord("MISSED", this);
        else texts.ShowDodge(this);
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_dodge");
    }

    void HandleHealReceived(HealResult result) => BattleDisplayManager.instance.ShowHealResult(result, this);
    void HandleBuffReceived(BuffResult result) => BattleDisplayManager.instance.ShowBuffResult(result, this);

    void HandleAnimationEvent(AnimationEvent evt)
    {
        if (evt.Text != "deathComplete") return;
        ShowModel(false);
        Burst("Prefabs/FX/HitDeath_ParticleSystem");
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_death");
        characterDefinition?.sounds?.deathSounds.Say();
        // Last, so that listeners find the model already hidden.
        DeathCompleted?.Invoke();
    }
}
