namespace Figwick.Collection;

public enum CharacterSelectPortraitMode
{
    Normal,
    /// <summary>In the party, or on the bar of accessories.</summary>
    Equipped,
    /// <summary>A silhouette: the player has never had one.</summary>
    Unknown,
}

/// <summary>A card in one of the tower's grids.</summary>
public abstract class GridPortrait : Component
{
    /// <summary>The state "Intro" begins with a wait, of which each portrait skips this much more than the one after it.</summary>
    const float HeadStart = 0.05f;
    const int LastToComeIn = 8;

    public Animator animator;
    public InterfaceItem uiItem;
    public SpriteRenderer portraitSprite;
    public SpriteRenderer equippedSprite;

    [NotContent]
    public CharacterSelectPortraitMode mode
    {
        get;
        set
        {
            field = value;
            UpdateMode();
        }
    }

    /// <summary>Pops up a moment after its left neighbour; or simply stands there.</summary>
    public void PlayIntro(bool animate)
    {
        animator.Play("Intro", animate ? HeadStart * Math.Max(0, LastToComeIn - Object.SiblingIndex) : 1);
        animator.Apply();
    }

    protected virtual void UpdateMode()
    {
        equippedSprite.Object.SetActive(mode == CharacterSelectPortraitMode.Equipped);
        portraitSprite.Color = mode == CharacterSelectPortraitMode.Unknown ? Color.Black : Color.White;
    }
}
