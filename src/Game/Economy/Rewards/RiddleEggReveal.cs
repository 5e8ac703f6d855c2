namespace Figwick.Economy;

public sealed class RiddleEggReveal : Component;
