/*
 * Shows one accessory at a time, lets the player step through a list, and equips or unequips the
 * one on show. Init takes the list and the player and calls Show, which fills the info box, the
 * button and the turntable; the arrows come back to Show through Step. The equip button changes
 * only the player's data, and its look follows through EquippedAccessoriesChanged. The camera is
 * borrowed: OnEnabled notes its framing and OnDisabled puts it back.
 */
namespace Figwick.Battle;

/// <summary>One accessory on the tower's turntable, with what it does and a button that equips it.</summary>
public sealed class AccessoriesView : Component
{
    List<AccessoryItemDefinition> _accessoryList = [];
    SceneObject? _accessoryModel;
    PopupDialog? _notice;
    /// <summary>How the camera was framed before this page had it.</summary>
    (Vector3 Offset, Vector3 Turn) _borrowedFraming;

    public AccessoryInfoBox infoBox;
    public InterfaceItem leftNavButton, rightNavButton;
    public EquipButton equipButton;
    public ModelViewer modelViewer;
    public ModelViewerCamera modelViewerCamera;
    /// <summary>Where a drag turns the model.</summary>
    public InterfaceItem hitArea;
    /// <summary>They frame a model above the description; an accessory may add its own.</summary>
    public Vector3 cameraOffset, cameraRotationOffset;

    public AccessoryItemDefinition? accessoryItemDef { get; private set; }
    public Player? player { get; private set; }

    bool IsEquipped => player!.IsAccessoryEquipped(accessoryItemDef!.uid);

    /// <param name="accessoryList">What the arrows step through.</param>
    public void Init(AccessoryItemDefinition accessory, List<AccessoryItemDefinition> accessoryList, Player newPlayer)
    {
        _accessoryList = accessoryList;
        // Init may come again with another player or the same one. Letting go of the old one first
        // keeps it to a single subscription.
        player?.EquippedAccessoriesChanged -= UpdateEquipButton;
        player = newPlayer;
        player.EquippedAccessoriesChanged += UpdateEquipButton;
        Show(accessory);
    }

    protected override void OnCreated()
    {
        leftNavButton.Clicked += _ => Step(-1);
        rightNavButton.Clicked += _ => Step(1);
        equipButton.uiItem.Clicked += _ => ToggleEquipped();
    }

    protected override void OnEnabled()
    {
        modelViewer.RemoveToy();
        modelViewer.useHitArea = true;
        modelViewer.hitArea = hitArea;
        // This must be noted before ShowModel overwrites both values, or OnDisabled would hand the
        // camera back with an accessory's framing.
        _borrowedFraming = (modelViewerCamera.targetOffset, modelViewerCamera.targetRotationOffset);
        modelViewerCamera.Enabled = modelViewerCamera.zoomEnabled = true;
    }

    protected override void OnDisabled()
    {
        _accessoryModel?.Destroy();
        ReturnNotice();
        (modelViewerCamera.targetOffset, modelViewerCamera.targetRotationOffset) = _borrowedFraming;
        // The camera may be switched off before it has turned back by itself.
        modelViewerCamera.Object.LocalEuler = _borrowedFraming.Turn;
    }

    protected override void OnDestroyed() => player?.EquippedAccessoriesChanged -= UpdateEquipButton;

    void Step(int way)
    {
        // Where the list has no neighbour on that side, the present accessory stays.
        if (_accessoryList.Beside(accessoryItemDef!, way) is { } neighbour) Show(neighbour);
    }

    void Show(AccessoryItemDefinition accessory)
    {
        // Set before UpdateEquipButton, which reads it through IsEquipped.
        accessoryItemDef = accessory;
        infoBox.Init(accessory);
        UpdateEquipButton();
        _accessoryModel?.Destroy();
        ShowModel(accessory);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_opencharinfopage");
    }

    void ShowModel(AccessoryItemDefinition accessory)
    {
        // Undoes any turn left from the last model, so that each one starts from the same angle.
        modelViewer.Object.LocalRotation = Quaternion.Identity;
        modelViewerCamera.targetOffset = cameraOffset + accessory.modelViewerCameraOffset;
        modelViewerCamera.targetRotationOffset = cameraRotationOffset + accessory.modelViewerCameraRotationOffset;
        _accessoryModel = Resources.Load<SceneObject>(accessory.modelPath)?.Copy(modelViewer.Object);
        // Without a model the page remains usable, as text, button and camera are already set.
        if (!_accessoryModel) return;
        _accessoryModel.SetLayer(modelViewer.Object.Layer, withDescendants: true);
        _accessoryModel.LocalPosition = ModelViewer.ToyPlace + accessory.modelViewerOffset;
        if (_accessoryModel.GetComponent<Animator>() is not { } animator) return;
        animator.Play(accessory.modelViewerAnimation, accessory.modelViewerAnimationTime);
        // Holds the model at the chosen point of its animation: a modelViewerAnimationTime of 0.5
        // freezes it halfway through.
        animator.Speed = 0;
    }

    void UpdateEquipButton() => equipButton.Show(IsEquipped);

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
        else if (!_notice) StartRoutine(SayBarIsFull());
    }

    /// <summary>
    /// _notice stays set until the popup goes inactive, and meanwhile ToggleEquipped starts no
    /// second one.
    /// </summary>
    IEnumerator<Wait> SayBarIsFull()
    {
        _notice = PopupDialog.Show(Texts.Get("TOWER_ACCESSORY_BAR_FULL"), Layer.UI3);
        _notice.LayoutOnlyConfirmButton();
        yield return Wait.ForInactive(_notice.Object);
        ReturnNotice();
    }

    /// <summary>
    /// Runs when the popup has closed, and also when the page is disabled, perhaps with the popup
    /// still open. Clearing _notice lets ToggleEquipped show it again.
    /// </summary>
    void ReturnNotice()
    {
        ObjectPool.PoolObject(_notice?.Object);
        _notice = null;
    }
}
