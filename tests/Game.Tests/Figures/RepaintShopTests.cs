/*
 * Plays the repaint shop by taps, drags and keys, and checks the figure's coat, its stored colour,
 * the player's tokens and the buttons on screen. The constructor prepares two figures and an empty
 * purse, so each test grants just the tokens, free repaints or colours it needs. It then goes in
 * with Enter or PutOnStand, and most tests try a colour with Spray, which waits until the paint is
 * done. Shop, Toys and Worn look into the running scene at each call, so they need the shop loaded
 * first.
 */
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Collection;
using Figwick.Save;

namespace Figwick.Game.Tests.Figures;

public sealed class RepaintShopTests : FigurePageTest
{
    readonly Character _figure;
    readonly RepaintColorSlot _plain, _rare;

    public RepaintShopTests()
    {
        _figure = AddRolled(Kinds[0], level: 1);
        Player.AddToParty(AddRolled(Kinds[1], level: 1));
        (_plain, _rare) = (Kinds[0].repaintSlots[0], Kinds[0].repaintSlots[1]);
        // Takes away the whole balance, whatever it is, so that sums like cost - 1 are exact.
        Player.RemoveRainbowCurrency(Player.rainbowCurrency);
        CityController.previousCityScene = "Test/Empty";
    }

    static RepaintController Shop => RepaintController.instance!;
    static List<ShopFigureModel> Toys => SceneObject.FindComponents<ShopFigureModel>().FindAll(toy => toy.IsActiveAndEnabled);
    static Texture? Worn => Shop.dragFigure!.GetComponent<Model>()!.Material.MainTexture;

    static Texture TextureOf(RepaintColorSlot color) => Resources.Load<Texture>(color.texturePathScaled)!;

    [Fact]
    public void A_colour_is_tried_bought_shown_off_and_worn_in_battle_after_a_restart()
    {
        Player.AddRainbowCurrency(_plain.cost);
        PutOnStand();
        Game.Tap("Color1");
        Game.Run(0.8f);
        // After 0.8 seconds the paint already shows, but Buy is still out of reach. With 0.3 more,
        // 1.1 in all, it can be tapped.
        Assert.Equal((TextureOf(_plain), 0, false), (Worn, _figure.repaintColorID, Game.CanTap("Buy")));
        Game.Run(0.3f);
        // The purse holds the price of one colour, and the second tap must neither upset the
        // purchase nor cut the show-off short.
        Game.DoubleTap(Game.Find("Buy"));
        Game.Run(2);
        Assert.Equal((0, _plain.id, true), (Player.rainbowCurrency, _figure.repaintColorID, Shop.repaintShowOffScreen.IsActive));
        Assert.Equal(1, SaveUtility.GetInt("PV2_HUEDIDIT_PROGRESS"));
        Game.PressKey(Key.Escape);
        Game.RunUntil(() => !Shop.showingOff);
        Assert.Equal(Shop.figureRepaintPosition.Position, Shop.dragFigure!.Object.Position);

        Restart();
        // Reads the material in battle, not the shop's, so the colour must have come through the
        // restart with the figure.
        Assert.Equal(TextureOf(_plain), StartBattle().playerCharacter.sharedMat.MainTexture);
    }

    [Fact]
    public void A_free_repaint_goes_before_tokens_and_without_either_nothing_is_sold()
    {
        Player.AddRainbowCurrency(_plain.cost - 1);
        PutOnStand();
        Spray("Color1");
        Game.Tap("Buy");
        Assert.Equal((true, 0, _plain.cost - 1), (Shop.msgText.Object.IsActive, _figure.repaintColorID, Player.rainbowCurrency));

        // Now both ways to pay are open, since the balance is exactly the cost. That it is still
        // the cost after the purchase shows that the free repaint went first.
        Player.AddRainbowCurrency(1);
        Player.AddFreeRepaintSlot(_plain.id);
        Assert.Equal(Texts.Get("REPAINT_SHOP_BUTTON_APPLY"), Shop.buyButtonText.Text);
        Game.Tap("Buy");
        Assert.Equal((false, _plain.id, _plain.cost), (Player.HasFreeRepaint(_plain.id), _figure.repaintColorID, Player.rainbowCurrency));
    }

    [Fact]
    public void A_rare_colour_is_locked_until_it_is_known_and_owned_ones_go_on_at_once()
    {
        Player.AddToRepaintColorsPurchased(_figure, _plain.id);
        PutOnStand();
        Texture? unpainted = Worn;
        Spray("Color1");
        Assert.Equal((_plain.id, false), (_figure.repaintColorID, Game.CanTap("Buy")));
        Spray("Color2");
        // A locked colour can still be tried: its texture shows while the stored colour stays the
        // plain one.
        Assert.Equal((TextureOf(_rare), _plain.id), (Worn, _figure.repaintColorID));
        Assert.Equal((true, false), (Shop.limitedEditionLockMessage.IsActive, Game.CanTap("Buy")));
        Player.AcquireRepaintSlot(_rare.id);
        Spray("Color2");
        // The purse is empty here, so Buy depends on the lock and not on the balance.
        Assert.Equal((false, true), (Shop.limitedEditionLockMessage.IsActive, Game.CanTap("Buy")));
        Spray("OwnColor");
        Assert.Equal((unpainted, 0), (Worn, _figure.repaintColorID));
    }

    [Fact]
    public void A_carried_figure_takes_the_place_of_the_one_before_whose_trial_coat_is_gone()
    {
        PutOnStand();
        Texture? unpainted = Worn;
        Spray("Color1");
        Game.Press("Party2");
        Game.MoveTo(new Vector2(80, 100));
        Assert.Equal((2, false), (Toys.Count, Game.CanTap("Buy")));
        Game.Release();
        Game.Run(0.4f);
        Assert.Equal((Player.activeParty[1], Vector3.Zero), (Assert.Single(Toys).character, Toys[0].Object.LocalPosition));

        Game.Tap("Party1");
        Assert.Equal(unpainted, Worn);
        Game.Drag(new Vector2(0, 80), new Vector2(-40, 80));
        float letGoAt = Toys[0].Object.LocalEuler.Y;
        Game.Run(0.3f);
        // The drag must leave the figure at 30 degrees or more, and it must turn on by at least 1
        // degree in the 0.3 seconds after it is let go.
        Assert.InRange(letGoAt, 30, Toys[0].Object.LocalEuler.Y - 1);
    }

    [Fact]
    public void A_figure_that_is_still_bouncing_does_not_settle_the_next_one_in_mid_air()
    {
        PutOnStand();
        Game.Press("Party2");
        Game.MoveTo(new Vector2(80, 100));
        Game.Release();
        // No time passes between the release and this press. The first figure would come to rest
        // within the 0.4 seconds below, and that must not mark the carried one as settled.
        Game.Press("Party1");
        Game.MoveTo(new Vector2(80, 100));
        Game.Run(0.4f);
        Assert.Equal((_figure, false, Layer.Character), (Shop.dragFigure!.character, Shop.figurePlacedSettled, Shop.dragFigure.Object.Layer));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Back_ends_the_spray_and_the_show_off(bool isBought)
    {
        Player.AddFreeRepaintSlot(_plain.id);
        PutOnStand();
        Game.Tap("Color1");
        if (isBought) Game.TapWhenThere("Buy");
        // The second tap must not count as leaving the shop, which exitingScene would tell.
        Game.DoubleTap(Game.Find("Back"));
        Assert.False(Shop.repaintSprayGroup.IsActive || Shop.showingOff || Shop.exitingScene);
        Game.Run(2);
        Assert.Equal((0, false, false), (Toys.Count, Shop.repaintShowOffScreen.IsActive, Game.CanTap("Buy")));
        // The tag stays as long as the free repaint is unspent.
        Assert.Equal(!isBought, Shop.buttonRepaintNewTag.IsActive);

        Game.Tap("Repaint");
        Game.Run(0.5f);
        Game.Tap("Party1");
        Assert.Equal(isBought, Worn == TextureOf(_plain));
    }

    [Fact]
    public void The_surprise_costs_its_tokens_once_and_gives_a_free_repaint()
    {
        int price = GameManager.instance.gameSettings.surpriseRepaintCost;
        // One token less than two surprises cost. At a price of 10 that is 19: the double tap may
        // take 10 once, and the 9 left are too few to confirm another.
        Player.AddRainbowCurrency(2 * price - 1);
        Enter();
        Game.DoubleTap(Game.Find("Surprise"));
        Answer("Confirm");
        Assert.Equal((price - 1, 1), (Player.rainbowCurrency, Assert.Single(Player.freeRepaintSlots).count));
        Assert.True(CityRewardReveal.Instance);
        Game.RunUntil(() =>
        {
            Game.Tap(new Vector2(0, 60));
            return !CityRewardReveal.Instance;
        });

        Game.Tap("Surprise");
        Game.Run(0.5f);
        Assert.Equal((false, true), (Game.CanTap("Confirm"), Game.CanTap("Cancel")));
    }

    [Fact]
    public void A_tap_ends_the_show_off_also_after_the_window_was_minimised()
    {
        Game.EnterCity();
        Player.AddFreeRepaintSlot(_plain.id);
        PutOnStand();
        Spray("Color1");
        Game.Tap("Buy");
        Game.Minimize(1);
        Game.Tap(Vector2.Zero);
        Game.RunUntil(() => !Shop.showingOff);
    }

    [Fact]
    public void A_player_has_none_of_the_developers_keys_and_buttons()
    {
        Enter();
        Assert.False(Game.CanTap("MoreTokens") || Game.CanTap("AllColors"));
        PutOnStand();
        Game.PressKey(Key.Backslash);
        Assert.Empty(Player.freeRepaintSlots);
    }

    void Enter()
    {
        Game.Load(RepaintController.SceneName);
        Game.Run(0.2f);
    }

    void PutOnStand()
    {
        Enter();
        Game.Tap("Repaint");
        Game.Run(0.5f);
        Game.Tap("Party1");
    }

    void Spray(string button)
    {
        Game.Tap(button);
        // Has to outlast the spray, as Buy can't be tapped yet after 0.8 seconds.
        Game.Run(1.1f);
    }
}
