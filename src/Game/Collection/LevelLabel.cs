namespace Figwick.Collection;

public static class LevelLabel
{
    /// <summary>In gold once the figure can rise no further.</summary>
    public static void ShowLevelOf(this Label label, Character figure)
    {
        label.Text = $"{Texts.Get("LVL")} {figure.level}";
        label.Color = figure.isMaxLevel ? VYGColors.MAX_LEVEL_TEXT_COLOR : Color.White;
    }
}
