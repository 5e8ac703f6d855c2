namespace Figwick.Battle;

// What a glance must tell: how the ability is played, whether it is ready, what weakens or strengthens it.
public sealed partial class AbilityButton
{
    const float LightTime = 0.25f, RedFlashTime = 0.15f;

    Tween? _lighting, _flash, _pulse;

    [NotContent]
    public ColorSet colorSet
    {
        get;
        set
        {
            field = value;
            ShowColors();
        }
    }

    bool IsGrey => !isOnShow && (actionMeter.isGrey || actionMeter.isChanneling);
    Color Look
    {
        get
        {
            if (IsGrey) return colorSet.disabled;
            return isActivated || isOnShow ? colorSet.activated : colorSet.deactivated;
        }
    }

    Vector3 RestScale => isActivated || isOnShow ? activatedScale : deactivatedScale;

    public void ResetColorSet() => colorSet = new(activatedColor, deactivatedColor, actionMeter.disabledColor, Color.White);

    /// <summary>Shows them at once, and ends a change that was under way.</summary>
    public void ShowColors()
    {
        _lighting?.Complete();
        _flash?.Complete();
        Paint(Look);
        tickSprite.Color = IsGrey ? colorSet.disabled : colorSet.activated;
        tickLightSprite.Color = IsGrey ? colorSet.disabled : Color.White;
    }

    public void ResetSprites()
    {
        if (abilityData is not { } ability) return;
        if (actionMeter.HasStatusEffect<ActionMeterHack>())
        {
            tickSprite.SpriteName = "VYG_battlebar_bar_tic_questrel";
            backingSprite.SpriteName = ability.numChargesRequired > 0
                ? "VYG_battlebar_ablilityicon_backing_trippleHACKED" : "VYG_battlebar_abilityicon_backing_questrel";
            return;
        }
        bool isShiny = isShinyAbility;
        backingSprite.SpriteName = BackingOf(ability, isShiny);
        tickSprite.SpriteName = ability switch
        {
            { castTime: > 0 } => isShiny ? "VYG_battlebar_bar_tic_purplegold" : "VYG_battlebar_bar_tic_cast",
            { numChargesRequired: <= 0, channelingData.speed: > 0 } =>
                isShiny ? "PV2_battlebar_bar_tic_channelgold" : "PV2_battlebar_bar_tic_channel",
            _ => isShiny ? "VYG_battlebar_bar_tic_gold" : "VYG_battlebar_bar_tic",
        };
    }

    /// <summary>Tells how the ability is used: cast, charged, channelled or at once.</summary>
    public static string BackingOf(AbilityData? ability, bool isShiny)
    {
        string gold = isShiny && ability is not null ? "_gold" : "";
        return ability switch
        {
            { castTime: > 0 } => isShiny ? "VYG_battlebar_abilityicon_backing_goldcast" : "VYG_battlebar_abilityicon_backing_cast",
            { numChargesRequired: > 0 } => $"VYG_battlebar_abilityicon_backing_tripple{gold}",
            { channelingData.speed: > 0 } => $"PV2_battlebar_abilityicon_backing_channel{gold}",
            _ => $"VYG_battlebar_abilityicon_backing{gold}",
        };
    }

    /// <summary>Makes the button look as if nothing were special about its ability.</summary>
    public void SetStandardSprites()
    {
        if (abilityData is not { } ability) return;
        tickSprite.SpriteName = "VYG_battlebar_bar_tic";
        backingSprite.SpriteName = $"VYG_battlebar_abilityicon_backing{(ability.numChargesRequired > 0 ? "_tripple" : "")}";
    }

    /// <summary>The press was refused.</summary>
    public void FlashRed()
    {
        _flash?.Complete();
        Color red = new(1, 0, 0);
        _flash = Tween.To(() => backingSprite.Flash, ShowFlash, red, RedFlashTime).Ease(Ease.Linear).Loops(4, thereAndBack: true)
            .From(red.WithAlpha(0)).Of(this);
    }

    public void DisplayBuffBattery(bool active) => buffBattery.SetActive(active);

    /// <summary>For when anything that the button shows may have changed.</summary>
    public void ForceUpdate()
    {
        if (!Object.ActiveInHierarchy || character is null || abilityData is null) return;
        ShowNumber(character, abilityData);
        ShowReturns(DiminishingReturns.instance?.GetDiminishingReturnsFactor(character, abilityData) > 0);
        ShowCharges(actionMeter.GetAbilityChargeCount(character, abilityData));
    }

    void LightIfReached(float progress)
    {
        // Sums of frames fall a hair short of round parts of the bar.
        const float Tolerance = 0.001f;
        if (!Object.ActiveInHierarchy) return;
        bool isReached = canActivate && !isUsedUp && progress * 100 >= position - Tolerance;
        if (isReached != isActivated) Light(isReached);
    }

    void Light(bool on)
    {
        _flash?.Complete();
        _lighting?.Complete();
        isActivated = on;
        _lighting = new Sequence()
            .Append(buttonContainer.ScaleTo(RestScale, LightTime).Ease(Ease.OutBack))
            .Join(Tween.To(() => backingSprite.Color, Paint, Look, LightTime).Of(this));
        tickLightSprite.Object.SetActive(on);
        if (on && playActivateSound)
            WXAudioManager.PlaySound("Audio/SFX/sfx_batte_abilityavailable");
    }

    void ShowNumber(Character figure, AbilityData ability)
    {
        bool hasNumber = AbilityButtonNumber.IsFor(ability);
        if (hasNumber) abilityButtonNumber.Init(ability, figure, BattleController.instance, position);
        abilityButtonNumber.Object.SetActive(hasNumber && showDamageNumber && ability.type != AbilityType.StatusEffect);
        bool isBonus = hasNumber && abilityButtonNumber.isBonus;
        if (isBonus && buffFire.IsActive) buffFireAnimator.Play("intro", 0);
        buffFire.SetActive(isBonus);
        debuffArrows.SetActive(hasNumber && abilityButtonNumber.isReduced);
        DisplayBuffBattery(StatusEffectManager.GetAbilityBatteryBuffOnButton(actionMeter, ability) is not null);
    }

    /// <summary>The button pulses while repeated use weakens its ability.</summary>
    void ShowReturns(bool isWeakened)
    {
        bool isPulsing = _pulse is { IsRunning: true };
        if (isPulsing == isWeakened) return;
        if (isWeakened)
            _pulse = Tween.To(() => 0, part => Paint(Color.Lerp(Look, pulseColor, part)), 1, pulseTime)
                .Ease(Ease.Linear).Loops(thereAndBack: true).Of(this);
        else
        {
            _pulse!.Kill();
            Paint(Look);
        }
    }

    void ShowIcon()
    {
        if (abilityData is { } ability)
            iconSprite.SpriteName = isIconHacked ? "battle/VYG_battlebar_questrel_hacked" : ability.iconSprite;
    }

    void Paint(Color color) => backingSprite.Color = iconSprite.Color = color;
    void ShowFlash(Color color) => backingSprite.Flash = iconSprite.Flash = color;

    /// <summary>Whoever changes a button's looks for a while gives it a set of their own.</summary>
    public readonly record struct ColorSet(Color activated, Color deactivated, Color disabled, Color buffFire)
    {
        public ColorSet(Color color) : this(color, color, color, Color.White) { }
    }
}
