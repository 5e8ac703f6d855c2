namespace Figwick.Economy;

public sealed class CityRewardReveal : Component;
