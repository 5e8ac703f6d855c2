/*
 * Turns what the profile holds of the last match into flights of particles, and moves the sums on
 * as they start. Init must come first: it sets the profile that all else reads, shows the figures
 * and books the coins. Animation events then start the flights, kept in _flights, and the
 * celebration of levels. Each XP flight moves its sum from a received field into PreviousXP, which
 * the celebration goes on to change. Close stops the flights, adds the sums left over, and plays
 * the outro once the celebration has ended.
 */
namespace Figwick.Versus;

/// <summary>
/// After a battle: what it brought flies into purse and rank bar, and levels are celebrated. The animation sets the pace by its events, and
/// waits at "rewardPausePoint" for what is still under way. Whatever is shown has been granted and saved before.
/// </summary>
public sealed partial class MorvaskRewardMenu : Component
{
    const string Outro = "MVK_RewardBubble_Outro";

    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    public InterfaceItem closeBtn;
    public Label headerTextMesh, coinTextMesh, mainXPTextMesh, humanXPTextMesh, winStreakXPTextMesh, winStreakCounterTextMesh;
    /// <summary>One of each two is seen.</summary>
    public SceneObject receivedHumanXPObj, noHumanXPObj, receivedStreakXPObj, noStreakXPObj;
    public ParticleSystem coinParticle, mainXPParticle, humanXPParticle, winStreakXPParticle;
    public AudioClip coinSFX, bonusGetSFX, bonusMissSFX;
    public CurrencyGUI currencyGUI;
    public RankUpBar rankUpBar;

    readonly List<Routine> _flights = [];
    PvpData _profile;
    /// <summary>
    /// Kept for the flight, since TakeCoins sets the profile's own count to zero before the
    /// animation asks for it.
    /// </summary>
    int _coins;
    /// <summary>
    /// From here on animation events are ignored, so no new flight can start behind Close.
    /// </summary>
    bool _isClosing;

    /// <summary>It is closing, or closed.</summary>
    public bool outroing => animator.IsName(Outro);
    public bool outroFinished => outroing && animator.NormalizedTime >= 1;

    bool IsBusy => _flights.Exists(static flight => flight.IsRunning) || _celebration is { IsRunning: true };

    public void Init()
    {
        _profile = Player.instance.pvpData;
        _celebration = null;
        _isClosing = false;
        animator.Speed = 1;
        // Must come before TakeCoins, which clears the number of coins shown here.
        ShowResult();
        TakeCoins();
    }

    protected override void OnCreated()
    {
        animatorEventListener.EventTriggered += HandleAnimationEvent;
        closeBtn.Clicked += _ => Close();
    }

    protected override void OnDisabled()
    {
        _flights.Clear();
        ParticleSystem[] all = [coinParticle, mainXPParticle, humanXPParticle, winStreakXPParticle];
        foreach (ParticleSystem particles in all)
            particles.Object.SetActive(false);
        rankUpBar.KillRewardSpriteBounce();
        // Catches the purse up if the menu is disabled while coins still fly.
        currencyGUI.InstantUpdate();
    }

    void ShowResult()
    {
        headerTextMesh.Key = _profile.lastMatchIsLoss ? "YOUTRIED" : "JOBGREAT";
        coinTextMesh.Text = $"{_profile.coinsReceived}";
        mainXPTextMesh.Text = $"{_profile.winXPReceived}";
        humanXPTextMesh.Text = $"{_profile.humanWinXPReceived}";
        winStreakXPTextMesh.Text = $"{_profile.winStreakXPReceived}";

        int streak = _profile.currentWinStreak, most = GameManager.instance.morvaskSettings.maxWinStreak;
        // With a maximum of 5, a streak of 4 reads "4", while 5 and 7 both read "5+".
        winStreakCounterTextMesh.Text = Texts.Get("VERSUS_REWARD_STREAK", arguments: streak < most ? $"{streak}" : $"{most}+");
        receivedHumanXPObj.SetActive(_profile.humanWinXPReceived > 0);
        noHumanXPObj.SetActive(_profile.humanWinXPReceived <= 0);
        receivedStreakXPObj.SetActive(streak > 1);
        noStreakXPObj.SetActive(streak <= 1);
    }

    /// <summary>Gives the coins at once. The purse tells of them when they arrive there.</summary>
    void TakeCoins()
    {
        _coins = _profile.coinsReceived;
        // Cleared before the save, so that the coins and the empty count are stored together and
        // another Init doesn't pay them again.
        _profile.coinsReceived = 0;
        Player.instance.AddCurrencyNoEvent(_coins);
        Player.instance.Save();
    }

    void HandleAnimationEvent(AnimationEvent evt)
    {
        if (_isClosing) return;
        switch (evt.Text)
        {
            case "rewardCoins":
                FlyCoins();
                break;
            // Without base XP this event passes in silence, whereas the two bonuses below go to
            // FlyXP even at zero, for the sound of a miss.
            case "rewardBaseXP" when _profile.winXPReceived > 0:
                FlyXP("BASE", ref _profile.winXPReceived, mainXPParticle);
                break;
            case "rewardHumanXP":
                FlyXP("HUMAN", ref _profile.humanWinXPReceived, humanXPParticle);
                break;
            case "rewardWinStreakXP":
                FlyXP("WIN STREAK", ref _profile.winStreakXPReceived, winStreakXPParticle);
                break;
            case "levelUpCheck":
                // Only the first such event of a showing starts the celebration; Init clears the
                // field for the next.
                _celebration ??= StartRoutine(CelebrateLevels());
                break;
            case "rewardPausePoint" when IsBusy:
                StartRoutine(HoldAnimation());
                break;
        }
    }

    IEnumerator<Wait> HoldAnimation()
    {
        animator.Speed = 0;
        yield return Wait.Until(() => !IsBusy);
        animator.Speed = 1;
    }

    void FlyCoins()
    {
        if (_coins < 1) return;
        Log.Info($"Reward Menu, Reward COINS: {_coins}");
        // Large sums fly as fewer particles: 500 coins with room for 50 make a burst of 50, and
        // CountIn is given both numbers.
        coinParticle.Burst = Math.Min(_coins, coinParticle.MostParticles);
        coinParticle.Object.SetActive(true);
        _flights.Add(StartRoutine(
            CoinBurst.CountIn(coinParticle, coinParticle.Burst, _coins, currencyGUI.particleAttractor, currencyGUI.BumpAmount)));
        WXAudioManager.PlaySound(coinSFX);
    }

    void FlyXP(string source, ref int received, ParticleSystem particles)
    {
        if (received < 1)
        {
            WXAudioManager.PlaySound(bonusMissSFX);
            return;
        }
        Log.Info($"Reward Menu, Reward {source} XP: {received}");
        // The sum changes hands when the flight starts, not when it lands. If 100 base XP are in
        // the air and 50 bonus XP still wait, Close finds only the 50 and counts nothing twice.
        _profile.PreviousXP += received;
        received = 0;
        particles.Object.SetActive(true);
        rankUpBar.AttractParticleSystem(particles);
        _flights.Add(StartRoutine(FillBarOnArrival(particles)));
        WXAudioManager.PlaySound(bonusGetSFX);
    }

    /// <summary>
    /// Several flights can share the bar's attractor, so each listens for the end of its own
    /// particle system before it fills the bar.
    /// </summary>
    IEnumerator<Wait> FillBarOnArrival(ParticleSystem particles)
    {
        ParticleAttractor bar = rankUpBar.particleAttractor;
        bool hasArrived = false;
        bar.ParticleDestroyedParticleSystem += Note;
        try
        {
            // The second condition ends the wait when the attractor has no systems left, even if
            // the event was missed.
            yield return Wait.Until(() => hasArrived || bar.numParticleSystems == 0);
        }
        finally
        {
            bar.ParticleDestroyedParticleSystem -= Note;
        }
        yield return rankUpBar.UpdateFill(useTween: true, playFillSFX: true)!;
        // The reward bounces only while a level is still to be celebrated; CelebrateLevel stops
        // it.
        if (_profile.PreviousLevel < _profile.level && rankUpBar.IsFull) rankUpBar.BounceRewardSprite();

        void Note(ParticleSystem system) => hasArrived |= system == particles;
    }

    /// <summary>What flies, or hasn't begun to, is added at once. Levels are celebrated even so.</summary>
    void Close()
    {
        if (_isClosing) return;
        _isClosing = true;
        // Stopped flights no longer count as busy, so a held animation then waits for the
        // celebration alone.
        foreach (Routine flight in _flights) flight.Stop();
        currencyGUI.InstantUpdate();
        _profile.PreviousXP += _profile.winXPReceived + _profile.humanWinXPReceived + _profile.winStreakXPReceived;
        _profile.winXPReceived = _profile.humanWinXPReceived = _profile.winStreakXPReceived = 0;
        StartRoutine(CelebrateAndLeave());
    }

    IEnumerator<Wait> CelebrateAndLeave()
    {
        // If the animation has already started the celebration, it is only waited for. Otherwise
        // the bar first fills with the XP that Close has added.
        if (_celebration is null)
        {
            yield return rankUpBar.UpdateFill(useTween: true, playFillSFX: true)!;
            _celebration = StartRoutine(CelebrateLevels());
        }
        yield return _celebration;
        // The animation may still be held at its pause point, and at speed 0 the outro would never
        // finish.
        animator.Speed = 1;
        animator.Play(Outro);
    }
}
