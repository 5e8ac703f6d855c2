namespace Figwick.Collection;

/// <summary>The tower's catalogue: every kind of figure in a grid, and how many of them the player has had.</summary>
public sealed class TheLibrary : Component
{
    public PageController2 pageController;
    public Label countText;

    /// <summary>By their numbers. Secret ones are missing until the player has had them, and then come last.</summary>
    public static List<CharacterDefinition> KindsKnownTo(Player player) =>
    [
        .. GameManager.instance.characterDatabase.characters
            .Where(kind => kind.isActive && (!kind.isSecret || player.HasAcquiredCharacter(kind)))
            .OrderBy(kind => kind.isSecret).ThenBy(kind => kind.libraryNumber),
    ];

    /// <summary>To be called each time that the page is shown. The grid stays where it was left.</summary>
    public void Init(Player player)
    {
        pageController.SetList(KindsKnownTo(player));
        pageController.ForceUpdate(animateButtonsIn: true);
        countText.Text = $"{player.charactersAcquired.Count}/{pageController.filteredCharacterDefinitions.Count}";
    }
}
