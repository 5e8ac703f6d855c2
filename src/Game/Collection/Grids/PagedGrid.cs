using System.Diagnostics.CodeAnalysis;

namespace Figwick.Collection;

/// <summary>
/// A list as pages of portraits that slide sideways. Only the one or two pages in sight have portraits, however long the list
/// is. A subclass says how an item is shown and what a tap on it means; what a drop means is the screen's business.
/// </summary>
public abstract partial class PagedGrid<TItem, TPortrait> : Component where TItem : class where TPortrait : Component
{
    const int MostPagesInSight = 2;
    const float TurnTime = 0.25f;

    readonly List<Page<TPortrait>> _pages = [], _pagePool = [];
    Tween? _moveTween;
    int _pageIndex;

    /// <summary>The area in which the grid can be dragged. The one beside it, if not set.</summary>
    [AllowNull] public InterfaceItem uiItem;
    public Label? pageNumberText;
    public PageDots pageDots;
    public SceneObject pageContainer;
    /// <summary>It has an interface item on it or below it.</summary>
    public SceneObject portraitPrefab;
    public int rowsPerPage = 3, columnsPerPage = 3;
    /// <summary>Of a page's first portrait.</summary>
    public Vector3 topLeftPosition;
    /// <summary>From column to column, and from row to row.</summary>
    public Vector2 positionStep;
    /// <summary>On the screen, whatever the grid's scale.</summary>
    public float pageWidth = Screen.InterfaceWidth;
    public bool dotNavigationEnabled = true;

    /// <summary>Those in sight, from left to right.</summary>
    public IReadOnlyList<Page<TPortrait>> pages => _pages;
    public int numItemsPerPage => rowsPerPage * columnsPerPage;
    public int maxPageIndex => Math.Max(0, cellCount - 1) / numItemsPerPage;
    public bool IsSettled => MathF.Abs(scrollPos - pageWidth * pageIndex) < 0.01f;

    /// <summary>The page that it rests on or is sliding to.</summary>
    [NotContent]
    public int pageIndex { get => _pageIndex; set => TurnTo(Math.Clamp(value, 0, maxPageIndex)); }

    /// <summary>0 on the first page, and <see cref="pageWidth"/> more on each further one.</summary>
    [NotContent]
    public float scrollPos
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            LayOut(animate: false);
        }
    }

    protected List<TItem> items { get; } = [];
    /// <summary>How many portraits there are on all pages together.</summary>
    protected virtual int cellCount => items.Count;

    /// <summary>Fills the pages in sight again, and stays where it is.</summary>
    public void UpdatePages() => ForceUpdate();

    /// <inheritdoc cref="UpdatePages"/>
    public void ForceUpdate(bool animateButtonsIn = false)
    {
        if (!Object.ActiveInHierarchy) return;
        foreach (Page<TPortrait> page in _pages) PopulatePage(page, animateButtonsIn);
        LayOut(animateButtonsIn);
    }

    /// <summary>Nothing happens for one that isn't listed.</summary>
    public void GoToPageWithCharacter(TItem item)
    {
        if (CellOf(item) is not (>= 0 and var cell)) return;
        pageIndex = cell / numItemsPerPage;
        Log.Info($"Page index is {pageIndex}");
    }

    /// <summary>None unless that page is in sight.</summary>
    public Page<TPortrait>? GetPageWithCharacter(TItem item) =>
        CellOf(item) is >= 0 and var cell ? _pages.Find(page => page.index == cell / numItemsPerPage) : null;

    protected abstract void Fill(TPortrait portrait, int cell, bool animate);

    /// <summary>-1 for one that isn't listed.</summary>
    protected virtual int CellOf(TItem item) => items.IndexOf(item);

    /// <summary>Another list begins on its first page; the same one again stays where it is.</summary>
    protected void SetItems(List<TItem> list)
    {
        if (items.SequenceEqual(list)) UpdatePages();
        else
        {
            items.Clear();
            items.AddRange(list);
            Rewind(animate: false);
        }
    }

    /// <summary>Shows the first page of what the items are now.</summary>
    protected void Rewind(bool animate)
    {
        _downPortrait = null;
        _moveTween?.Kill();
        _pageIndex = 0;
        scrollPos = 0;
        ShowPageNumber();
        ForceUpdate(animate);
    }

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>()!;
        uiItem.Pressed += _ => HandleOnDown();
        uiItem.Released += _ => HandleOnRelease();
        pageDots.toggleGroup.Changed += HandleOnPageDotChange;
        for (int i = 0; i < MostPagesInSight; i++) _pagePool.Add(MakePage());
        ShowPageNumber();
    }

    protected override void OnEnabled() => ForceUpdate(animateButtonsIn: true);

    protected override void OnStep() => FollowFinger();

    protected override void OnDisabled()
    {
        EndTouch();
        _moveTween?.Kill();
        scrollPos = pageWidth * pageIndex;
    }

    void TurnTo(int index)
    {
        if (index != _pageIndex) WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tower_scrollcharpages");
        _pageIndex = index;
        ShowPageNumber();
        _moveTween?.Kill();
        if (IsSettled) return;
        _moveTween = Tween.To(() => scrollPos, x => scrollPos = x, pageWidth * index, TurnTime).Ease(Ease.OutSine).Of(this);
    }

    void ShowPageNumber()
    {
        pageNumberText?.Text = $"{pageIndex + 1}/{maxPageIndex + 1}";
        pageDots.numDots = maxPageIndex + 1;
        pageDots.toggleGroup.Index = pageIndex;
    }

    void HandleOnPageDotChange(ToggleGroup dots)
    {
        if (dots.Index == pageIndex) return;
        if (dotNavigationEnabled && _touch == TouchState.Idle) pageIndex = dots.Index;
        else dots.Index = pageIndex;
    }

    /// <summary>Moves the pages to their places, and fills only one that has just come into sight.</summary>
    void LayOut(bool animate)
    {
        if (!Object.ActiveInHierarchy) return;
        float position = Math.Clamp(scrollPos / pageWidth, 0, maxPageIndex);
        int first = (int)position, last = (int)MathF.Ceiling(position);
        for (int i = _pages.Count - 1; i >= 0; i--)
            if (_pages[i].index < first || _pages[i].index > last) PutAway(_pages[i]);
        for (int index = first; index <= last; index++)
        {
            int place = index - first;
            if (place == _pages.Count || _pages[place].index != index) _pages.Insert(place, TakePage(index, animate));
            _pages[place].Object.LocalPosition = new((pageWidth * index - scrollPos) / pageContainer.Scale.X, 0, 0);
        }
    }

    Page<TPortrait> TakePage(int index, bool animate)
    {
        Page<TPortrait> page = _pagePool[^1];
        _pagePool.Remove(page);
        page.index = index;
        page.Object.SetActive(true);
        PopulatePage(page, animate);
        return page;
    }

    void PutAway(Page<TPortrait> page)
    {
        page.Object.SetActive(false);
        _pages.Remove(page);
        _pagePool.Add(page);
    }

    Page<TPortrait> MakePage()
    {
        var page = new Page<TPortrait>(new SceneObject("Page", pageContainer));
        page.Object.SetActive(false);
        for (int slot = 0; slot < numItemsPerPage; slot++)
        {
            TPortrait portrait = portraitPrefab.Copy(page.Object).GetComponent<TPortrait>()!;
            var cell = new Vector2(slot % columnsPerPage, slot / columnsPerPage);
            portrait.Object.LocalPosition = topLeftPosition + new Vector3(positionStep * cell, 0);
            InterfaceItem item = ItemOf(portrait);
            item.ParentItem = uiItem;
            item.Pressed += _ => HandlePortraitDown(portrait);
            page.items.Add(portrait);
        }
        page.Object.SetLayer(Object.Layer, withDescendants: true);
        return page;
    }

    void PopulatePage(Page<TPortrait> page, bool animate)
    {
        for (int slot = 0; slot < numItemsPerPage; slot++)
        {
            int cell = page.index * numItemsPerPage + slot;
            page.items[slot].Object.SetActive(cell < cellCount);
            if (cell < cellCount) Fill(page.items[slot], cell, animate);
        }
    }

    static InterfaceItem ItemOf(TPortrait portrait) => portrait.Object.GetComponentBelow<InterfaceItem>(inactiveToo: true)!;
}
