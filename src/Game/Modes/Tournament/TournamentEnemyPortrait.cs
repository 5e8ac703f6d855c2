namespace Figwick.Modes;

/// <summary>A rung of the ladder, with the opponent or the box of tofu that waits on it.</summary>
public sealed class TournamentEnemyPortrait : Component
{
    bool _isChampion;

    public Animator portraitAnimator;
    public PersonPortrait person;
    public Label nameText;
    /// <summary>Which round it is.</summary>
    public Label roundText;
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
        if (isChampion) roundText.Text = Texts.Get("TOURNY_FINAL");
        else if (IsTofu) roundText.Text = Texts.Get("TOURNY_LUNCH");
        else roundText.Text = string.Format(Texts.Get("TOURNY_ROUND"), BattlesUpToHere(tournament));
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
        person.face = "sad";
        if (IsTofu) Pose(tofuBox.animator, "Outro", from: 1);
        else Pose(portraitAnimator, "Lose_Idle", from: 0);
    }

    public Wait Reveal()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_tournament_reveal");
        person.face = "cross";
        return Wait.ForState(portraitAnimator, _isChampion ? "Reveal_Champ" : "Reveal");
    }

    public Wait Lose()
    {
        person.face = "sad";
        return Wait.ForState(portraitAnimator, "Lose");
    }

    /// <summary>The round's number as the player counts: from the bottom rung, and without the boxes of tofu.</summary>
    int BattlesUpToHere(TournamentDefinition tournament) =>
        tournament.rounds.Skip(tournament.rounds.IndexOf(round)).Count(played => played.type != TournamentRoundType.Tofu);

    void InitBattle()
    {
        if (round.opponent is null)
            Log.Error("Tournament Enemy Portrait, InitBattle(), NPC Definition is NULL and portrait sprite cannot be set, "
                + $"NPC Index: {round.opponentNPCIndex}");
        person.Show(round.opponent);
        nameText.Text = round.opponent?.displayName ?? "";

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
