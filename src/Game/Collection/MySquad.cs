namespace Figwick.Collection;

/// <summary>The party's bar at the foot of the screen. Closed, it shows the three who fight first; a tap spreads out all.</summary>
public sealed class MySquad : Component
{
    const int ShownWhenClosed = 3;
    const float SlideTime = 0.2f;

    Player? _player;

    public List<MySquadSlot> slots = [];
    /// <summary>From portrait to portrait.</summary>
    public float closedSpacing = 50, openSpacing = 44;
    public float closedScale = 0.8f, openScale = 0.72f;
    /// <summary>Open, it moves aside: it may cover the communicator's place, but not the buttons.</summary>
    public float openShift = -25;

    public event Action? OnShow, OnHide;

    public bool isOpen { get; private set; }

    /// <param name="isCity">A press on any other button of the city closes it.</param>
    public void Init(Player player, bool isCity = true)
    {
        if (player == _player) return;
        if (isCity && _player is null) CityButtonEventHelper.instance?.KitUIItemOnDown += HandleButtonDown;
        _player = player;
        Arrange(0);
    }

    public void HideNow()
    {
        if (!isOpen) return;
        isOpen = false;
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_partybar_close");
        Arrange(SlideTime);
        OnHide?.Invoke();
    }

    public void SetInteractive(bool isInteractive)
    {
        foreach (MySquadSlot slot in slots)
        {
            slot.uiItem.Enabled = isInteractive;
            slot.backingSprite.Color = slot.portraitSprite.Color = isInteractive ? Color.White : new(0.5f, 0.5f, 0.5f);
        }
    }

    protected override void OnCreated()
    {
        foreach (MySquadSlot slot in slots) slot.uiItem.Clicked += _ => Toggle();
    }

    // Rewards add figures while the bar is in sight.
    protected override void OnStep()
    {
        if (_player is null) return;
        List<Character> party = _player.activeParty;
        for (int i = 0; i < slots.Count; i++)
        {
            if (slots[i].character == (i < party.Count ? party[i] : null)) continue;
            Arrange(0);
            return;
        }
    }

    protected override void OnDestroyed() => CityButtonEventHelper.instance?.KitUIItemOnDown -= HandleButtonDown;

    void HandleButtonDown(InterfaceItem item)
    {
        if (!item.GetComponent<MySquadSlot>()) HideNow();
    }

    void Toggle()
    {
        if (isOpen) HideNow();
        else Open();
    }

    void Open()
    {
        isOpen = true;
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_partybar_open");
        Arrange(SlideTime);
        OnShow?.Invoke();
    }

    void Arrange(float seconds)
    {
        List<Character> party = _player!.activeParty;
        int shown = Math.Min(party.Count, isOpen ? slots.Count : ShownWhenClosed);
        for (int i = 0; i < slots.Count; i++)
        {
            SceneObject slot = slots[i].Object;
            slots[i].Init(party.ElementAtOrDefault(i));
            float place = Math.Min(i, shown - 1) - (shown - 1) / 2f;
            float x = isOpen ? place * openSpacing + openShift : place * closedSpacing;
            float scale = i >= shown ? 0 : isOpen ? openScale : closedScale;
            Tween.Kill(slot);
            slot.MoveLocalXTo(x, seconds).Ease(Ease.OutSine);
            slot.ScaleTo(new Vector3(scale, scale, 1), seconds).Ease(Ease.OutSine);
        }
    }
}
