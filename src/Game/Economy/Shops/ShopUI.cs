namespace Figwick.Economy;

public sealed partial class ShopUI : Component;
