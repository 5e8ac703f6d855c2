/*
 * Runs the opening from the first figure's appearance to the start of the fight. PlayIntro is the
 * main routine: it sets up camera and benches, lets the team appear, then waits until
 * HandleIntroEvent has received the camera's "complete". On the way the "split" event sends the
 * benches off and brings in the controls, which are held by _intro. StartFight lets go of that
 * hold and starts the battle.
 */
namespace Figwick.Battle;

// The player's team appears before everybody's eyes, the screen splits, and somebody counts to GO. The camera's animation sets
// the pace: its events say when.
public sealed partial class BattleController
{
    /// <summary>
    /// Holds meters and portraits until GO. The battle's own waiting won't do for that, as it may begin and end meanwhile.
    /// </summary>
    readonly object _intro = new();
    /// <summary>
    /// Models of the figures behind the front one. They are here only for the opening, and
    /// LeaveBench gives them back.
    /// </summary>
    readonly List<BattleCharacter> _benchedPlayerCharacters = [];
    readonly List<BattleCharacter> _benchedEnemyCharacters = [];
    /// <summary>
    /// A flag, so that "complete" is remembered even if it comes while the team is still appearing.
    /// </summary>
    bool _isIntroCameraDone;

    IEnumerator<Wait> PlayIntro(BattleDefinition definition)
    {
        OnBattleIntroStarted();
        PlayTheme(definition);
        // Only a chip lets the player win a head start by tapping at GO.
        battleCountdown.allowBonusTapping = goTapBonusMultiplier > 1;
        battleCountdown.Init(definition.countdownCharacterUID < 0
            ? GameManager.instance.gameSettings.GetRandomCountdownSoundSet()
            : GameManager.instance.gameSettings.GetSoundSetForCharacter(definition.countdownCharacterUID));
        playerBattleCamera.animator.States = battleSpawnAnimController;
        playerBattleCamera.OffsetIn(new() { Text = "fullscreen" });
        // Has to be subscribed for the whole camera animation, as PlayIntro waits for its
        // "complete" without a time limit.
        playerBattleCamera.animatorEventListener.EventTriggered += HandleIntroEvent;
        PlaceBenches();

        List<BattleCharacter> team = [playerCharacter, .. _benchedPlayerCharacters];
        // All are hidden first, and Appear shows them one by one.
        team.ForEach(model => model.Object.SetActive(false));
        foreach (BattleCharacter model in team)
        {
            // Not waited for, so the appearances overlap. With three figures and a stagger of 0.5
            // they begin at 0, 0.5 and 1 second.
            StartRoutine(Appear(model, isLast: model == team[^1]));
            yield return Wait.Seconds(spawnStaggerDelay);
        }
        yield return Wait.Until(() => _isIntroCameraDone);
        playerBattleCamera.animatorEventListener.EventTriggered -= HandleIntroEvent;
        GrantHeadStart();
        // As long as the tween in GrantHeadStart, so the meter has its bonus by the time the fight
        // starts.
        yield return Wait.Seconds(0.25f);
        if (playerParty.Count > 1 && !useFlashbackBattleEnding) Player.instance.SetTrigger("Has2PlusCharacters");
        yield return EndSharedAction();
        StartFight();
    }

    /// <summary>
    /// The arena's theme with its own volume comes first. Without one, the battle's theme plays at
    /// volume 1.
    /// </summary>
    void PlayTheme(BattleDefinition definition)
    {
        (string path, float volume) = arenaData is { battleThemePath: not "" }
            ? (arenaData.battleThemePath, arenaData.battleThemeVolume) : (definition.battleThemePath, 1);
        battleTheme = WXAudioManager.instance?.PlayClipFromResources(path, WXAudioManager.MUSIC_GROUP, ThemeId, volume, loop: true);
    }

    void PlaceBenches()
    {
        // The enemy's bench is placed from this point too, with the offsets subtracted instead of
        // added.
        Vector3 front = playerCharacter.Object.LocalPosition;
        // The first of the party is skipped, since the front model already shows it.
        foreach (Character character in playerParty.Skip(1))
        {
            BattleCharacter model = playerSide.TakeModel(character);
            model.Object.LocalPosition = front + OffsetOf(_benchedPlayerCharacters.Count);
            _benchedPlayerCharacters.Add(model);
        }
        foreach (Character character in enemyParty.Skip(1).Where(character => !IsShapeless(character)))
        {
            BattleCharacter model = enemySide.TakeModel(character);
            model.Object.LocalPosition = front - OffsetOf(_benchedEnemyCharacters.Count);
            model.Play("idle", Random.Value, isAbilityAnimation: false);
            model.straightLookWeight = 1;
            _benchedEnemyCharacters.Add(model);
        }
        enemyCharacter.straightLookWeight = 1;

        Vector3 OffsetOf(int index) => index == 0 ? secondCharacterOffset : thirdCharacterOffset;
    }

    /// <summary>Out of a flash of light, white at first.</summary>
    IEnumerator<Wait> Appear(BattleCharacter model, bool isLast)
    {
        model.Whiten();
        ObjectPool.GetObjectFromResource("Prefabs/FX/Spawn_ParticleSystem", model.top.Position with { Y = 0 });
        yield return Wait.Seconds(explosionDelay);
        WXAudioManager.PlaySound(isLast ? "Audio/SFX/sfx_battle_intro_player_last" : "Audio/SFX/sfx_battle_intro_player", 0.25f);
        model.Object.SetActive(true);
        model.straightLookWeight = 1;
        playerBattleCamera.camera.Object.ShakePosition(0.35f, new(0.25f), vibrato: 35, randomness: 70);
        model.FadeWhite(fadeDuration, fadeEaseFunction).Delay(fadeStartDelay);
    }

    void HandleIntroEvent(AnimationEvent evt)
    {
        switch (evt.Text)
        {
            case "startSpawnSound":
                WXAudioManager.PlaySound("Audio/SFX/sfx_battle_intro_main", 0.25f);
                break;
            case "split":
                SplitScreen(evt);
                break;
            case "countdown":
                battleCountdown.ShowNumber(evt.Whole);
                break;
            case "go":
                battleCountdown.ShowGo();
                if (ChallengeModeManager.isChallengeModeActive) ChallengeModeManager.instance.Init();
                break;
            case "complete":
                playerBattleCamera.animator.States = playerCharacter.cameraController;
                _isIntroCameraDone = true;
                break;
        }
    }

    void SplitScreen(AnimationEvent evt)
    {
        // The event gives the length in sixtieths of a second: 30 makes 0.5 seconds, and the
        // controls then slide for 0.625.
        float time = evt.Whole / 60f;
        playerBattleCamera.OffsetOut(new() { Whole = evt.Whole });
        foreach (BattleCharacter benched in _benchedPlayerCharacters.Concat(_benchedEnemyCharacters)) StartRoutine(LeaveBench(benched));
        foreach (BattleCharacter model in new[] { playerCharacter, enemyCharacter })
            Tween.To(() => model.straightLookWeight, weight => model.straightLookWeight = weight, 0, time).Of(model);
        ShowControls(playerSide);
        ShowControls(enemySide);
        batteryGUI.Object.SetActive(true);

        SlideIn(playerActionMeter, -300);
        SlideIn(playerPortraits, -300);
        SlideIn(enemyActionMeter, 300);
        SlideIn(enemyPortraits, 300);
        SlideIn(batteryGUI, -45);

        void SlideIn(Component shown, float from)
        {
            // The place in the layout is where the slide ends. A control at 100 with an offset of
            // -300 starts at -200.
            float place = shown.Object.LocalPosition.X;
            shown.Object.MoveLocalXTo(place, 1.25f * time).From(place + from).Ease(Ease.OutBack);
        }
    }

    void ShowControls(BattleSide side)
    {
        side.portraits.Object.SetActive(true);
        side.portraits.Init(side.party);
        side.portraits.RefreshClassBonusIcons(side.other.character.character!.characterClass);
        // Held in the same call that shows them, so that neither portraits nor meter can act
        // before StartFight.
        side.portraits.Hold(_intro);
        side.meter.Object.SetActive(true);
        side.meter.character = side.character;
        side.meter.Pause(_intro, useDisabledVisuals: true);
    }

    IEnumerator<Wait> LeaveBench(BattleCharacter benched)
    {
        benched.Play("swap out", isAbilityAnimation: false);
        // Gives the animator time to change over. Otherwise NormalizedTime could still belong to
        // the previous animation and be past 1 already, and the model would vanish at once.
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Until(() => benched.animator.NormalizedTime >= 1);
        ReturnBattleCharacterToPool(benched);
    }

    void GrantHeadStart()
    {
        if (!battleCountdown.isBonusTap) return;
        // A share of the full meter: a bonus of 0.2 with a multiplier of 2 fills 0.4 of it, and
        // anything above 1 counts as full.
        float bonus = Math.Clamp(GameManager.instance.gameSettings.goTapBonus * goTapBonusMultiplier, 0, 1);
        Tween.To(() => playerActionMeter.progress, progress => playerActionMeter.progress = progress, bonus, 0.25f)
            .Of(playerActionMeter).Ease(Ease.Linear);
    }

    void StartFight()
    {
        foreach (BattleSide side in new[] { playerSide, enemySide })
        {
            side.meter.Resume(_intro);
            side.portraits.Release(_intro);
        }
        // Set before the event, so that its handlers find the battle started. HasWon also depends
        // on it.
        battleStarted = true;
        BattleStarted?.Invoke();
        // Counts both front figures as having entered, after the handlers of BattleStarted have
        // run.
        foreach (BattleSide side in SidesInTurn) OnCharacterSwappedIn(side.character.character!);
    }
}
