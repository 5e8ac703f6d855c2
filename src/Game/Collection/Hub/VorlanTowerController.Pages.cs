/*
 * Switches the tower from page to page. ShowPage looks the name up in a table that gives the
 * page's object, the fittings around it, the look of the backdrop and a set-up action. It hides
 * the old page, switches fittings and backdrop, and runs the set-up before CurPage changes, which
 * lets a set-up choose by the page being left. Forward moves also push that page's name onto
 * prevPages.
 */
namespace Figwick.Collection;

// Which page is shown, and what is shown around it.
public sealed partial class VorlanTowerController
{
    public const string TOP_MENU = "topMenu";
    public const string CHARACTER_SELECT = "characterSelect";
    public const string CHARACTER_VIEW = "characterView";
    public const string THE_LIBRARY = "theLibrary";
    public const string THE_LIBRARY_CHARACTER_VIEW = "theLibraryCharacterView";
    public const string AWARDS_VIEW = "awardsView";
    public const string COMBINE_SCREEN = "combineScreen";
    public const string MOD_CHIP_SCREEN = "modChipScreen";
    public const string ACCESSORIES_SELECT = "accessoriesSelect";
    public const string ACCESSORIES_VIEW = "accessoriesView";

    const float MoveTime = 0.25f, TintTime = 0.35f;

    static readonly Backdrop _bright = new(1, 0, Color.White), _dim = new(1, 0, new(0.5f, 0.5f, 0.5f));
    static readonly Backdrop _close = new(1.25f, -90, Color.White);

    /// <summary>
    /// After going from topMenu by characterSelect to characterView it holds the first two, with
    /// characterSelect on top.
    /// </summary>
    readonly Stack<string> prevPages = [];

    /// <summary>
    /// One page can have several: SquadBar and Viewer together make 3, and the accessory bar, whose
    /// bit is missing there, is switched off.
    /// </summary>
    [Flags]
    enum Fittings { None = 0, SquadBar = 1, Viewer = 2, AccessoryBar = 4 }

    /// <summary>While a page is being set up, this is still the one before.</summary>
    public string CurPage { get; private set; } = TOP_MENU;

    /// <summary>
    /// Built on first use, since the entries need this object's fields and methods, which a field
    /// initializer can't reach.
    /// </summary>
    Dictionary<string, Page> pages => field ??= new()
    {
        [TOP_MENU] = new(topMenu, Fittings.None, _bright, OpenTopMenu),
        [CHARACTER_SELECT] = new(characterSelect.Object, Fittings.SquadBar, _bright, OpenCharacterSelect),
        [CHARACTER_VIEW] = new(characterView.Object, Fittings.SquadBar | Fittings.Viewer, _close, OpenCharacterView),
        [THE_LIBRARY] = new(theLibrary.Object, Fittings.None, _dim, OpenLibrary),
        [THE_LIBRARY_CHARACTER_VIEW] = new(theLibraryCharacterView.Object, Fittings.Viewer, _dim, OpenLibraryCharacterView),
        [AWARDS_VIEW] = new(awardsView.Object, Fittings.Viewer, _dim, OpenAwardsView),
        [COMBINE_SCREEN] = new(combineScreen.Object, Fittings.Viewer, null, OpenCombineScreen),
        [MOD_CHIP_SCREEN] = new(modChipScreen.Object, Fittings.Viewer, null, OpenModChipScreen),
        [ACCESSORIES_SELECT] = new(accessorySelect.Object, Fittings.AccessoryBar, _bright, OpenAccessorySelect),
        [ACCESSORIES_VIEW] = new(accessoriesView.Object, Fittings.AccessoryBar | Fittings.Viewer, _bright, OpenAccessoriesView),
    };

    /// <param name="isBack">The player goes back, so the exit button is not to lead to the page that is being left.</param>
    public void ShowPage(string pageName, bool isBack = false)
    {
        // Asking for the page already shown neither runs its set-up again nor adds to prevPages.
        if (pageName == CurPage || !pages.ContainsKey(pageName)) return;
        if (!isBack) prevPages.Push(CurPage);
        // Has to come before the set-up, in which BorrowToy reads the toy's rotation.
        if (CurPage == CHARACTER_VIEW) FinishModelTweens();
        pages[CurPage].Object.SetActive(false);
        ShowPageName(pageName);
        CurPage = pageName;
    }

    public void HandleOnTopMenuClick(InterfaceItem button)
    {
        if (button == toyboxButton) ShowPage(CHARACTER_SELECT);
        else if (button == libraryButton) ShowPage(THE_LIBRARY);
        else if (button == awardsButton) ShowPage(AWARDS_VIEW);
        else if (button == accessoriesButton) ShowPage(ACCESSORIES_SELECT);
    }

    void ShowPageName(string pageName)
    {
        Page page = pages[pageName];
        mySquad.Object.SetActive(page.Fittings.HasFlag(Fittings.SquadBar));
        modelViewer.Object.SetActive(page.Fittings.HasFlag(Fittings.Viewer));
        accessoryEquipBar.Object.SetActive(page.Fittings.HasFlag(Fittings.AccessoryBar));
        page.Object.SetActive(true);
        if (page.Backdrop is { } look) MoveBackdrop(look);
        // Runs last, when the page and its fittings are already switched on.
        page.SetUp();
    }

    void MoveBackdrop(Backdrop look)
    {
        SceneObject backdrop = backgroundSprite.Object.Parent!;
        // Ends the tweens of an earlier change; otherwise two would pull at the same scale, height
        // or tint when pages follow each other quickly.
        Tween.Kill(backdrop);
        Tween.Kill(backgroundSprite);
        backdrop.ScaleTo(new Vector3(look.Scale, look.Scale, 1), MoveTime).Ease(Ease.OutSine);
        backdrop.MoveLocalYTo(look.Y, MoveTime).Ease(Ease.OutSine);
        backgroundSprite.ColorTo(look.Tint, TintTime).Ease(Ease.InOutSine);
    }

    /// <param name="Backdrop">None leaves it as it is.</param>
    sealed record Page(SceneObject Object, Fittings Fittings, Backdrop? Backdrop, Action SetUp);

    sealed record Backdrop(float Scale, float Y, Color Tint);
}
