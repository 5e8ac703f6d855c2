namespace Figwick.Modes;

/// <summary>Keeps the wheel's pick in sight during the battle: some rules act only now and then, and would pass for accidents.</summary>
public sealed class RuleBadge : Component
{
    public SpriteRenderer icon;
    public Label ruleName;

    /// <summary>Stays away in a battle without a rule.</summary>
    public void Show()
    {
        if (!ChallengeModeManager.isChallengeModeActive || ChallengeModeManager.modeDefinition is not { } rule) return;
        Object.SetActive(true);
        icon.Sprite = rule.icon;
        ruleName.Key = rule.challengeModeNameKey;
    }
}
