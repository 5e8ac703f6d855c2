namespace Figwick.Battle;

/// <summary>The wheel of portraits by which a side changes its figure.</summary>
public sealed class PortraitSwitcher : Component
{
    public List<Portrait> portraits = [];
}
