namespace Figwick.Battle;

/// <summary>Shows on the console what the chosen figures are worth together, and notes it down for the battle.</summary>
public sealed class TeamBonusManager : Component
{
    // Over the places of the console.
    public TeamBonusBadge leftBadge;
    public TeamBonusBadge centerBadge;
    public TeamBonusBadge rightBadge;
    public SceneObject teamBonusNameGroup;
    public Label teamBonusNameText;
    public SpriteRenderer teamBackingSprite;

    [NotContent] public PreBattleArrow leftArrow { get; set; }
    [NotContent] public PreBattleArrow centerArrow { get; set; }
    [NotContent] public PreBattleArrow rightArrow { get; set; }

    (PreBattleArrow Arrow, TeamBonusBadge Badge)[] Places => [(leftArrow, leftBadge), (centerArrow, centerBadge), (rightArrow, rightBadge)];

    /// <summary>Shows the bonus, once all changes of this frame are made.</summary>
    public void CheckActiveParty()
    {
        StopRoutine(nameof(ShowBonus));
        StartRoutine(ShowBonus(), nameof(ShowBonus));
    }

    protected override void OnCreated() => Hide();
    protected override void OnStart() => Player.instance.TeamChanged += CheckActiveParty;
    protected override void OnDestroyed() => Player.instance.TeamChanged -= CheckActiveParty;

    IEnumerator<Wait> ShowBonus()
    {
        yield return Wait.EndOfFrame;
        if (PreBattleController.battleDefinition is not { } battle) yield break;
        if (ChallengeModeManager.isChallengeModeActive
            && ChallengeModeManager.modeDefinition is { challengeModeType: ChallengeModeType.SurpriseSquad })
        {
            Hide();
            yield break;
        }
        TeamStatBonusDatabase.BonusResult bonus = GameManager.instance.teamStatBonusDatabase.GetBonusResult(Player.instance.activeTeam);
        battle.SetPlayerBonus(bonus);
        if (bonus.definition is null) Hide();
        else Show(bonus, bonus.definition);
    }

    void Hide()
    {
        teamBonusNameGroup.SetActive(false);
        foreach (TeamBonusBadge badge in (ReadOnlySpan<TeamBonusBadge>)[leftBadge, centerBadge, rightBadge]) badge.Object.SetActive(false);
    }

    void Show(TeamStatBonusDatabase.BonusResult bonus, TeamStatBonusDefinition team)
    {
        bool wasComplete = Places.All(place => place.Badge.Object.IsActive);
        bool isNews = !teamBonusNameGroup.IsActive || bonus.characters.Count == Places.Length && !wasComplete;
        if (isNews) WXAudioManager.PlaySound("Audio/SFX/sfx_teambonusappear");
        foreach ((PreBattleArrow arrow, TeamBonusBadge badge) in Places)
        {
            // Switched off for a moment, they appear anew.
            if (isNews) badge.Object.SetActive(false);
            badge.Object.SetActive(arrow.character is { } character && bonus.characters.Contains(character));
            badge.text.Text = $"+{bonus.bonusAmount}";
            badge.statSprite.SpriteName = team.statType.iconSprite;
        }
        teamBonusNameGroup.SetActive(true);
        teamBonusNameText.Text = Texts.Get(team.teamNameKey);
        teamBonusNameText.OwnStyle.FaceColor = team.fontFaceColor;
        teamBonusNameText.OwnStyle.OutlineColor = team.fontOutlineColor;
        teamBackingSprite.SpriteName = team.teamBackingSpriteName;
    }
}
