namespace Figwick.Economy;

/// <summary>Holds up a quest item that the player has got.</summary>
public sealed class MissionObjectGUI : Component
{
    public Animator animator;
    public SpriteRenderer sprite;
    public Label nameText;
    public Label descriptionText;

    /// <summary>Another object must run this routine, since this one is inactive before and after it.</summary>
    public IEnumerator<Wait> Show(ItemDefinition itemDef)
    {
        Object.SetActive(true);
        sprite.SpriteName = itemDef.iconSprite;
        nameText.Text = itemDef.displayName;
        descriptionText.Text = Texts.Get(itemDef.itemDescriptionKey, Sheets.Abilities);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_questitem_appear");
        yield return Wait.ForState(animator, "MissionObjectItem_intro", upTo: 0.8f);
        yield return Wait.ForTapOrBackKey();
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_questitem_touch");
        yield return Wait.ForState(animator, "MissionObjectItem_Outro", upTo: 0.9f);
        Object.SetActive(false);
    }
}
