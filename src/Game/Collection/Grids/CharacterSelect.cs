namespace Figwick.Collection;

public sealed class CharacterSelect : Component;
