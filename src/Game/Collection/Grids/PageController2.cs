/*
 * Pages through the kinds handed to SetList and reports a tapped one through
 * CharacterDefinitionSelected. A list equal to the present one is only filled again, on the same
 * page; another starts on the first page.
 */
namespace Figwick.Collection;

/// <summary>The library's grid of kinds. Those that the player has never had are black.</summary>
public sealed class PageController2 : PagedGrid<CharacterDefinition, CharacterSelectPortrait>
{
    public event Action<CharacterDefinition>? CharacterDefinitionSelected;

    public List<CharacterDefinition> filteredCharacterDefinitions => items;

    public void SetList(List<CharacterDefinition> kinds) => SetItems(kinds);

    protected override void Fill(CharacterSelectPortrait portrait, int cell, bool animate)
    {
        portrait.Init(items[cell]);
        bool isKnown = Player.instance.HasAcquiredCharacter(items[cell].uid);
        // CanLift reads this mode again, so an unknown kind can be tapped but not dragged.
        portrait.mode = isKnown ? CharacterSelectPortraitMode.Normal : CharacterSelectPortraitMode.Unknown;
        portrait.PlayIntro(animate);
    }

    protected override bool CanLift(CharacterSelectPortrait portrait) => portrait.mode == CharacterSelectPortraitMode.Normal;

    protected override void Select(CharacterSelectPortrait portrait) => CharacterDefinitionSelected?.Invoke(portrait.characterDefinition!);
}
