namespace Figwick.Collection;

/// <summary>A place in the player's party, with whoever takes it.</summary>
public sealed partial class MySquadSlot : Component
{
    public InterfaceItem uiItem;
    public SpriteRenderer backingSprite;
    public SpriteRenderer portraitSprite;
    public SpriteRenderer xpBackingSprite;
    public SlicedSprite xpFillSprite;
    public Label levelText;
    public SpriteRenderer repaintIcon;

    [NotContent]
    public bool showHealth { get; set; }
    public Character? character { get; private set; }

    /// <summary>None clears the place.</summary>
    public void Init(Character? character) => throw new NotSupportedException("comes with the party");
}
