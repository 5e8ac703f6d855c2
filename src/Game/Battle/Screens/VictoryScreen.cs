/*
 * Stages a won battle's payout in three steps. Init keeps the player, definition and mode, and
 * notes who is dead; Grant then changes the player's currency and experience and keeps an XPGain
 * for each character; two animator events start the display. "introComplete" reveals portraits
 * from those gains, so Grant has to run before it, or the rows stay empty. "addCurrency" waits for
 * a tap, counts the coins, waits for the portraits, works through level-ups and ends in the exit,
 * which loads the next scene. Outside Normal mode, Grant and both events do nothing.
 */
namespace Figwick.Battle;

/// <summary>
/// Pays out what a victory is worth, all at once, then shows it bit by bit and leads back to where the battle came from. Its intro
/// brings in the team; then a tap anywhere goes on.
/// </summary>
public sealed class VictoryScreen : Component
{
    const string MusicId = "music_results";
    const int TeamHeight = 140, ReserveHeight = 60, ReserveDepth = -30;
    static readonly Vector3 _walletWay = new(0, 100, 0);
    const float CoinsRestTime = 1.75f, BeforeExitTime = 0.5f, MusicFadeTime = 1;

    public SceneObject coin;
    public Label currencyText;
    /// <summary>The coins that fly into the wallet.</summary>
    public ParticleSystem coinParticleSystem;
    [MustSend("introComplete", "Intro"), MustSend("addCurrency", "Intro")] public Animator animator;
    public AnimatorEventListener animatorEventListener;
    public SceneObject anchorLowerCenter;
    // Units between two portraits, and seconds.
    public float portraitSpacingActive = 100;
    public float portraitSpacingInactive = 100;
    public float portraitRevealStagger = 0.15f;
    public float portraitRemoveStagger = 0.05f;

    /// <summary>
    /// Filled by ShowRow in the order of appearance, team before reserve; PlayExit sends them off
    /// in that same order.
    /// </summary>
    readonly List<ResultsScreenPortrait> _portraits = [];
    List<XPGain> _teamGains = [], _reserveGains = [];
    /// <summary>Noted before the battle heals everybody, since they get less experience.</summary>
    List<Character> _fallen = [];
    Player _player;
    BattleDefinition? _definition;
    Mode _mode;
    /// <summary>
    /// Set by "introComplete" and awaited in CollectCoins, so that event must have come by the time
    /// the coins are counted.
    /// </summary>
    Routine? _showing;

    /// <summary>
    /// Worked out afresh from the definition at each read. A missing definition, or a coinReward of
    /// zero or less, falls back to currencyPerBattle.
    /// </summary>
    int Reward => _definition is { coinReward: > 0 } ? _definition.coinReward : GameManager.instance.gameSettings.currencyPerBattle;

    /// <summary>Called before the screen is shown.</summary>
    public void Init(Player player, BattleDefinition? battleDefinition, Mode mode)
    {
        _player = player;
        _definition = battleDefinition;
        _mode = mode;
        _fallen = player.activeParty.FindAll(character => character.isDead);
        currencyText.Text = $"{Reward}";
        coin.SetActive(mode == Mode.Normal);
        if (mode != Mode.Normal || battleDefinition is null) return;
        _player.AddToDefeatedNPCs(battleDefinition.enemyGUID);
        if (battleDefinition.enemyDefeatedMsg != "")
            CommunicatorManager.instance.UpdateMissionWithTargetMessage(battleDefinition.enemyDefeatedMsg, 1);
    }

    /// <summary>Pays, once the battle has given the figures back. Whoever leaves before all of it has been shown loses nothing.</summary>
    public void Grant()
    {
        if (_mode != Mode.Normal) return;
        if (_definition is { IsMVKBattle: true }) HonourVersusVictory(_definition);
        _player.AddCurrency(Reward);
        // The list is built at once, so each Grant call runs just once, here. Left as a lazy
        // query, it would add the experience again whenever somebody walked through it.
        _teamGains = [.. _player.activeTeam.Select(character => XPGain.Grant(character, TeamXP(character)))];
        // Taking the active team out of the party keeps its members from being paid a second time
        // at the reserve's rate.
        _reserveGains =
            [.. _player.activeParty.Except(_player.activeTeam).Select(character => XPGain.Grant(character, ReserveXP(character)))];
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEvent;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleEvent;

    void HandleEvent(AnimationEvent animationEvent)
    {
        if (_mode != Mode.Normal) return;
        if (animationEvent.Text == "introComplete") _showing = StartRoutine(ShowPortraits());
        else if (animationEvent.Text == "addCurrency") StartRoutine(CollectCoins());
    }

    IEnumerator<Wait> ShowPortraits()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_xprise", 0.5f);
        yield return StartRoutine(ShowRow(_teamGains, "ResultsScreenPortrait", portraitSpacingActive, new(0, TeamHeight, 0)));
        yield return StartRoutine(ShowRow(
            _reserveGains, "ResultsScreenPortraitInactive", portraitSpacingInactive, new(0, ReserveHeight, ReserveDepth)));
    }

    IEnumerator<Wait> ShowRow(List<XPGain> row, string prefab, float spacing, Vector3 middle)
    {
        // Centres the row on the anchor: three portraits 100 apart start at -100 and go on to 0
        // and 100, and a single one stands at 0.
        Vector3 place = middle with { X = -0.5f * spacing * (row.Count - 1) };
        foreach (XPGain gain in row)
        {
            // Fetched inactive, so that it has its gain, parent and place before SetActive makes
            // it appear.
            var portrait = ObjectPool.GetObjectFromResource<ResultsScreenPortrait>($"Prefabs/GUI/Battle/{prefab}", isActive: false)!;
            portrait.Init(gain);
            portrait.Object.SetParent(anchorLowerCenter, keepWorldPlace: false);
            portrait.Object.LocalPosition = place;
            portrait.Object.SetActive(true);
            _portraits.Add(portrait);
            place.X += spacing;
            yield return Wait.Seconds(portraitRevealStagger);
        }
    }

    int TeamXP(Character character)
    {
        // Checked before participation, so a character that fought and fell gets half, not the
        // full share.
        if (_fallen.Contains(character)) return Share(0.5f);
        return Share(BattleController.instance!.HasCharacterParticipated(character) ? 1 : 0.75f);
    }

    int ReserveXP(Character character) => _fallen.Contains(character) ? 0 : Share(0.2f);

    /// <summary>
    /// Rounds up, so any positive part of a positive reward gives at least 1. With an xpReward of
    /// 21, half is 10.5 and gives 11, 0.75 gives 16 and 0.2 gives 5. Without a definition it is 0.
    /// </summary>
    int Share(float part) => (int)MathF.Ceiling(part * (_definition?.xpReward ?? 0));

    void HonourVersusVictory(BattleDefinition battle)
    {
        MorvaskSettings settings = GameManager.instance.morvaskSettings;
        PvpData profile = _player.pvpData;
        bool isAgainstPerson = battle.type == BattleType.Pvp;
        // First: the streak is worth experience too.
        profile.currentWinStreak++;
        profile.coinsReceived += settings.coinRewardWin;
        profile.lastMatchIsLoss = false;
        // A versus battle of another type than Pvp still counts for the streak, coins and winXP,
        // but passes 0 for the human part and leaves the skill rating alone.
        _player.AddPvpXP(settings.winXP, isAgainstPerson ? settings.humanWinXP : 0);
        if (isAgainstPerson) _player.AddSkillRating(settings.winSkillRating);
    }

    IEnumerator<Wait> CollectCoins()
    {
        yield return Wait.ForTap();
        WalletGUI wallet = BattleController.instance!.walletGUI;
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_coinsadd", 0.1f);
        coin.SetActive(false);
        wallet.Object.LocalPosition += _walletWay;
        wallet.Show(force: false, resetDisplayTimer: false);
        coinParticleSystem.Burst = Reward;
        coinParticleSystem.Object.SetActive(true);
        yield return StartRoutine(CoinBurst.CountIntoWallet(coinParticleSystem, Reward, wallet));
        coinParticleSystem.Object.SetActive(false);
        yield return Wait.Seconds(CoinsRestTime);
        // Both rows must be complete from here on. A portrait added later would miss ShowRest and
        // its level-up check, and adding to the list while PlayExit walks through it would throw.
        yield return _showing!;

        LevelUpScreen levelUps = BattleController.instance.levelUpScreen;
        foreach (ResultsScreenPortrait portrait in _portraits)
        {
            portrait.ShowRest();
            Character figure = portrait.character;
            // Compares with the last rewarded level, not with levelBefore, so levels still
            // unrewarded from earlier count too.
            if (figure.lastRewardLevel < figure.level) levelUps.QueueUpCharacter(figure);
        }
        levelUps.CheckQueue();
        yield return Wait.ForInactive(levelUps.Object);
        yield return Wait.Seconds(BeforeExitTime);
        StartRoutine(PlayExit());
    }

    IEnumerator<Wait> PlayExit()
    {
        animator.Play("Outro");
        foreach (ResultsScreenPortrait portrait in _portraits)
        {
            portrait.animator.Play("Outro");
            yield return Wait.Seconds(portraitRemoveStagger);
        }
        if (WXAudioManager.instance is { } sounds && sounds.IsPlaying(MusicId)) sounds.FadeOut(MusicId, MusicFadeTime);
        // Waits the full fade even if no music was playing, which also gives the last portraits
        // time for their outro.
        yield return Wait.Seconds(MusicFadeTime);
        LoadingScreenCover.LoadScene(BattleDefinition.WayBackFrom(_definition));
    }

    /// <summary>After a lesson the story goes on by itself.</summary>
    public enum Mode { Normal, Tutorial }
}
