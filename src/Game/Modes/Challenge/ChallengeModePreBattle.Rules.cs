namespace Figwick.Modes;

// What the rules do to the two teams before the battle.
public sealed partial class ChallengeModePreBattle
{
    static readonly Color _outOfPlay = new(0.5f, 0.5f, 0.5f);

    /// <summary>Tells that the team isn't the player's to choose.</summary>
    public SceneObject surpriseSquadGroup;

    bool _hasRule;

    List<EnemyPortrait> EnemyPortraits => prebattleController.teamSelectScreen.enemyPortraits;

    public void DisplayEnemyFigurePortraits() => EnemyPortraits.ForEach(portrait => portrait.Reveal());

    internal void ShowChosenRule(ChallengeModeDefinition rule, BattleDefinition battle)
    {
        _hasRule = true;
        rouletteAnimator.Play(Select, 0);
        switch (rule.challengeModeType)
        {
            case ChallengeModeType.SurpriseSquad:
                SetupChallengeModeSurpiseParty();
                break;
            case ChallengeModeType.BossFight:
                SetupChallengeModeBossFight(battle);
                break;
            case ChallengeModeType.KeepItClassy:
                // The opponents stay hidden: in the hub they are only drawn when the player's team is known.
                break;
            default:
                DisplayEnemyFigurePortraits();
                break;
        }
    }

    void SetupChallengeModeSurpiseParty()
    {
        PreBattleParty party = prebattleController.preBattleParty;
        foreach (MySquadSlot slot in party.slots) slot.uiItem.GetComponent<Collider>()!.Enabled = false;
        PreBattleArrow[] arrows = prebattleController.handheldConsole.arrows;
        // A quick player may have chosen figures before the banner came.
        foreach (PreBattleArrow arrow in arrows) party.RemoveFromArrow(arrow);
        foreach (PreBattleArrow arrow in arrows)
        {
            arrow.uiItem.Enabled = false;
            party.SetCharacterForArrow(Player.instance.activeParty.FindAll(party.IsFree).GetRandomItem(), arrow);
        }
        surpriseSquadGroup.SetActive(true);
        ShowTeamAsDrawn();
        // The party's list takes its usual colours again whenever the team changes, as it does when the player presses Go.
        Player.instance.TeamChanged += ShowTeamAsDrawn;
    }

    void ShowTeamAsDrawn()
    {
        prebattleController.handheldConsole.model.classCircle.SetActive(false);
        foreach (MySquadSlot slot in prebattleController.preBattleParty.slots) slot.Tint(_outOfPlay);
    }

    void SetupChallengeModeBossFight(BattleDefinition battle)
    {
        BossFightRule.LeaveOnlyBoss(battle, ChallengeModeManager.currentModeValues!);
        prebattleController.UpdateEnemyPortraits();
        DisplayEnemyFigurePortraits();
    }
}
