/*
 * Checks the money displays against the player's balance in the scene Test/Currency. One group of
 * tests adds currency to the player and watches a CurrencyGUI follow; the other pays through a
 * WalletGUI and watches both the display and the balance. Each test gets its own game, loaded in
 * the constructor and disposed afterwards.
 */
using Figwick.Economy;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class CurrencyTests : IDisposable
{
    readonly GameDriver _game = new(typeof(WalletGUI).Assembly);

    public CurrencyTests() => _game.Load("Test/Currency");

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// A missing object or component isn't reported here; it shows as a null reference at first
    /// use.
    /// </summary>
    static T In<T>(string name) where T : class => SceneObject.Find(name)!.GetComponent<T>()!;
    static string WithIcon(int amount) => $"{amount}<sprite name=\"icon_currency_coin\">";

    [Fact]
    public void A_counter_counts_faster_the_more_is_missing()
    {
        CurrencyGUI counter = In<CurrencyGUI>("CurrencyGUI");
        counter.Init(Player.instance);
        int before = Player.instance.currency;
        Assert.Equal(WithIcon(before), counter.amountText.Text);

        Player.instance.AddCurrency(4000);
        _game.Step();
        // One step already covers 167 of the 4000. The count is still short after 1.8 seconds more
        // and done half a second later, so those two checks bracket its duration.
        Assert.Equal(WithIcon(before + 167), counter.amountText.Text);
        _game.Run(1.8f);
        Assert.NotEqual(WithIcon(before + 4000), counter.amountText.Text);
        _game.Run(0.5f);
        Assert.Equal(WithIcon(before + 4000), counter.amountText.Text);
    }

    [Fact]
    public void A_counter_that_came_by_itself_leaves_again()
    {
        CurrencyGUI counter = In<CurrencyGUI>("CurrencyGUI");
        counter.autoShow = true;
        counter.Init(Player.instance);
        Player.instance.AddCurrency(50);
        Assert.True(counter.isAutoShowing);
        _game.Run(2);
        Assert.False(counter.isShowing);

        // Shown on request this time, the counter must stay through the same addition and the same
        // two seconds after which it left before.
        counter.Show();
        Player.instance.AddCurrency(50);
        _game.Run(2);
        Assert.True(counter.isShowing);
    }

    [Fact]
    public void The_battles_purse_comes_with_money_and_hides_three_seconds_after_the_last()
    {
        WalletGUI wallet = In<WalletGUI>("WalletGUI");
        int before = Player.instance.currency;
        Assert.True(wallet.isHidden);

        wallet.AddToWallet(30);
        _game.Run(2);
        wallet.AddToWallet(20);
        _game.Run(2);
        // Four seconds have passed since the first money but only two since the second, so the
        // second must have restarted the wait. Another 1.5 makes 3.5, which is past the three
        // seconds.
        Assert.True(wallet.isShown);
        Assert.Equal($"{before + 50}", wallet.totalText.Text);
        Assert.Equal(before + 50, Player.instance.currency);
        _game.Run(1.5f);
        Assert.True(wallet.isHidden);
    }

    [Theory]
    [InlineData("WalletGUI")]
    [InlineData("WalletCity")]
    public void No_purse_holds_less_than_nothing(string name)
    {
        WalletGUI wallet = In<WalletGUI>(name);
        // Takes 20 more than there is. Both amounts stop at 0, and the 5 added next gives 5 and
        // not -15, so no debt is kept.
        wallet.AddToWallet(-Player.instance.currency - 20);
        Assert.Equal((0, 0, "0"), (Player.instance.currency, wallet.total, wallet.totalText.Text));
        wallet.AddToWallet(5);
        Assert.Equal((5, 5, "5"), (Player.instance.currency, wallet.total, wallet.totalText.Text));
    }
}
