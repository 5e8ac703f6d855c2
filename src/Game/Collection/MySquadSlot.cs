/*
 * Draws one figure of the party, or an empty place. Init swaps the figure and moves the Updated
 * subscription along with it. HandleUpdated then redraws everything that depends on the figure,
 * and also runs after a change of tint, language or showHealth. It does nothing while the place is
 * empty, so those may change at any time.
 */
namespace Figwick.Collection;

/// <summary>A place in the player's party, with whoever takes it.</summary>
public sealed class MySquadSlot : Component
{
    static readonly Color _red = new(1, 0, 0), _yellow = new(1, 235 / 255f, 4 / 255f), _green = new(0, 1, 0);

    public InterfaceItem uiItem;
    public FlatCollider boxCollider2D;
    public SpriteRenderer backingSprite;
    public SpriteRenderer portraitSprite;
    public Label levelText;
    public SpriteRenderer xpBackingSprite;
    public SlicedSprite xpFillSprite;
    /// <summary>How wide the bar is at the end of a level.</summary>
    public float xpFillMaxWidth;
    public Label healthText;
    /// <summary>Crosses out a defeated figure.</summary>
    public SpriteRenderer deathXSprite;
    public SpriteRenderer repaintIcon;
    public SpriteRenderer repaintIconBacking;
    /// <summary>Points at a figure that may be chosen.</summary>
    public SceneObject arrowGrp;
    public Animator arrowAnimator;

    [NotContent]
    public bool showHealth
    {
        get;
        set
        {
            // MySquad sets this at each party change, so an equal value must not cost another
            // redraw.
            if (value == field) return;
            field = value;
            HandleUpdated();
        }
    }

    public Character? character { get; private set; }

    /// <summary>None clears the place.</summary>
    public void Init(Character? character)
    {
        // Null is let through even when the place is empty already, so that a new slot hides its
        // parts on the first call.
        if (character is not null && character == this.character) return;
        this.character?.Updated -= HandleUpdated;
        this.character = character;
        character?.Updated += HandleUpdated;

        bool isTaken = character is not null;
        boxCollider2D.Enabled = isTaken;
        foreach (Renderer part in (ReadOnlySpan<Renderer>)[portraitSprite, levelText, xpBackingSprite, xpFillSprite])
            part.Object.SetActive(isTaken);
        // A taken place leaves these four parts to HandleUpdated, which knows whether health,
        // cross or paint apply.
        if (isTaken) HandleUpdated();
        else
            foreach (Renderer part in (ReadOnlySpan<Renderer>)[healthText, deathXSprite, repaintIcon, repaintIconBacking])
                part.Object.SetActive(false);
    }

    public void Tint(Color tint)
    {
        portraitSprite.Color = xpFillSprite.Color = repaintIcon.Color = tint;
        // The level's colour is derived from the portrait's, so it has to be worked out again.
        HandleUpdated();
    }

    public void HandleUpdated()
    {
        if (character is null) return;
        portraitSprite.SpriteName = character.characterDefinition.portraitSprite;
        levelText.ShowLevelOf(character);
        // ShowLevelOf has just set the colour afresh, so repeated redraws don't darken it: white
        // under a tint of 0.5 stays at 0.5.
        levelText.Color *= portraitSprite.Color;
        xpFillSprite.Width = xpFillMaxWidth * character.currentLevelProgress;
        ShowHealth(character);
        ShowRepaint(character);
    }

    /// <summary>
    /// The level's text contains a translated word.
    /// </summary>
    protected override void OnCreated() => Texts.LanguageChanged += HandleUpdated;

    protected override void OnDestroyed()
    {
        Texts.LanguageChanged -= HandleUpdated;
        character?.Updated -= HandleUpdated;
    }

    void ShowHealth(Character character)
    {
        deathXSprite.Object.SetActive(showHealth && character.isDead);
        healthText.Object.SetActive(showHealth && !character.isDead);
        healthText.Text = $"{character.hitPoints}";
        float ratio = character.hitPointsRatio;
        // Green is for full health only. Below that it runs from red to yellow: a ratio of 0.5
        // gives a green part of about 0.46. The label keeps its own alpha.
        healthText.Color = (ratio >= 1 ? _green : Color.Lerp(_red, _yellow, ratio)).WithAlpha(healthText.Color.A);
    }

    void ShowRepaint(Character character)
    {
        // Null when the figure's colour has no slot, and then icon and backing are both hidden.
        RepaintColorSlot? paint = character.characterDefinition.GetRepaintColorSlotForID(character.repaintColorID);
        repaintIcon.Object.SetActive(paint is not null);
        repaintIconBacking.Object.SetActive(paint is not null);
        if (paint is not null) repaintIcon.SpriteName = paint.colorSprite;
    }
}
