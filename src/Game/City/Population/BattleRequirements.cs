namespace Figwick.City;

public sealed class BattleRequirements;
