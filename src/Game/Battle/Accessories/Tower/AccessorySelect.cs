/*
 * Hands the grid those of the player's accessories that the tower may show, and equips one that is
 * dragged onto the equip bar. A drop changes only the player; EquippedAccessoriesChanged then has
 * the grid update its pages.
 */
namespace Figwick.Battle;

/// <summary>The tower's page with all of the player's accessories. One that is dropped on the bar is equipped.</summary>
public sealed class AccessorySelect : Component
{
    public AccessoryPageController accessoryPageController;

    public Player? player { get; private set; }

    /// <summary>In the order in which they were acquired.</summary>
    public static List<AccessoryItemDefinition> ShownInTower(Player player)
    {
        List<ItemDefinition?> owned = GameManager.instance.itemDatabase.GetItems(player.accessories);
        // OfType also leaves out null entries, so the grid gets no gaps from them.
        return [.. owned.OfType<AccessoryItemDefinition>().Where(accessory => accessory.showInTower)];
    }

    public void Init(Player newPlayer)
    {
        player?.EquippedAccessoriesChanged -= HandleEquippedChanged;
        player = newPlayer;
        player.EquippedAccessoriesChanged += HandleEquippedChanged;
        accessoryPageController.SetList(ShownInTower(player));
    }

    protected override void OnCreated() => accessoryPageController.DragFinished += HandleDragFinished;

    protected override void OnDestroyed() => player?.EquippedAccessoriesChanged -= HandleEquippedChanged;

    void HandleEquippedChanged() => accessoryPageController.UpdatePages();

    void HandleDragFinished(AccessorySelectPortrait lifted)
    {
        // With Player.MostAccessories equipped, a drop changes nothing; the count is checked
        // before the place of the drop.
        if (player!.activeAccessories.Count >= Player.MostAccessories) return;
        if (!accessoryPageController.IsOver(lifted, VorlanTowerController.instance!.accessoryEquipBar.Object)) return;
        player.AddToEquippedAccessories(lifted.accessoryItemDefinition!.uid);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_equipcharacter");
    }
}
