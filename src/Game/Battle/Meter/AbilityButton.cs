using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>
/// An ability's place on a meter. It lights up when the fill reaches it, and tells of presses; whether the ability may be
/// played is the meter's to decide.
/// </summary>
public sealed partial class AbilityButton : Component
{
    public event Action<AbilityButton>? Pressed;
    /// <summary>A finger has stayed on the button. Raised once for each touch, before the finger lifts; no press follows.</summary>
    public event Action<AbilityButton>? LongPressed;
    public event Action<AbilityData?>? AbilityChanged;

    /// <summary>Found among the objects above the button, if content doesn't set it.</summary>
    [AllowNull] public ActionMeter actionMeter;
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
    public SceneObject buffBattery;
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
    DiminishingReturns? _returns;
    Routine? _swap;

    public Character? character { get; private set; }
    public AbilityData? abilityData { get; private set; }
    public bool isShinyAbility => abilityData is not null && character is not null && character.IsAbilityShiny(abilityData);
    /// <summary>In percent of the bar.</summary>
    [NotContent]
    public int position { get; set; }

    /// <summary>The fill has reached it, nobody holds it, and its ability isn't used up.</summary>
    public bool isActivated { get; private set; }
    public bool canActivate => !_holders.Any;
    /// <summary>The figure has used the ability as often as it may in one battle.</summary>
    public bool isUsedUp => abilityData is { numUses: >= 0 and int most }
        && BattleController.instance?.GetAbilityUseCount(character!, abilityData) >= most;

    [NotContent]
    public bool showDamageNumber
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            ForceUpdate();
        }
    } = true;

    /// <summary>Nobody can tell which ability it has.</summary>
    [NotContent]
    public bool isIconHacked
    {
        get;
        set
        {
            field = value;
            ShowIcon();
        }
    }

    /// <summary>Keeps it dark, however full the bar is, until everybody who holds it has let go.</summary>
    public void Hold(object holder)
    {
        if (_holders.Add(holder)) LightIfReached(actionMeter.progress);
    }

    public void Release(object holder)
    {
        if (_holders.Remove(holder)) LightIfReached(actionMeter.progress);
    }

    /// <summary>None for both leaves the button empty.</summary>
    public void Init(Character? character, AbilityData? abilityData)
    {
        _swap?.Stop();
        Show(character, abilityData);
    }

    /// <summary>Turns over to another ability, if that is still wanted halfway.</summary>
    public void SwapAbility(AbilityData newAbilityData, Func<bool> validityCheck)
    {
        if (newAbilityData == abilityData) return;
        _swap?.Stop();
        _swap = StartRoutine(TurnOver(newAbilityData, validityCheck));
    }

    protected override void OnCreated()
    {
        actionMeter ??= Object.GetComponentAbove<ActionMeter>()!;
        ResetColorSet();
        buttonContainer.LocalScale = deactivatedScale;
        tickLightSprite.Object.SetActive(false);
        _touchSize = boxCollider2D.Size;
        if (isFlipped) Flip();
    }

    protected override void OnEnabled()
    {
        uiItem.Pressed += HandleDown;
        uiItem.Released += HandleReleased;
        actionMeter.Updated += LightIfReached;
        actionMeter.AbilityChargeUpdated += HandleAbilityChargeUpdated;
        actionMeter.StatusEffectRemoved += HandleStatusEffectRemoved;
        ShowColors();
        ForceUpdate();
    }

    protected override void OnStep() => WatchForLongPress();

    protected override void OnDisabled()
    {
        uiItem.Pressed -= HandleDown;
        uiItem.Released -= HandleReleased;
        actionMeter.Updated -= LightIfReached;
        actionMeter.AbilityChargeUpdated -= HandleAbilityChargeUpdated;
        actionMeter.StatusEffectRemoved -= HandleStatusEffectRemoved;
        _isDown = false;
    }

    protected override void OnDestroyed() => LetGoOfFigure();

    void Show(Character? newCharacter, AbilityData? newAbility)
    {
        if (newCharacter == character && newAbility == abilityData) return;
        LetGoOfFigure();
        character = newCharacter;
        abilityData = newAbility;
        MakeCharges();
        if (character is not null)
        {
            ShowIcon();
            ResetSprites();
            _returns = DiminishingReturns.instance;
            _returns?.DiminishedAbilityUpdated += ForceUpdate;
            character.Updated += ForceUpdate;
            ForceUpdate();
        }
        AbilityChanged?.Invoke(abilityData);
    }

    void LetGoOfFigure()
    {
        character?.Updated -= ForceUpdate;
        _returns?.DiminishedAbilityUpdated -= ForceUpdate;
    }

    IEnumerator<Wait> TurnOver(AbilityData newAbility, Func<bool> isStillWanted)
    {
        const float TurnTime = 0.1f;
        Hold(this);
        try
        {
            yield return buttonContainer.RotateLocalTo(new(0, -90, 0), TurnTime).Ease(Ease.Linear);
            if (isStillWanted()) Show(character, newAbility);
            yield return buttonContainer.RotateLocalTo(Vector3.Zero, TurnTime).Ease(Ease.Linear);
        }
        finally
        {
            Tween.Complete(buttonContainer);
            buttonContainer.LocalRotation = Quaternion.Identity;
            Release(this);
        }
    }

    /// <summary>All that stands above the bar's middle hangs as far below it.</summary>
    void Flip()
    {
        foreach (SceneObject part in Object.Children.Concat([abilityButtonNumber.Object, buffBattery]))
            part.LocalPosition *= new Vector3(1, -1, 1);
        // Its sockets are to point away from the bar.
        backingSprite.Scale = new(1, -1, 1);
    }

    void HandleStatusEffectRemoved(StatusEffect effect)
    {
        if (effect is ActionMeterHack) ResetSprites();
    }
}
