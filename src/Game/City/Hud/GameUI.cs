namespace Figwick.City;

public sealed class GameUI : Component;
