/*
 * Fills a sheet for one figure: its portrait, its class and the icons of the other classes.
 * CombineScreen calls Init each time it takes a sheet from the pool, so whatever depends on the
 * figure is set there.
 */
namespace Figwick.Collection;

/// <summary>Wubbet's menu: which figures do how much for the one that is to shine.</summary>
public sealed class WubbetCheatSheet : Component, IPoolable
{
    static readonly CharacterClass[] _classes =
    [
        CharacterClass.Beast, CharacterClass.Cute, CharacterClass.DarkArts,
        CharacterClass.MartialArts, CharacterClass.Super, CharacterClass.Tech,
    ];

    public SpriteRenderer largePortraitSprite, smallPortraitSprite;
    public SpriteRenderer classIconSprite;
    public List<SpriteRenderer> remainingClassIconSprites = [];
    public SceneObject enhanceTable;
    /// <summary>In place of the table, for a figure without a class.</summary>
    public SceneObject placeholderSymbol;

    public void Init(Character? character)
    {
        if (character is null) return;
        CharacterClass itsClass = character.characterClass;
        largePortraitSprite.SpriteName = smallPortraitSprite.SpriteName = character.characterDefinition.portraitSprite;
        placeholderSymbol.SetActive(itsClass == CharacterClass.None);
        enhanceTable.SetActive(itsClass != CharacterClass.None);
        classIconSprite.SpriteName = itsClass.iconSprite;
        // Zip pairs in array order and stops at the shorter side: for a Beast figure the icons run
        // from Cute to Tech. Without a class nothing is left out, but then the table is hidden.
        foreach ((SpriteRenderer icon, CharacterClass other) in remainingClassIconSprites.Zip(_classes.Where(one => one != itsClass)))
            icon.SpriteName = other.iconSprite;
    }

    /// <summary>
    /// HideCheatSheet may kill the opening tween before the scale has settled at 1.
    /// </summary>
    public void ResetObject() => Object.LocalScale = Vector3.One;
}
