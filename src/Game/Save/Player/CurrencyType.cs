/*
 * Tells Player's currency methods which balance to change or check.
 */
namespace Figwick.Save;

public enum CurrencyType { Coins, RainbowCoins }
