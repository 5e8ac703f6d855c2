namespace Figwick.Battle;

// The accessory's picture in a battery, bright as far up as that is charged.
public sealed partial class AccessoryBattleButton
{
    const float SlideTime = 0.33f, SlideWay = 350;

    static readonly Color _offWhite = new(0.8f, 0.8f, 0.8f);

    /// <summary>All that slides in and out.</summary>
    public SceneObject animGrp;
    public SpriteRenderer portraitDarkSprite;
    public ClippedSprite portraitFillSprite;
    public ClippedSprite backingFillSprite;
    public Label chargeHealthText;
    public Animator animator;
    public SpriteAnimator electricityEffectAnimator;
    public Color readyTextColor;
    public Color readyTextOutlineColor;
    // The enemy's button stands at the end of that side's portraits, the player's at one height for all teams.
    public Vector3 buttonPositionPartyCount1;
    public Vector3 buttonPositionPartyCount2;
    public Vector3 buttonPositionPartyCount3;

    /// <summary>The button has slid in, and stands still.</summary>
    public bool entered { get; private set; }

    float OffScreenX => isPlayer ? -SlideWay : SlideWay;

    void StandOffScreen() => animGrp.LocalPosition = animGrp.LocalPosition with { X = OffScreenX };

    void Show()
    {
        _chargeTimer = ChargeInterval;
        Object.LocalPosition = Side.party.Count switch
        {
            1 => buttonPositionPartyCount1,
            2 => buttonPositionPartyCount2,
            _ => buttonPositionPartyCount3,
        };
        if (!isPlayer && !GameManager.instance.gameSettings.showEnemyAccessoryUI) return;
        animGrp.MoveLocalXTo(0, SlideTime).Ease(Ease.OutBack).OnDone(() => entered = true);
    }

    void Hide()
    {
        entered = false;
        Tween.Kill(animGrp);
        animGrp.MoveLocalXTo(OffScreenX, SlideTime).Ease(Ease.InBack);
    }

    public void UpdateAccessoryUI()
    {
        if (!isInitialized) return;
        bool isLit = isEnabled && (isActivated ? !Battle.waiting : IsFull);
        backingFillSprite.Color = portraitFillSprite.Color = isLit ? Color.White : _offWhite;

        // Rounded up, "100%" would show before there is charge enough to activate it.
        chargeHealthText.Text = $"{Math.Min(MathF.Round(currentFillAmount * 100), IsFull ? float.MaxValue : 99)}%";
        chargeHealthText.Color = IsFull ? readyTextColor : Color.White;
        chargeHealthText.OwnStyle.OutlineColor = IsFull ? readyTextOutlineColor : TextStyle.Default.OutlineColor;

        float fill = Math.Min(currentFillAmount, 1);
        backingFillSprite.Clip = new(0, 0, 1, fill);
        // The picture is of another height than the battery, and both are lit up to the same line.
        float line = (fill - 0.5f) * HeightOf(backingFillSprite) / HeightOf(portraitFillSprite) + 0.5f;
        portraitFillSprite.Clip = new(0, 0, 1, Math.Clamp(line, 0, 1));

        static float HeightOf(SpriteRenderer sprite) => sprite.FrameSize.Y * sprite.Scale.Y;
    }

    void ShowFull(bool isFull)
    {
        animator.SetBool("isFull", isFull);
        electricityEffectAnimator.Object.SetActive(false);
        if (!isFull) return;
        WXAudioManager.PlaySound("Audio/SFX/sfx_battle_battery_fullcharge");
        ShowSparks("battery_electricity_stage02");
        Shake();
    }

    void ShowSparks(string clip)
    {
        electricityEffectAnimator.Object.SetActive(true);
        electricityEffectAnimator.Play(clip);
    }

    void Shake() => animator.Play("Shakey_Anim", 0);
}
