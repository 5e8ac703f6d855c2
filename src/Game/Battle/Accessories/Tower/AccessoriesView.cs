namespace Figwick.Battle;

/// <summary>One accessory on the tower's turntable, with what it does and a button that equips it.</summary>
public sealed class AccessoriesView : Component
{
    const float FloorHeight = -0.86f;

    List<AccessoryItemDefinition> _accessoryList = [];
    SceneObject? _accessoryModel;

    public AccessoryInfoBox infoBox;
    public InterfaceItem leftNavButton, rightNavButton, equipButton;
    public SpriteRenderer equipArrowSprite;
    public Label equipText;
    public ModelViewer modelViewer;

    public AccessoryItemDefinition? accessoryItemDef { get; private set; }
    public Player? player { get; private set; }

    bool IsEquipped => player!.IsAccessoryEquipped(accessoryItemDef!.uid);

    /// <param name="accessoryList">What the arrows step through.</param>
    public void Init(AccessoryItemDefinition accessory, List<AccessoryItemDefinition> accessoryList, Player newPlayer)
    {
        _accessoryList = accessoryList;
        player?.EquippedAccessoriesChanged -= UpdateEquipButton;
        player = newPlayer;
        player.EquippedAccessoriesChanged += UpdateEquipButton;
        Show(accessory);
    }

    protected override void OnCreated()
    {
        leftNavButton.Clicked += _ => Step(-1);
        rightNavButton.Clicked += _ => Step(1);
        equipButton.Clicked += _ => ToggleEquipped();
    }

    protected override void OnDisabled() => RemoveModel();

    protected override void OnDestroyed() => player?.EquippedAccessoriesChanged -= UpdateEquipButton;

    void Step(int way)
    {
        int count = _accessoryList.Count;
        if (count > 0) Show(_accessoryList[(_accessoryList.IndexOf(accessoryItemDef!) + way + count) % count]);
    }

    void Show(AccessoryItemDefinition accessory)
    {
        accessoryItemDef = accessory;
        infoBox.Init(accessory);
        UpdateEquipButton();
        RemoveModel();
        ShowModel(accessory);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_opencharinfopage");
    }

    void ShowModel(AccessoryItemDefinition accessory)
    {
        modelViewer.Object.LocalRotation = Quaternion.Identity;
        Vector3 place = new Vector3(0, FloorHeight, 0) + accessory.modelViewerOffset;
        _accessoryModel = ObjectPool.GetObjectFromResourceBelow(accessory.modelPath, modelViewer.Object, place);
        if (_accessoryModel?.GetComponent<Animator>() is not { } animator) return;
        animator.Play(accessory.modelViewerAnimation, accessory.modelViewerAnimationTime);
        animator.Speed = 0;
    }

    void RemoveModel()
    {
        ObjectPool.PoolObject(_accessoryModel, instant: true);
        _accessoryModel = null;
    }

    void UpdateEquipButton()
    {
        equipText.Key = IsEquipped ? "UNEQUIP" : "EQUIP";
        equipArrowSprite.Object.LocalScale = new(0.9f, IsEquipped ? -0.9f : 0.9f, 1);
    }

    void ToggleEquipped()
    {
        if (IsEquipped)
        {
            player!.RemoveFromEquippedAccessories(accessoryItemDef!.uid);
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_unequipchar");
        }
        else if (player!.activeAccessories.Count < Player.MostAccessories)
        {
            player.AddToEquippedAccessories(accessoryItemDef!.uid);
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_equipcharacter");
        }
    }
}
