namespace Figwick.Story;

/// <summary>Whom a mission wants beaten: face and name, or its icon where it names nobody.</summary>
public sealed class MissionOpponent : Component
{
    public PersonPortrait person;
    public SpriteRenderer icon;
    public Label nameText;

    public void Show(Mission mission)
    {
        NPCDefinition? opponent = mission.Opponent();
        bool hasFace = opponent?.look is not null;
        person.Object.SetActive(hasFace);
        if (hasFace) person.Show(opponent);
        nameText.Text = opponent?.displayName ?? "";
        icon.Object.SetActive(!hasFace);
        if (mission.iconSpriteCollection is { } collection) icon.SetSprite(collection, mission.iconSpriteName);
        else icon.SpriteName = mission.iconSpriteName;
        icon.Object.LocalScale = mission.iconScale;
    }
}
