namespace Figwick.Modes;

// The battle has paid a win already; the levels that it completes are granted as the scene starts. The rest is show, and may be cut off.
public sealed partial class ChallengeController
{
    const string CoinSound = "Audio/SFX/sfx_challengemode_resultsscreen_coinreward";
    const string StarSound = "Audio/SFX/sfx_challengemode_resultsscreen_bluestarreward";
    const float StarFlightTime = 0.85f, BoxSeenGone = 0.9f;

    public CityReward cityReward;
    public SpriteRenderer blackFadeRewardsSprite;
    public Animator rewardBox;
    public InterfaceItem rewardBoxNextBtn;
    public ChallengeRewardLine coinLine, pointsLine, hardBonusLine, consecutiveBonusLine;
    public Label consecutiveBonusText;
    /// <summary>There during a reward only.</summary>
    public CurrencyGUI currencyGUI;
    public ParticleAttractor particleAttractorStars;

    Queue<RankUp> _rankUps = [];

    /// <summary>Grants the levels that the points have filled. Purse and bar still show what they held before the win.</summary>
    void GrantLevels(ChallengeWin? win)
    {
        (int level, int points) = (ChallengeRank.level, ChallengeRank.points - (win?.AllPoints ?? 0));
        int coins = Player.instance.currency - (win?.Coins ?? 0);
        _rankUps = new(ChallengeRank.RiseAsFarAsPointsGo());
        Player.instance.Save();
        currencyGUI.Init(Player.instance);
        currencyGUI.HoldBack(Player.instance.currency - coins);
        rankBar.Init(level, points, ShowRankUp);
    }

    IEnumerator<Wait> ShowWin(ChallengeWin win)
    {
        yield return StartRoutine(BringInCharacters());
        currencyGUI.Show();
        yield return Wait.Seconds(0.5f);
        rewardBox.Object.SetActive(true);
        yield return Wait.Seconds(0.7f);

        coinLine.Pay(win.Coins, CoinSound);
        ParticleSystem coins = coinLine.particles;
        StartRoutine(CoinBurst.CountIn(coins, coins.Burst, win.Coins, currencyGUI.particleAttractor, currencyGUI.BumpAmount));
        yield return Wait.Seconds(1);
        yield return StartRoutine(ShowPoints(pointsLine, win.Points, pause: 0.3f));
        yield return StartRoutine(ShowPoints(hardBonusLine, win.HardBonus, pause: 0.3f));
        if (win.StreakBonus > 0) consecutiveBonusText.Text = DescribeStreak(win);
        yield return StartRoutine(ShowPoints(consecutiveBonusLine, win.StreakBonus, pause: 1));
        yield return Wait.Until(() => !rankBar.fillingBar);

        rewardBoxNextBtn.Object.SetActive(true);
        yield return Wait.ForClick(rewardBoxNextBtn);
        rewardBoxNextBtn.Enabled = false;
        WXAudioManager.PlaySound("Audio/SFX/sfx_dialogue_nextbubble1");
        yield return Wait.ForState(rewardBox, "ChallengeRewardBox_Outro", BoxSeenGone);
        rewardBox.Object.SetActive(false);
        yield return StartRoutine(_queueConvo is null ? SendCharactersOut() : Talk(_queueConvo));
    }

    IEnumerator<Wait> ShowPoints(ChallengeRewardLine line, int points, float pause)
    {
        // The prizes for a level cover the box, so the next line waits until the player can see it.
        yield return Wait.Until(() => !cityReward.showingRewards);
        if (points == 0 && line.missedNote) line.Miss();
        else
        {
            line.Pay(points, StarSound);
            particleAttractorStars.AttractParticleSystem(line.particles);
            yield return Wait.Seconds(StarFlightTime);
            yield return Wait.Until(() => !rankBar.fillingBar);
            rankBar.AddPoints(points);
        }
        yield return Wait.Seconds(pause);
    }

    static string DescribeStreak(ChallengeWin win) =>
        Texts.Get("WINS", arguments: $"{win.CountedStreak}{(win.Streak > win.CountedStreak ? "+" : "")}");

    IEnumerator<Wait> ShowRankUp()
    {
        (List<Prize> prizes, _queueConvo) = _rankUps.Dequeue();
        if (prizes.Count == 0) yield break;
        blackFadeRewardsSprite.FadeTo(0.5f, 0.4f);
        yield return Wait.Seconds(0.18f);
        cityReward.Show(prizes);
        yield return Wait.Until(() => !cityReward.showingRewards);
        if (prizes.OfType<MoneyPrize>().Sum(prize => prize.Amount) is > 0 and var coins) currencyGUI.BumpAmount(coins);
        yield return blackFadeRewardsSprite.FadeTo(0, 0.2f);
    }
}
