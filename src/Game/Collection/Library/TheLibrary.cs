namespace Figwick.Collection;

/// <summary>The tower's catalogue: every kind of figure in a grid, and how many of them the player has had.</summary>
public sealed class TheLibrary : Component
{
    public PageController2 pageController;
    public Label countText;

    /// <summary>The real time at which the page was last shown.</summary>
    [NotContent] public double timeEnabled { get; set; }
    public Player? player { get; private set; }

    /// <summary>By their numbers. Secret ones are missing until the player has had them, and then come last.</summary>
    public static List<CharacterDefinition> KindsKnownTo(Player player) =>
    [
        .. GameManager.instance.characterDatabase.characters
            .Where(kind => kind.isActive && (!kind.isSecret || player.HasAcquiredCharacter(kind)))
            .OrderBy(kind => kind.isSecret).ThenBy(kind => kind.libraryNumber),
    ];

    public void Init(Player? player)
    {
        if (player == this.player) return;
        this.player = player;
    }
}
