namespace Figwick.Spare;

/// <summary>For a picture that belongs elsewhere for each hero: it always takes its variant's place.</summary>
public sealed class GameSkinTexture : GameSkinSprite;
