namespace Figwick.Collection;

public sealed class TheLibraryCharacterView : Component;
