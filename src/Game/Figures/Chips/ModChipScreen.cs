namespace Figwick.Figures;

/// <summary>The page on which a chip is dragged onto a figure.</summary>
public sealed partial class ModChipScreen : Component
{
    public Player? player { get; private set; }
    [NotContent] public Character? character { get; set; }

    public void Init(Player? newPlayer, Character? newCharacter) => (player, character) = (newPlayer, newCharacter);
}
