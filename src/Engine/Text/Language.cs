namespace Figwick.Engine;

/// <summary>What the game speaks, by the codes that head the columns of content/Texts.</summary>
public enum Language { EN, ES, FR, IT, JA, KO, PT, RU, TR }
