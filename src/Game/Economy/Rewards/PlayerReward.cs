namespace Figwick.Economy;

public sealed class PlayerReward;
