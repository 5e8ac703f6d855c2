namespace Figwick.Economy;

public sealed class ShopUI : Component;
