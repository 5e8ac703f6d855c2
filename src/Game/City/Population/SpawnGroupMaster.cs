namespace Figwick.City;

public sealed class SpawnGroupMaster : Component;
