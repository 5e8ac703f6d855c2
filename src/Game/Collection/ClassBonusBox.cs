namespace Figwick.Collection;

/// <summary>Whom a figure's class beats, and who beats it. Its owner shows and hides it.</summary>
public sealed class ClassBonusBox : Component
{
    public SpriteRenderer classIconGoodSprite, classIconBadSprite;

    public void Init(Character? character)
    {
        CharacterClass itsClass = character?.characterClass ?? CharacterClass.None;
        classIconGoodSprite.SpriteName = AbilityScript.classStrengths.GetValueOrDefault(itsClass, CharacterClass.None).iconSprite;
        classIconBadSprite.SpriteName = AbilityScript.classWeaknesses.GetValueOrDefault(itsClass, CharacterClass.None).iconSprite;
    }
}
