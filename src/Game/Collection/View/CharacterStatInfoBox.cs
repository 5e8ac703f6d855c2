namespace Figwick.Collection;

/// <summary>
/// Names a stat bar and tells what the stat is good for. Whoever shows it takes it from the pool and puts it in its place.
/// </summary>
public sealed class CharacterStatInfoBox : Component
{
    public Label headerTextMesh;
    public Label messageTextMesh;

    public CharacterViewStat? characterViewStat { get; private set; }

    public void Init(CharacterViewStat? stat)
    {
        if (stat == characterViewStat) return;
        characterViewStat = stat;
        if (!stat) return;
        headerTextMesh.Text = Texts.ToCapitals(stat.statType.displayName);
        GameSettings settings = GameManager.instance.gameSettings;
        string? key = stat.statType switch
        {
            CharacterStatType.HitPoints => settings.healthStatDescriptionKey,
            CharacterStatType.Attack => settings.attackStatDescriptionKey,
            CharacterStatType.Luck => settings.luckStatDescriptionKey,
            CharacterStatType.Dodge => settings.dodgeStatDescriptionKey,
            _ => null,
        };
        if (key is not null) messageTextMesh.Text = Texts.Get(key);
    }
}
