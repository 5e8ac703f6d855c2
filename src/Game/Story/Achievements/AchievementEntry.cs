namespace Figwick.Story;

/// <summary>A row of the achievements' screen. The icon of a locked achievement is only a shadow.</summary>
public sealed class AchievementEntry : Component
{
    public SpriteRenderer iconSprite, bgSprite;
    public Label titleTextMesh, descriptionTextMesh;
    public SceneObject questionMarkObj;

    public void Init(AchievementData achievementData)
    {
        bool isUnlocked = AchievementsDatabase.IsAchievementUnlocked(achievementData.id);
        iconSprite.Sprite = achievementData.icon;
        iconSprite.Color = isUnlocked ? Color.White : new(0, 0, 0);
        titleTextMesh.Text = Texts.Get(achievementData.id, Sheets.Abilities);
        descriptionTextMesh.Text = Texts.Get(achievementData.id + "_DESC", Sheets.Abilities);
        titleTextMesh.Color = descriptionTextMesh.Color = bgSprite.Color = isUnlocked ? Color.White : new(0.5f, 0.5f, 0.5f);
        questionMarkObj.SetActive(!isUnlocked);
    }
}
