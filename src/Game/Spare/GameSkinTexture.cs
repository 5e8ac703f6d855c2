namespace Figwick.Spare;

/// <summary>For a picture that belongs elsewhere for each hero: it takes its variant's place as well.</summary>
public sealed class GameSkinTexture : GameSkinSprite;
