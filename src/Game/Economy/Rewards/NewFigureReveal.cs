namespace Figwick.Economy;

public sealed class NewFigureReveal : Component;
