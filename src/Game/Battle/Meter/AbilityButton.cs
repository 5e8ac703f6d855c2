namespace Figwick.Battle;

/// <summary>
/// An ability's place on a meter. It lights up when the fill reaches it, and tells of presses; whether the ability may be
/// played is the meter's to decide.
/// </summary>
public sealed partial class AbilityButton : Component
{
    public event Action<AbilityButton>? Pressed;
    /// <summary>Once for each touch, while it still lasts. No press follows.</summary>
    public event Action<AbilityButton>? LongPressed;
    public event Action<AbilityData?>? AbilityChanged;

    /// <summary>The one above it, if not set.</summary>
    public ActionMeter actionMeter;
    public SpriteRenderer tickSprite;
    public SpriteRenderer tickLightSprite;
    public SpriteRenderer backingSprite;
    public SpriteRenderer iconSprite;
    public InterfaceItem uiItem;
    public SceneObject buttonContainer;
    public SceneObject chargesContainer;
    public SceneObject buffFire;
    public SpriteRenderer buffFireSprite;
    public Animator buffFireAnimator;
    public SceneObject? buffBattery;
    public SpriteAnimator? buffBatteryAnimator;
    public SceneObject debuffArrows;
    public AbilityButtonNumber abilityButtonNumber;
    public FlatCollider boxCollider2D;

    public Color activatedColor = Color.White;
    public Color deactivatedColor = new(131 / 255f, 131 / 255f, 131 / 255f);
    public Vector3 activatedScale = Vector3.One;
    public Vector3 deactivatedScale = new(0.75f, 0.75f, 1);
    public bool playActivateSound = true;
    /// <summary>Hangs below the bar instead of standing on it.</summary>
    public bool isFlipped;
    public Color pulseColor = new(1, 0, 0);
    public float pulseTime = 1;

    readonly Holders _holders = new();

    public Character? character { get; private set; }
    public AbilityData? abilityData { get; private set; }
    /// <summary>In percent of the bar.</summary>
    [NotContent]
    public int position { get; set; }

    /// <summary>The fill has reached it, and nobody holds it.</summary>
    public bool isActivated { get; private set; }
    public bool canActivate => !_holders.Any;

    [NotContent]
    public bool showDamageNumber { get; set; } = true;
    /// <summary>Only long presses count.</summary>
    [NotContent]
    public bool ignorePress { get; set; }
    [NotContent]
    public ColorSet colorSet { get; set; }

    /// <summary>Keeps it dark, however full the bar is, until everybody who holds it has let go.</summary>
    public void Hold(object holder)
    {
        if (_holders.Add(holder)) CheckActivation(actionMeter.progress);
    }

    public void Release(object holder)
    {
        if (_holders.Remove(holder)) CheckActivation(actionMeter.progress);
    }

    /// <summary>Without any, it has no ability to show.</summary>
    public void Init(Character? character, AbilityData? abilityData) => throw new NotSupportedException("comes with the ability buttons");

    /// <summary>Turns over to another ability, if that is still wanted halfway.</summary>
    public void SwapAbility(AbilityData newAbilityData, Func<bool> validityCheck) =>
        throw new NotSupportedException("comes with the ability buttons");

    /// <summary>By somebody who has no finger.</summary>
    public void Press() => Pressed?.Invoke(this);

    public void ForceUpdate() => throw new NotSupportedException("comes with the ability buttons");
    /// <summary>The press was refused.</summary>
    public void FlashRed() => throw new NotSupportedException("comes with the ability buttons");
    public void ResetSprites() => throw new NotSupportedException("comes with the ability buttons");
    public void SetStandardSprites() => throw new NotSupportedException("comes with the ability buttons");
    public void ResetColorSet() => throw new NotSupportedException("comes with the ability buttons");
    public void DisplayBuffBattery(bool active) => buffBattery?.SetActive(active);

    public void HandleActionMeterPaused() => throw new NotSupportedException("comes with the ability buttons");
    public void HandleActionMeterResumed() => throw new NotSupportedException("comes with the ability buttons");

    void CheckActivation(float progress)
    {
        if (Object.ActiveInHierarchy) isActivated = canActivate && progress * 100 >= position;
    }

    /// <summary>Whoever changes a button's looks for a while gives it a set of their own.</summary>
    public readonly record struct ColorSet(Color activated, Color deactivated, Color disabled, Color buffFire)
    {
        public ColorSet(Color color) : this(color, color, color, Color.White) { }
    }
}
