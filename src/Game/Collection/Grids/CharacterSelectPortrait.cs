/*
 * Fills a grid card that can be bound again and again. Each way of filling it goes through Bind,
 * which moves the subscription to the new figure and switches the parts that only a figure has.
 * For a figure, HandleUpdated then sets what can change, and does so again at each Updated. A kind
 * or a folder is filled once and follows no event.
 */
namespace Figwick.Collection;

/// <summary>
/// The card of a figure, which changes with the figure; or of a kind; or of a folder with the player's figures of a kind.
/// </summary>
public sealed class CharacterSelectPortrait : GridPortrait
{
    public enum ViewMode { Single, Folder }

    /// <summary>How far the repaint's swatch stands below the favourite's icon. Without that icon it takes its place.</summary>
    const float SwatchDrop = 21;

    public SpriteRenderer xpBackSprite;
    public SlicedSprite xpFillSprite;
    public float xpFillMaxWidth;
    public Label levelText;
    public Label questionMarkText;
    public SpriteRenderer favoriteIcon;
    /// <summary>A child of its backing.</summary>
    public SpriteRenderer repaintIcon;
    public SpriteRenderer repaintIconBacking;
    public SpriteRenderer newIcon;
    public SpriteRenderer folderIcon;
    public Label folderNumText;

    public Character? character { get; private set; }
    /// <summary>None while it shows a figure.</summary>
    public CharacterDefinition? characterDefinition { get; private set; }
    public ViewMode viewMode { get; private set; }

    /// <summary>
    /// The refresh has to come after Bind, which turns on the favourite's icon and the swatch for
    /// any figure; only HandleUpdated hides those that don't apply.
    /// </summary>
    public void Init(Character figure)
    {
        Bind(figure, null, ViewMode.Single);
        HandleUpdated();
    }

    public void Init(CharacterDefinition kind)
    {
        Bind(null, kind, ViewMode.Single);
        // Bind leaves this icon alone, so a card that last showed a new figure would keep it.
        newIcon.Object.SetActive(false);
    }

    public void InitAsFolder(CharacterDefinition kind, int characterCount)
    {
        Bind(null, kind, ViewMode.Folder);
        folderNumText.Text = $"×{characterCount}";
        // One unviewed figure of the kind is enough. This is looked up once, so the mark stays as
        // it is until the card is filled again.
        bool holdsNewFigure = Player.instance.characters.Exists(figure => figure.characterDefinition.uid == kind.uid && !figure.isViewed);
        newIcon.Object.SetActive(holdsNewFigure);
    }

    /// <summary>
    /// Otherwise the figure would keep a reference to the destroyed card and go on calling it.
    /// </summary>
    protected override void OnDestroyed() => character?.Updated -= HandleUpdated;

    protected override void UpdateMode()
    {
        base.UpdateMode();
        questionMarkText.Object.SetActive(mode == CharacterSelectPortraitMode.Unknown);
    }

    void Bind(Character? figure, CharacterDefinition? kind, ViewMode view)
    {
        // Has to happen while the field still holds the old figure, or the card would go on
        // reacting to it. Binding the same figure twice thus leaves one subscription.
        character?.Updated -= HandleUpdated;
        character = figure;
        characterDefinition = kind;
        viewMode = view;
        character?.Updated += HandleUpdated;

        // Callers give either a figure or a kind. The figure's kind is filled in only after
        // characterDefinition has been stored, which therefore stays null for a figure.
        kind ??= figure!.characterDefinition;
        portraitSprite.SpriteName = kind.portraitSprite;
        folderIcon.Object.SetActive(view == ViewMode.Folder);
        foreach (Renderer part in (ReadOnlySpan<Renderer>)[levelText, xpBackSprite, xpFillSprite, favoriteIcon, repaintIconBacking])
            part.Object.SetActive(figure is not null);
    }

    void HandleUpdated()
    {
        Character figure = character!;
        levelText.ShowLevelOf(figure);
        // A progress of 0.5 gives half of xpFillMaxWidth.
        xpFillSprite.Width = xpFillMaxWidth * figure.currentLevelProgress;
        favoriteIcon.Object.SetActive(figure.isFavorite);
        newIcon.Object.SetActive(!figure.isViewed);

        RepaintColorSlot? paint = figure.characterDefinition.GetRepaintColorSlotForID(figure.repaintColorID);
        repaintIconBacking.Object.SetActive(paint is not null);
        if (paint is null) return;
        repaintIcon.SpriteName = paint.colorSprite;
        // With the favourite's icon at a height of 40, the swatch stands at 19 for a favourite and
        // at 40 otherwise.
        repaintIconBacking.Object.LocalPosition = favoriteIcon.Object.LocalPosition - new Vector3(0, figure.isFavorite ? SwatchDrop : 0, 0);
    }
}
