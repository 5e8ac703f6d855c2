namespace Figwick.Collection;

/// <summary>Tells in short what a figure can do. Whoever shows it places it; it keeps itself on the screen.</summary>
public sealed class CharacterInfoBox : Component
{
    const int EdgeWidth = 4;

    public Camera thisCamera;
    /// <summary>Moves sideways to stay on the screen, while the tail keeps pointing at the figure.</summary>
    public SceneObject mainBox;
    public SlicedSprite backingSprite;
    public Label nameText;
    public Label healthText;
    public Label attackText;
    /// <summary>How well it dodges.</summary>
    public Label speedText;
    public Label luckText;
    public List<CharacterViewAbilityButton> abilityButtons = [];
    public AbilityInfoBox abilityInfoBox;
    public SceneObject abilityInfoTail;
    public SpriteRenderer classIconSprite;
    public InterfaceItem classIconButton;
    public ClassBonusBox classBonusBox;
    public CharacterViewModChipSlot modChipSlot;
    /// <summary>Lies behind the box while one of its bubbles is open, and closes the bubble when it is pressed.</summary>
    public InterfaceItem touchCover;

    public Character? character { get; private set; }

    public void Init(Character? character)
    {
        this.character = character;
        ShowBubble(null);
        if (character is null) return;
        nameText.Text = character.characterDefinition.displayName;
        healthText.Text = Stat(CharacterStatType.HitPoints);
        attackText.Text = Stat(CharacterStatType.Attack);
        speedText.Text = Stat(CharacterStatType.Dodge);
        luckText.Text = Stat(CharacterStatType.Luck);
        for (int i = 0; i < abilityButtons.Count; i++) abilityButtons[i].Init(character, character.abilities.ElementAtOrDefault(i));
        classIconSprite.SpriteName = character.characterClass.iconSprite;
        classBonusBox.Init(character);
        modChipSlot.Init(character.modChip);

        string Stat(CharacterStatType type) => $"{character.GetShownStatByType(type)}";
    }

    public void EnableButtons(bool enable)
    {
        foreach (CharacterViewAbilityButton button in abilityButtons) button.uiItem.Enabled = enable;
        classIconButton.Enabled = enable;
    }

    protected override void OnCreated()
    {
        foreach (CharacterViewAbilityButton button in abilityButtons) button.uiItem.Clicked += _ => Explain(button);
        classIconButton.Clicked += _ => ShowBubble(classBonusBox.Object.IsActive ? null : classBonusBox);
        touchCover.Pressed += _ => ShowBubble(null);
    }

    /// <summary>Moves the box here as well as in the late step, since a lesson points at it in the frame in which it opens.</summary>
    protected override void OnEnabled() => KeepOnScreen();
    protected override void OnLateStep() => KeepOnScreen();

    void KeepOnScreen()
    {
        float room = (Screen.InterfaceWidth - backingSprite.Width * Object.Scale.X) / 2 - EdgeWidth;
        float middle = thisCamera.Object.Position.X;
        mainBox.Position = mainBox.Position with { X = Math.Clamp(Object.Position.X, middle - room, middle + room) };
    }

    void Explain(CharacterViewAbilityButton button)
    {
        bool isNews = button.ability is not null && !(abilityInfoBox.Object.IsActive && button.ability == abilityInfoBox.abilityData);
        ShowBubble(isNews ? abilityInfoBox : null);
        if (button.ability is null) return;
        abilityInfoBox.Init(button.ability, character);
        abilityInfoTail.Position = abilityInfoTail.Position with { X = button.Object.Position.X };
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
    }

    void ShowBubble(Component? bubble)
    {
        abilityInfoBox.Object.SetActive(bubble == abilityInfoBox);
        classBonusBox.Object.SetActive(bubble == classBonusBox);
        touchCover.Object.SetActive(bubble is not null);
    }
}
