namespace Figwick.Core;

/// <summary>The switch for music, effects or voices on the settings screens. It is grey while they are off.</summary>
public sealed class ToggleSound : Component
{
    public SoundType soundTypeToMute;
    public SpriteRenderer iconSprite;

    InterfaceItem? _item;

    public void ToggleMute()
    {
        if (WXAudioManager.instance is not { } sounds) return;
        bool isOff = !soundTypeToMute.IsOff;
        // Set first: whoever hears of the change from the manager reads this preference.
        Preferences.SetInt(soundTypeToMute.PropertyName, isOff ? 1 : 0);
        UpdateTint();
        sounds.MuteGroup(soundTypeToMute.GroupName, isOff);
    }

    public void UpdateIconSprite() => iconSprite.SpriteName = soundTypeToMute switch
    {
        SoundType.Music => "mainmenu_muteMusic",
        SoundType.SoundEffect => "mainmenu_muteSound",
        _ => "mainmenu_muteVO",
    };

    protected override void OnEnabled()
    {
        UpdateIconSprite();
        UpdateTint();
    }

    protected override void OnStart()
    {
        _item = Object.GetComponentBelow<InterfaceItem>();
        if (_item) _item.Clicked += OnClicked;
    }

    protected override void OnDestroyed()
    {
        if (_item) _item.Clicked -= OnClicked;
    }

    void OnClicked(InterfaceItem item) => ToggleMute();

    void UpdateTint()
    {
        foreach (SpriteRenderer sprite in Object.GetComponentsBelow<SpriteRenderer>(inactiveToo: true))
            sprite.Color = VYGColors.OfControl(!soundTypeToMute.IsOff);
    }
}
