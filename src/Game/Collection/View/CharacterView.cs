namespace Figwick.Collection;

public sealed class CharacterView : Component;
