namespace Figwick.Battle;

/// <summary>
/// One side's bar: it fills with time and is spent on abilities, whose buttons sit along it. Each thing that happens to it has
/// a file of its own.
/// </summary>
public sealed partial class ActionMeter : Component
{
    /// <summary>The fill has changed, or what else decides whether a button is lit. Tells how full the bar is, where 1 is full.</summary>
    public event Action<float>? Updated;
    public event Action<ActionMeter>? CastStarted;
    public event Action<ActionMeter, AbilityButton>? CastStartedAbility;
    /// <summary>The ability takes effect.</summary>
    public event Action<ActionMeter, Character, AbilityData>? AbilityUsed;
    /// <summary>All of the ability has played.</summary>
    public event Action<ActionMeter, Character, AbilityData>? AbilityFinished;
    public event Action<Character, AbilityData, int>? AbilityChargeUpdated;
    /// <summary>Comes after the ability that begins the channel has finished.</summary>
    public event Action<AbilityData, Character>? ChannelStarted;
    /// <summary>However it has ended.</summary>
    public event Action<AbilityData, Character>? ChannelFinished;
    public event Action? Paused;
    public event Action? Resumed;
    /// <summary>Another model stands for the side, after a swap or because the figure has taken another form.</summary>
    public event Action? CharacterChanged;
    /// <summary>Before the effect begins. Whoever hears of it may still remove it.</summary>
    public event Action<StatusEffect>? StatusEffectAdded;
    public event Action<StatusEffect>? StatusEffectRemoved;
    /// <summary>The buttons are laid out for a figure.</summary>
    public event Action? Initialized;

    public ActionMeterColor color;
    public SceneObject buttonContainer;
    public SceneObject barEnd;
    public SceneObject? batteryTickContainer;
    public SlicedSprite backSprite;
    public SlicedSprite fillSprite;
    public SlicedSprite fillCastSprite;
    public SlicedSprite fillChannelSprite;
    /// <summary>Sparks at the end of the fill, as long as that grows.</summary>
    public SpriteFlickerToolkit spriteFlicker;
    /// <summary>One for each slot that a figure can have.</summary>
    public List<AbilityButton> abilityButtons = [];
    public Color disabledColor = new(140 / 255f, 140 / 255f, 140 / 255f);

    float _fill;

    /// <summary>The model that stands for the side; none until the battle shows its bars.</summary>
    [NotContent]
    public BattleCharacter? character
    {
        get;
        set
        {
            field?.Transformed -= LayOutButtons;
            field = value;
            field?.Transformed += LayOutButtons;
            stunDurationFactor = 1;
            LayOutButtons();
            CharacterChanged?.Invoke();
        }
    }

    /// <summary>The width of the full bar, in the interface's units.</summary>
    public float maxWidth { get; private set; }

    /// <summary>The bar's middle, as the interface's camera sees it.</summary>
    public Vector3 middle => backSprite.Bounds.Center;

    BattleSide Side => BattleController.instance!.SideOf(this);

    /// <summary>How full the bar is, from 0 to 1. It can't be filled beyond <see cref="maxScaleFactor"/>.</summary>
    [NotContent]
    public float progress { get => Math.Clamp(_fill / maxWidth, 0, 1); set => SetFill(Math.Min(value, maxScaleFactor) * maxWidth); }

    /// <summary>The part of the bar that can be filled.</summary>
    [NotContent]
    public float maxScaleFactor
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            if (_fill > maxWidth * value) SetFill(maxWidth * value);
        }
    } = 1;

    /// <summary>Steps of speed, added up from all effects.</summary>
    [NotContent]
    public int fillSpeedBonus { get; set; }

    /// <summary>
    /// The bare sum of all effects: each adds its share and takes the same share away. What the bar goes by is
    /// <see cref="fillSpeedFactor"/>.
    /// </summary>
    [NotContent]
    public float fillSpeedModifier { get; set; } = 1;

    public float fillSpeedFactor => Math.Clamp(fillSpeedModifier, 0.05f, 2);

    /// <summary>How long the stuns of this side last. It falls when a stun follows upon a stun.</summary>
    [NotContent]
    public float stunDurationFactor { get; set; } = 1;

    /// <summary>Gives the bar the looks that it has while nothing changes its speed.</summary>
    public void ResetSprites()
    {
        fillSprite.SpriteName = color == ActionMeterColor.Green ? "VYG_battlebar_fill_green" : "VYG_battlebar_fill_red";
        backSprite.SpriteName = "VYG_battlebar_bar";
    }

    protected override void OnCreated()
    {
        maxWidth = fillSprite.Width;
        ResetSprites();
        SetFill(0);
        LayOutButtons();
    }

    protected override void OnEnabled()
    {
        foreach (AbilityButton button in abilityButtons) button.Pressed += HandlePressed;
    }

    protected override void OnStep() => Fill();

    protected override void OnDisabled()
    {
        foreach (AbilityButton button in abilityButtons) button.Pressed -= HandlePressed;
    }

    void SetFill(float width)
    {
        _fill = width;
        fillSprite.Width = Math.Max(0, width);
        spriteFlicker.Object.LocalPosition = spriteFlicker.Object.LocalPosition with { X = width };
        Updated?.Invoke(width / maxWidth);
    }
}
