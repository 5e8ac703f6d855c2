namespace Figwick.Battle;

/// <summary>A figure on the wheel, with its health.</summary>
public sealed partial class Portrait : Component
{
    public Label healthText;

    public Character? character { get; private set; }
}
