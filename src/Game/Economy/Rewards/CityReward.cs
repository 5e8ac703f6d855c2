namespace Figwick.Economy;

public sealed class CityReward : Component;
