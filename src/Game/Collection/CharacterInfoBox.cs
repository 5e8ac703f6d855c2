namespace Figwick.Collection;

/// <summary>Tells in short what a figure can do.</summary>
public sealed partial class CharacterInfoBox : Component
{
    public void Init(Character? character) => throw new NotSupportedException("comes with the party");
}
