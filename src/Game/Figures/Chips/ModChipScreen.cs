namespace Figwick.Figures;

public sealed class ModChipScreen : Component;
