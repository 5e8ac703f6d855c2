/*
 * Keeps the picture of one figure up to date through events. Init lets go of the former figure and
 * listens to the new one and to its side's action meter; their events lead to Refresh, Tremble and
 * ShowPicture. Whether the health can be read depends on the PortraitSwitcher above, which is
 * heard only while the portrait is enabled. OnCreated has to run before alpha is changed, as it
 * collects the parts that fade. Refresh sets colours too, but keeps the alpha they have.
 */
using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>A figure on the wheel: its health, and whether it has the upper hand over the one it would face.</summary>
public sealed class Portrait : Component
{
    const float DeadGrey = 0.65f, HeldGrey = 160 / 255f;
    static readonly Color _red = new(1, 0.25f, 0.25f), _yellow = new(1, 0.9f, 0.25f), _green = new(0.45f, 1, 0.55f);

    /// <summary>Pops up under the finger, and trembles when the figure is hurt.</summary>
    public SceneObject contentHolder;
    public SpriteRenderer portraitSprite;
    public Label healthText;
    public SpriteRenderer classBonusSprite;
    public SpriteRenderer lockSprite;
    public SpriteRenderer repaintIcon;
    public SpriteRenderer repaintIconBacking;
    // Found on the portrait's own object, if content doesn't set them.
    [AllowNull] public InterfaceItem uiItem;
    [AllowNull] public FlatCollider uiItemCollider;

    PortraitSwitcher _wheel;
    /// <summary>
    /// Null outside a battle; then no status effect can lock the portrait.
    /// </summary>
    ActionMeter? _meter;
    List<ITinted> _parts;

    public Character? character { get; private set; }

    /// <summary>At 0 the portrait is switched off.</summary>
    [NotContent]
    public float alpha
    {
        get;
        set
        {
            // Clamping before the comparison makes 1.3 count as 1, so a tween that overshoots
            // doesn't recolour the parts again.
            value = Math.Clamp(value, 0, 1);
            if (value == field) return;
            field = value;
            foreach (ITinted part in _parts) part.Color = part.Color.WithAlpha(value);
            // A portrait that fades out while enlarged under the finger would otherwise come back
            // at that size.
            if (value == 0) contentHolder.LocalScale = Vector3.One;
            // Switching the object also runs OnDisabled or OnEnabled, so a portrait that returns
            // checks anew whether to show its health.
            Object.SetActive(value > 0);
        }
    } = 1;

    /// <summary>The wheel is held.</summary>
    [NotContent]
    public bool isGrey
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Init(Character newCharacter)
    {
        if (newCharacter == character) return;
        // Must come before the two fields change, because it unsubscribes from whatever they hold.
        StopListening();
        character = newCharacter;
        _meter = BattleController.instance?.SideOf(newCharacter).meter;
        character.Updated += Refresh;
        character.Hurt += Tremble;
        character.Transformed += ShowPicture;
        _meter?.StatusEffectAdded += HandleStatusEffect;
        _meter?.StatusEffectRemoved += HandleStatusEffect;
        ShowPicture();
        Refresh();
    }

    public void RefreshClassBonusIcon(CharacterClass opposingClass)
    {
        bool isStrong = AbilityScript.IsStrongAgainst(character!.characterClass, opposingClass);
        bool isWeak = AbilityScript.IsStrongAgainst(opposingClass, character.characterClass);
        // Neither side strong means no icon, and the name set below doesn't matter. If the figure
        // is strong the thumb points up, otherwise down. Init must have set the figure before.
        classBonusSprite.Object.SetActive(isStrong || isWeak);
        classBonusSprite.SpriteName = $"menu_characterview_classdescription_thumbs{(isStrong ? "up" : "down")}";
    }

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>()!;
        uiItemCollider ??= GetComponent<FlatCollider>()!;
        // Takes no touches from the start; nothing in this class switches it on.
        uiItemCollider.Enabled = false;
        _wheel = Object.GetComponentAbove<PortraitSwitcher>()!;
        // Collected once, switched-off parts included, so that a lock or repaint icon shown later
        // has the right alpha. Parts added afterwards wouldn't fade.
        _parts = Object.GetComponentsBelow<ITinted>(inactiveToo: true);
    }

    protected override void OnEnabled()
    {
        _wheel.CharacterChanged += HandleCharacterChanged;
        ShowHealth();
    }

    protected override void OnDisabled() => _wheel.CharacterChanged -= HandleCharacterChanged;
    /// <summary>
    /// The figure is heard until here and not just while the portrait is enabled, so a hidden one
    /// stays up to date.
    /// </summary>
    protected override void OnDestroyed() => StopListening();

    void StopListening()
    {
        character?.Updated -= Refresh;
        character?.Hurt -= Tremble;
        character?.Transformed -= ShowPicture;
        _meter?.StatusEffectAdded -= HandleStatusEffect;
        _meter?.StatusEffectRemoved -= HandleStatusEffect;
    }

    void HandleCharacterChanged(Character _) => ShowHealth();

    void HandleStatusEffect(StatusEffect effect)
    {
        // Root is the only status effect that IsLocked asks for, so others change nothing on the
        // portrait.
        if (effect is Root) Refresh();
    }

    void Tremble()
    {
        // Finishes a running shake first, so that a second hit starts from the resting place and
        // doesn't leave the content shifted.
        Tween.Complete(contentHolder);
        contentHolder.ShakePosition(0.4f, new(7, 5, 0), vibrato: 22);
    }

    void ShowPicture() => portraitSprite.SpriteName = character!.portraitSprite;

    void Refresh()
    {
        // After the battle the figures have their health back, while the portraits still slide away. They keep the last numbers.
        if (character is null || BattleController.instance is { battleEnded: true }) return;
        healthText.Text = $"{character.hitPoints}";
        float ratio = character.hitPointsRatio;
        // Full health is green; below that the colour runs from red to yellow, so at half health
        // the green channel is 0.575. The text keeps its alpha, which belongs to the fading.
        healthText.Color = (ratio >= 1 ? _green : Color.Lerp(_red, _yellow, ratio)).WithAlpha(healthText.Color.A);
        // Both factors multiply: a dead figure on a held wheel gets 0.65 × 160/255, about 0.41.
        float grey = (isGrey ? HeldGrey : 1) * (character.isDead ? DeadGrey : 1);
        portraitSprite.Color = new(grey, grey, grey, portraitSprite.Color.A);
        lockSprite.Object.SetActive(IsLocked(character));
        ShowRepaint(character, portraitSprite.Color);
    }

    bool IsLocked(Character character)
    {
        // Being knocked out locks even the figure in front, and outside a battle too; the reasons
        // below spare whoever stands in front.
        if (character.isKnockedOut) return true;
        if (BattleController.instance is not { } battle) return false;
        bool isInFront = battle.playerCharacter?.character == character || battle.enemyCharacter?.character == character;
        bool isFlipping = ChallengeModeManager.isChallengeModeActive
            && ChallengeModeManager.modeDefinition is { challengeModeType: ChallengeModeType.FigFlipper };
        return !isInFront && (isFlipping || _meter != null && _meter.HasStatusEffect<Root>());
    }

    void ShowRepaint(Character character, Color tint)
    {
        RepaintColorSlot? paint = character.characterDefinition.GetRepaintColorSlotForID(character.repaintColorID);
        repaintIcon.Object.SetActive(paint is not null);
        repaintIconBacking.Object.SetActive(paint is not null);
        // Without a repaint both icons are off, and there is no sprite to read.
        if (paint is null) return;
        repaintIcon.SpriteName = paint.colorSprite;
        // Takes the portrait's grey and alpha along, so the icon darkens and fades with it.
        repaintIcon.Color = tint;
    }

    /// <summary>One opponent tells its health only while it stands in front.</summary>
    void ShowHealth() =>
        healthText.Object.SetActive(
            character is not null && (!BattleController.IsShapeless(character) || _wheel.selectedCharacter == character));
}
