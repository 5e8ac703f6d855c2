namespace Figwick.Collection;

/// <summary>Marks a figure as a favourite, and shows whether it is one.</summary>
public sealed class FavoriteButton : Component
{
    public ToggleButton toggleButton;

    public Character? character { get; private set; }

    public void Init(Character? character)
    {
        this.character?.Updated -= Refresh;
        this.character = character;
        character?.Updated += Refresh;
        Refresh();
    }

    protected override void OnCreated() => toggleButton.Toggled += toggle => character?.isFavorite = toggle.IsOn;

    protected override void OnDestroyed() => character?.Updated -= Refresh;

    void Refresh() => toggleButton.IsOn = character is { isFavorite: true };
}
