using Figwick.Core;
using Figwick.Economy;

namespace Figwick.Game.Tests;

/// <summary>What every test does that visits a shop.</summary>
static class Shops
{
    extension(GameDriver game)
    {
        /// <summary>Opens a shop with its own stock, unless another is given.</summary>
        public ShopController OpenShop(int uid = 0, ShopInventory? stock = null, int newsFlash = -1)
        {
            ShopController.Prepare(GameManager.instance.shopDatabase.GetShopDef(uid)!, stock, newsFlash);
            game.Load(ShopController.SceneName);
            return game.WaitForShop();
        }

        public ShopController OpenShop(ShopType type, List<ShopRack> racks, int newsFlash = -1) =>
            game.OpenShop(GameManager.instance.shopDatabase.GetShopDefByType(type)!.uid, new() { racks = racks }, newsFlash);

        /// <summary>A point on the front of a box, so far below its hook.</summary>
        public Vector2 PointOnBox(ShopToyBox box, float below = 0.6f) =>
            game.PointOf(Vector3.Transform(new(0, -below, -0.35f), box.Object.ToWorld));

        public ShopController WaitForShop()
        {
            game.RunUntil(() => ShopController.instance && !LoadingScreenCover.isActive);
            game.Run(0.1f);
            return ShopController.instance!;
        }
    }
}
