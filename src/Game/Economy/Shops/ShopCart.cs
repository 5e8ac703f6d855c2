namespace Figwick.Economy;

public sealed class ShopCart : Component;
