using Figwick.Battle;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Ui;

namespace Figwick.Game.Tests.Collection;

public sealed class AccessoryPagesTests : TowerTest
{
    const int First = 100, Hidden = 9000;

    static AccessoryPageController Accessories => Tower.accessorySelect.accessoryPageController;
    static AccessoriesView View => Tower.accessoriesView;

    [Theory]
    [InlineData(5, -250, true)]
    [InlineData(6, -250, false)]
    [InlineData(5, -150, false)]
    public void One_that_is_dropped_on_a_bar_with_room_is_equipped(int equipped, float dropHeight, bool isEquipped)
    {
        OpenWithTen(equipped);
        Assert.Equal("1/2", Accessories.pageNumberText!.Text);
        Game.Drag(new Vector2(120, 0), new(-120, 0));
        Game.Run(0.3f);
        AccessorySelectPortrait tenth = Shown(Accessories.pages).Single();
        Game.Drag(PointOf(tenth), new(0, dropHeight));

        Assert.Equal(isEquipped, Player.IsAccessoryEquipped(First + 9));
        Assert.Equal(isEquipped, tenth.equippedSprite.Object.IsActive);
        Assert.Equal(isEquipped, Tower.accessoryEquipBar.accessorySlots[5].accessoryItemDefinition == tenth.accessoryItemDefinition);
    }

    [Fact]
    public void What_is_equipped_here_is_on_the_shelf_of_the_next_battle()
    {
        Player.AddToParty(AddFigures(1)[0]);
        OpenWithTen(equipped: 0);
        Game.Drag(PointOf(Shown(Accessories.pages)[4]), Bar);
        Game.Load("PreBattle");
        Game.RunUntil(() => SceneObject.FindComponent<AccessorySelectorBar>()!.accessoryButtons[0].accessoryItemDefinition?.uid == First + 4);
    }

    [Fact]
    public void A_seventh_is_refused_until_another_is_taken_off()
    {
        OpenWithTen(equipped: 6);
        Game.Tap(PointOf(Shown(Accessories.pages)[6]));
        Game.Tap("Equip");
        Game.Run(0.5f);
        Assert.Equal(Texts.Get("TOWER_ACCESSORY_BAR_FULL"), SceneObject.FindComponent<PopupDialog>()!.descriptionText.Text);
        Game.Tap("Confirm");
        Game.RunUntil(() => !AwaitsAnswer.Any);
        Assert.False(Player.IsAccessoryEquipped(First + 6));

        Game.Tap("Slot6");
        Assert.Equal("UNEQUIP", View.equipButton.equipText.Key);
        Game.Tap("Equip");
        Assert.Equal("EQUIP", View.equipButton.equipText.Key);
        Game.Tap("Next");
        Game.Tap("Equip");
        Assert.Equal([100, 101, 102, 103, 104, 106], Player.activeAccessories);
    }

    [Fact]
    public void The_arrows_wrap_and_one_model_stands_on_the_turntable_for_as_long_as_the_page_shows()
    {
        OpenWithTen(equipped: 0);
        Vector3 offset = Tower.modelViewerCamera.targetOffset;
        Game.Tap(PointOf(Shown(Accessories.pages)[0]));
        Game.Tap("Previous");
        Assert.Equal(First + 9, View.accessoryItemDef!.uid);
        for (int i = 0; i < 10; i++)
        {
            Game.Tap("Next");
            Assert.Equal(First + i, View.accessoryItemDef.uid);
            SceneObject model = Tower.modelViewer.Object.Children.Single();
            Assert.EndsWith(model.Name, View.accessoryItemDef.modelPath);
            Assert.True(Tower.modelViewerCamera.camera.Mask.Has(model.Layer));
        }

        Exit();
        Assert.Equal(VorlanTowerController.ACCESSORIES_SELECT, Tower.CurPage);
        Assert.Empty(Tower.modelViewer.Object.Children);
        Assert.Equal((offset, Vector3.Zero), (Tower.modelViewerCamera.targetOffset, Tower.modelViewerCamera.Object.LocalEuler));
    }

    /// <summary>The player has an eleventh, which isn't for the tower.</summary>
    void OpenWithTen(int equipped)
    {
        Player.AddAccessory(AddItem(new AccessoryItemDefinition { uid = Hidden, showInTower = false }).uid);
        for (int i = 0; i < 10; i++) Player.AddAccessory(First + i);
        for (int i = 0; i < equipped; i++) Player.AddToEquippedAccessories(First + i);
        Open("Accessories");
    }
}
