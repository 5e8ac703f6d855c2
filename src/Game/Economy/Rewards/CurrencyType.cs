namespace Figwick.Economy;

public enum CurrencyType { Coins, RainbowCoins }
