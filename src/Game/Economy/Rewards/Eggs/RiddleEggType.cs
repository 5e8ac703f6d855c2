namespace Figwick.Economy;

/// <summary>Saves store the numbers.</summary>
public enum RiddleEggType { Green, Gold }
