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

    (PreBattleArrow Arrow, TeamBonusBadge Badge)[] places => [(leftArrow, leftBadge), (centerArrow, centerBadge), (rightArrow, rightBadge)];

    public static string LocalizationForStatType(CharacterStatType statType) => statType switch
    {
        CharacterStatType.HitPoints => Texts.Get("HEALTH"),
        CharacterStatType.Attack => Texts.Get("STRENGTH"),
        CharacterStatType.Speed => Texts.Get("SPEED"),
        CharacterStatType.Luck => Texts.Get("LUCK"),
        CharacterStatType.Dodge => Texts.Get("DODGESTAT"),
        _ => "",
    };

    /// <summary>Once all changes of this frame are made.</summary>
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
        if (ChallengeModeManager.isChallengeModeActive && ChallengeModeManager.modeDefinition is { challengeModeType: ChallengeModeType.SurpriseSquad })
        {
            Hide();
            yield break;
        }
        battle.playerCharactersTeamBoosted.Clear();
        TeamStatBonusDatabase.BonusResult bonus = GameManager.instance.teamStatBonusDatabase.GetBonusResult(Player.instance.activeTeam);
        if (bonus.definition is { } team)
        {
            battle.playerStatTeamBoosted = team.statType;
            battle.playerStatTeamBoostAmount = bonus.bonusAmount;
            Show(team, bonus.bonusAmount, battle.playerCharactersTeamBoosted);
        }
        else
        {
            battle.playerStatTeamBoostAmount = 0;
            Hide();
        }
    }

    void Hide()
    {
        teamBonusNameGroup.SetActive(false);
        foreach (TeamBonusBadge badge in (ReadOnlySpan<TeamBonusBadge>)[leftBadge, centerBadge, rightBadge]) badge.Object.SetActive(false);
    }

    void Show(TeamStatBonusDefinition team, int amount, List<Character> boosted)
    {
        bool wasComplete = places.All(place => place.Badge.Object.IsActive);
        var earning = team.characterUIDS.Select(uid => places.FirstOrDefault(place => place.Arrow.character?.characterDefinition.uid == uid))
            .Where(place => place.Arrow is not null).ToList();
        boosted.AddRange(earning.Select(place => place.Arrow.character!));
        bool isNews = !teamBonusNameGroup.IsActive || earning.Count == places.Length && !wasComplete;
        if (isNews) WXAudioManager.instance?.PlayClipFromResources("Audio/SFX/sfx_teambonusappear", WXAudioManager.SFX_GROUP);

        foreach ((PreBattleArrow arrow, TeamBonusBadge badge) in places)
        {
            // Switched off for a moment, they appear anew.
            if (isNews) badge.Object.SetActive(false);
            badge.Object.SetActive(earning.Exists(place => place.Arrow == arrow));
            badge.text.Text = $"+{amount}";
            badge.statSprite.SpriteName = team.statType switch
            {
                CharacterStatType.HitPoints => "menu_upgrade_icon_health",
                CharacterStatType.Attack => "menu_upgrade_icon_strength",
                CharacterStatType.Luck => "menu_upgrade_icon_luck",
                _ => "menu_upgrade_icon_speed",
            };
        }
        teamBonusNameGroup.SetActive(true);
        teamBonusNameText.Text = Texts.Get(team.teamNameKey);
        (teamBonusNameText.OwnStyle.FaceColor, teamBonusNameText.OwnStyle.OutlineColor) = (team.fontFaceColor, team.fontOutlineColor);
        teamBackingSprite.SpriteName = team.teamBackingSpriteName;
    }
}
