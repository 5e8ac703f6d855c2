namespace Figwick.Collection;

/// <summary>Tells in short what a figure can do. Whoever shows it places it; it keeps itself on the screen.</summary>
public sealed class CharacterInfoBox : Component
{
    const int EdgeWidth = 4;

    public Camera thisCamera;
    /// <summary>Moves sideways to stay on the screen, while the tail keeps pointing at the figure.</summary>
    public SceneObject mainBox;
    public SlicedSprite backingSprite;
    public Label healthText;
    public Label attackText;
    /// <summary>How well it dodges.</summary>
    public Label speedText;
    public Label luckText;
    /// <summary>Their icons, in the order of the bar. The ones that the figure has yet to learn show a lock.</summary>
    public List<SpriteRenderer> abilities = [];
    public SpriteRenderer classIconSprite;
    // Whom it beats, and who beats it.
    public SpriteRenderer classIconGoodSprite;
    public SpriteRenderer classIconBadSprite;

    Character? _character;

    public void Init(Character? character)
    {
        if (character == _character) return;
        _character = character;
        if (character is null) return;
        healthText.Text = Stat(CharacterStatType.HitPoints);
        attackText.Text = Stat(CharacterStatType.Attack);
        speedText.Text = Stat(CharacterStatType.Dodge);
        luckText.Text = Stat(CharacterStatType.Luck);
        for (int i = 0; i < abilities.Count; i++)
            abilities[i].SpriteName = character.abilities.ElementAtOrDefault(i)?.iconSprite ?? "gui/lock";

        CharacterClass itsClass = character.characterClass;
        classIconSprite.SpriteName = itsClass.iconSprite;
        classIconGoodSprite.SpriteName = AbilityScript.classStrengths.GetValueOrDefault(itsClass, CharacterClass.None).iconSprite;
        classIconBadSprite.SpriteName = AbilityScript.classWeaknesses.GetValueOrDefault(itsClass, CharacterClass.None).iconSprite;

        string Stat(CharacterStatType type) => $"{character.GetModifiedBaseStatByType(type) + character.GetBaseStatOffsetByType(type)}";
    }

    protected override void OnLateStep()
    {
        float room = (Screen.InterfaceWidth - backingSprite.Width) / 2 - EdgeWidth;
        float x = Object.Position.X - thisCamera.Object.Position.X;
        mainBox.LocalPosition = mainBox.LocalPosition with { X = Math.Clamp(x, -room, room) - x };
    }
}
