namespace Figwick.Collection;

// The bubbles that explain a stat and the class. A second tap on what opened one closes it, and so does a tap anywhere else.
public sealed partial class CharacterView
{
    const string StatInfoPath = "Prefabs/GUI/CharacterStatInfoBox_CharacterView", TooltipSound = "Audio/SFX/sfx_menus_tooltips";

    public InterfaceItem classIconButton;
    public ClassBonusBox classBonusBox;

    public CharacterStatInfoBox? characterStatInfoBox { get; private set; }

    public void ShowCharacterStatInfoBox(CharacterViewStat stat)
    {
        WXAudioManager.PlaySound(TooltipSound);
        bool isNews = stat != characterStatInfoBox?.characterViewStat;
        HideCharacterStatInfoBox();
        if (!isNews) return;
        characterStatInfoBox = ObjectPool.GetObjectFromResourceBelow(StatInfoPath, stat.Object)!.GetComponent<CharacterStatInfoBox>()!;
        characterStatInfoBox.Init(stat);
    }

    public void HideCharacterStatInfoBox()
    {
        if (!characterStatInfoBox) return;
        characterStatInfoBox.Init(null);
        ObjectPool.PoolObject(characterStatInfoBox.Object);
        characterStatInfoBox = null;
    }

    void HidePopOversByTap()
    {
        if (!Pointer.Released) return;
        if (Pointer.PressedOn?.Object != classIconButton.Object) classBonusBox.Object.SetActive(false);
        if (!Pointer.PressedOn?.GetComponent<CharacterViewStat>()) HideCharacterStatInfoBox();
    }

    void WirePopOvers()
    {
        classIconButton.Clicked += _ => ToggleClassBonusBox();
        foreach (CharacterViewStat stat in Stats) stat.uiItem!.Clicked += _ => ShowCharacterStatInfoBox(stat);
    }

    void ToggleClassBonusBox()
    {
        classBonusBox.Init(character);
        classBonusBox.Object.SetActive(!classBonusBox.Object.IsActive);
        WXAudioManager.PlaySound(TooltipSound);
    }

    void HidePopOvers()
    {
        classBonusBox.Object.SetActive(false);
        HideCharacterStatInfoBox();
    }
}
