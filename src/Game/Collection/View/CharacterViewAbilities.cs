namespace Figwick.Collection;

/// <summary>A figure's abilities in a row, as they stand on its bar. A tap on one explains it, a tap anywhere else ends that.</summary>
public sealed class CharacterViewAbilities : Component
{
    const string InfoBoxPath = "Prefabs/GUI/AbilityInfoBox_CharacterView";

    public List<CharacterViewAbilityButton> buttons = [];

    public Character? character { get; private set; }
    public AbilityInfoBox? infoBox { get; private set; }

    public void Init(Character? character)
    {
        if (character == this.character) return;
        HideInfoBox();
        this.character?.Updated -= ForceRefresh;
        this.character = character;
        character?.Updated += ForceRefresh;
        ForceRefresh();
    }

    public void ForceRefresh()
    {
        if (character is null) return;
        for (int i = 0; i < buttons.Count; i++) buttons[i].Init(character, character.AbilityOnBar(i));
    }

    public void SetInteractive(bool interactive)
    {
        foreach (CharacterViewAbilityButton button in buttons)
        {
            button.uiItem.Enabled = interactive;
            button.iconSprite.Color = button.backingSprite.Color = VYGColors.OfControl(interactive);
        }
    }

    public void HideInfoBox()
    {
        if (!infoBox) return;
        infoBox.Init(null, null);
        ObjectPool.PoolObject(infoBox.Object);
        infoBox = null;
    }

    protected override void OnCreated()
    {
        foreach (CharacterViewAbilityButton button in buttons) button.uiItem.Clicked += _ => Explain(button);
    }

    protected override void OnStep()
    {
        if (infoBox && Pointer.Released && !buttons.Contains(Pointer.PressedOn?.GetComponent<CharacterViewAbilityButton>()!)) HideInfoBox();
    }

    protected override void OnDisabled() => HideInfoBox();

    protected override void OnDestroyed() => character?.Updated -= ForceRefresh;

    void Explain(CharacterViewAbilityButton button)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
        bool isNews = button.ability is not null && button.ability != infoBox?.abilityData;
        HideInfoBox();
        if (!isNews) return;
        infoBox = ObjectPool.GetObjectFromResourceBelow(InfoBoxPath, button.Object, new(0, 0, 6))!.GetComponent<AbilityInfoBox>()!;
        infoBox.Init(button.ability, character);
    }
}
