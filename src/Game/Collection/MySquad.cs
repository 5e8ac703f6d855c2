/*
 * Binds a row of slots to one player's party and plays the animations that open and close the bar.
 * Init chooses the player, and from then on each PartyChanged refills the slots in party order,
 * also while the bar is disabled. A slot's click comes back through HandleSlotClick to whoever
 * listens to CharacterSelected. Whether the bar is open is asked of the animator and not stored,
 * so the two can't disagree.
 */
namespace Figwick.Collection;

/// <summary>The party's bar at the foot of the screen. Its animator opens and closes it.</summary>
public sealed class MySquad : Component
{
    const float InfoBoxHeight = 32;
    /// <summary>How much of the opening must be over before a click may close the bar: it could be half of a double click.</summary>
    const float OpenEnough = 0.8f;

    /// <summary>
    /// The slot over which the info box stands. It stays null on a bar without a box.
    /// </summary>
    MySquadSlot? selectedSlot;

    public Animator animator;
    public SlicedSprite backingSprite;
    /// <summary>Only the city's bar has one.</summary>
    public CharacterInfoBox? characterInfoBox;
    public InterfaceItem? toggleButton;
    public List<MySquadSlot> slots = [];

    public event Action<Character>? CharacterSelected;
    public event Action? OnShow, OnHide;

    public Player? player { get; private set; }
    public bool cityMySquad { get; private set; }
    /// <summary>The bar of a tournament, which shows hit points too.</summary>
    public bool tournamentMySquad { get; private set; }
    /// <summary>
    /// True already while the opening animation runs, not only at its end.
    /// </summary>
    public bool isOpen => animator.IsName(OpenState);

    string OpenState => tournamentMySquad ? "MySquad_Intro_big" : "MySquad_Intro";
    string ClosedState => tournamentMySquad ? "MySquad_outro_big" : "MySquad_outro";

    /// <param name="isCity">A press on any other button of the city closes it.</param>
    public void Init(Player? player, bool isCity = false, bool isTournament = false)
    {
        // The same player again changes nothing, not even the two flags.
        if (player == this.player) return;
        // Has to come before cityMySquad is overwritten, since the old value tells whether there
        // is a handler to remove.
        if (cityMySquad) CityButtonEventHelper.instance?.KitUIItemOnDown -= HandleButtonDown;
        this.player?.PartyChanged -= HandlePartyChanged;
        this.player = player;
        cityMySquad = isCity;
        tournamentMySquad = isTournament;
        if (isCity) CityButtonEventHelper.instance?.KitUIItemOnDown += HandleButtonDown;
        if (player is null) return;
        // A bar that is never shown is never destroyed either, and would go on listening.
        if (IsActiveAndEnabled) Follow();
    }

    protected override void OnEnabled() => Follow();

    void Follow()
    {
        if (player is null) return;
        // Init and OnEnabled both lead here and disabling doesn't unsubscribe, so without this
        // each showing would add another refill per change.
        player.PartyChanged -= HandlePartyChanged;
        player.PartyChanged += HandlePartyChanged;
        HandlePartyChanged();
    }

    public void HandlePartyChanged()
    {
        for (int i = 0; i < slots.Count; i++)
        {
            // Places beyond the party's end get null and are cleared: with three figures, the
            // slots from index 3 on.
            slots[i].Init(player!.activeParty.ElementAtOrDefault(i));
            slots[i].showHealth = tournamentMySquad;
        }
    }

    public void ShowNow()
    {
        if (isOpen) return;
        Play(OpenState, "Audio/SFX/sfx_gui_partybar_open");
        OnShow?.Invoke();
    }

    public void HideNow()
    {
        ShowInfoBoxOver(null);
        if (!isOpen) return;
        Play(ClosedState, "Audio/SFX/sfx_gui_partybar_close");
        OnHide?.Invoke();
    }

    public void ToggleShowHide()
    {
        // A click halfway through the opening, at 0.5, goes on to ShowNow, which returns because
        // the bar counts as open.
        if (isOpen && animator.NormalizedTime > OpenEnough) HideNow();
        else ShowNow();
    }

    public void SetInteractive(bool interactive)
    {
        EnableSlotButtons(interactive);
        Color tint = VYGColors.OfControl(interactive);
        foreach (MySquadSlot slot in slots) slot.Tint(tint);
        backingSprite.Color = tint;
        if (!toggleButton) return;
        toggleButton.Enabled = interactive;
        toggleButton.Object.UpdateColorRecursivly(tint);
    }

    public void EnableSlotButtons(bool enable)
    {
        foreach (MySquadSlot slot in slots) slot.uiItem.Enabled = enable;
    }

    protected override void OnCreated()
    {
        foreach (MySquadSlot slot in slots) slot.uiItem.Clicked += _ => HandleSlotClick(slot);
    }

    /// <summary>
    /// Without a player, Init only lets go of the events of the old one and of the city's buttons.
    /// </summary>
    protected override void OnDestroyed() => Init(null);

    void HandleButtonDown(InterfaceItem item)
    {
        // A press on something below this bar is the bar's own business and leaves it open.
        if (item.Object.GetComponentAbove<MySquad>() != this) HideNow();
    }

    void HandleSlotClick(MySquadSlot slot)
    {
        if (slot.character is not { } figure || Pointer.HasStrayed) return;
        if (cityMySquad)
        {
            // A second click on the same slot closes the box.
            ShowInfoBoxOver(slot == selectedSlot ? null : slot);
            WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
        }
        CharacterSelected?.Invoke(figure);
    }

    void ShowInfoBoxOver(MySquadSlot? slot)
    {
        if (!characterInfoBox) return;
        selectedSlot = slot;
        SceneObject box = characterInfoBox.Object;
        box.SetActive(slot is not null);
        characterInfoBox.Init(slot?.character);
        if (slot is not null) box.Position = new(slot.Object.Position.X, slot.Object.Position.Y + InfoBoxHeight, box.Position.Z);
    }

    void Play(string state, string sound)
    {
        WXAudioManager.PlaySound(sound);
        animator.Play(state, 0);
        animator.Apply();
    }
}
