namespace Figwick.Versus;

/// <summary>
/// The portraits that a player can go by: their own, those for sale, and those that come with a level. A tap puts one on, or offers it for
/// sale; the hub sells it.
/// </summary>
public sealed class MorvaskPortraitSelector : PagedGrid<MorvaskPortraitUnlock, MorvaskPortrait>
{
    const string TapSound = "Audio/SFX/sfx_communicator_pinbutton";
    const float MessageTime = 1.5f;

    public SceneObject notEnoughChangeText;

    MorvaskPortrait? _selectedPortrait;
    Routine? _message;

    public event Action? PortraitSelected;
    /// <summary>With the portrait, or none when nothing is chosen any more, and with whether the hub's offer stays as it is.</summary>
    public event Action<MorvaskPortrait?, bool>? PortraitSelectedForPurchase;

    /// <summary>To be called each time that the page is shown, and after a purchase.</summary>
    public void Init()
    {
        SetItems(GameManager.instance.morvaskSettings.portraitUnlocks);
        foreach (MorvaskPortrait portrait in PortraitsInSight) portrait.MarkAsViewed();
    }

    public void SetSelectedPortrait(MorvaskPortrait? portrait, bool ignoreTV = false)
    {
        if (portrait == _selectedPortrait) return;
        _selectedPortrait?.ShowSelected(false);
        _selectedPortrait = portrait;
        portrait?.ShowSelected(true);
        PortraitSelectedForPurchase?.Invoke(portrait, ignoreTV);
    }

    public void ShowNotEnoughChangeMessage()
    {
        HideMessage();
        _message = StartRoutine(ShowMessage());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PageDragStarted += Deselect;
        pageDots.toggleGroup.Changed += _ => Deselect();
    }

    protected override void OnDisabled()
    {
        HideMessage();
        SetSelectedPortrait(null, ignoreTV: true);
        base.OnDisabled();
    }

    protected override void Fill(MorvaskPortrait portrait, int cell, bool animate)
    {
        portrait.Init(items[cell]);
        portrait.PlayIntro(animate);
    }

    protected override void Select(MorvaskPortrait portrait)
    {
        if (portrait == _selectedPortrait)
        {
            Deselect();
            return;
        }
        HideMessage();
        portrait.MarkAsViewed();
        SetSelectedPortrait(portrait.CanBeBought ? portrait : null);
        if (portrait.IsOwned) PutOn(portrait.unlockData.portraitSprite);
        else if (portrait.CanBeBought) WXAudioManager.PlaySound(TapSound);
        foreach (MorvaskPortrait shown in PortraitsInSight) shown.Refresh();
    }

    IEnumerable<MorvaskPortrait> PortraitsInSight =>
        pages.SelectMany(static page => page.items).Where(static portrait => portrait.Object.IsActive);

    void Deselect() => SetSelectedPortrait(null);

    void PutOn(string portraitName)
    {
        PvpData profile = Player.instance.pvpData;
        if (profile.PortraitSpriteName != portraitName)
        {
            profile.PortraitSpriteName = portraitName;
            Player.instance.Save();
        }
        WXAudioManager.PlaySound(TapSound);
        PortraitSelected?.Invoke();
    }

    IEnumerator<Wait> ShowMessage()
    {
        notEnoughChangeText.SetActive(true);
        yield return Wait.Seconds(MessageTime);
        notEnoughChangeText.SetActive(false);
    }

    void HideMessage()
    {
        _message?.Stop();
        notEnoughChangeText.SetActive(false);
    }
}
