namespace Figwick.Modes;

/// <summary>A rung of the ladder, with the opponent or the box of tofu that waits on it.</summary>
public sealed class TournamentEnemyPortrait : Component
{
    bool _isChampion;

    public Animator portraitAnimator;
    public PersonPortrait person;
    /// <summary>On either side of the champion.</summary>
    public SpriteRenderer leftTrophySprite, rightTrophySprite;
    public TournamentTofuBox tofuBox;
    /// <summary>The badge of a battle that has a rule.</summary>
    public SceneObject challengeGrp;
    public SpriteRenderer challengeSprite;
    /// <summary>Stands for a rule that is yet to be drawn.</summary>
    public SpriteRenderer challengeQuestionMark;

    public TournamentRound round { get; private set; }

    bool IsTofu => round.type == TournamentRoundType.Tofu;

    public void Init(TournamentDefinition tournament, TournamentRound round, bool isChampion)
    {
        this.round = round;
        _isChampion = isChampion;
        leftTrophySprite.Sprite = rightTrophySprite.Sprite = tournament.trophySprite;
        leftTrophySprite.Visible = rightTrophySprite.Visible = isChampion;
        portraitAnimator.Object.SetActive(!IsTofu);
        tofuBox.Object.SetActive(IsTofu);
        if (!IsTofu) InitBattle();
    }

    /// <summary>An opponent is only a shadow until their round has come.</summary>
    public void ShowAsAhead()
    {
        if (!IsTofu) Pose(portraitAnimator, _isChampion ? "Idle_Pre_Champ" : "Idle_Pre", from: 0);
    }

    public void ShowAsDone()
    {
        if (IsTofu) Pose(tofuBox.animator, "Outro", from: 1);
        else Pose(portraitAnimator, "Lose_Idle", from: 0);
    }

    public Wait Reveal() => Wait.ForState(portraitAnimator, _isChampion ? "Reveal_Champ" : "Reveal");

    public Wait Lose() => Wait.ForState(portraitAnimator, "Lose");

    void InitBattle()
    {
        if (round.opponent is null)
            Log.Error("Tournament Enemy Portrait, InitBattle(), NPC Definition is NULL and portrait sprite cannot be set, "
                + $"NPC Index: {round.opponentNPCIndex}");
        person.Show(round.opponent);

        List<ChallengeModeDefinition?> rules = round.possibleRules;
        challengeGrp.SetActive(rules.Count > 0);
        challengeQuestionMark.Visible = rules.Count > 1;
        challengeSprite.Sprite = rules is [{ } only] ? only.icon : null;
    }

    static void Pose(Animator animator, string state, float from)
    {
        animator.Play(state, from);
        animator.Apply();
    }
}
