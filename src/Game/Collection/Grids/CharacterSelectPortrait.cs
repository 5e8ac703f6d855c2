namespace Figwick.Collection;

public sealed class CharacterSelectPortrait : Component;
