namespace Figwick.Battle;

// From Go to the battle's scene.
public sealed partial class PreBattleController
{
    const int TimeOfABattle = 20;
    const float ToysTime = 1.45f, BarsTime = 0.45f, DiveTime = 1, MusicFadeTime = 0.9f;

    /// <summary>When the toys begin to glow.</summary>
    public float fadeStartDelay = 0.3f;
    public float fadeDuration = ToysTime;
    public Ease fadeEase = Ease.InSine;

    bool _isGoing;

    public void HandleOnGoClick()
    {
        if (isLeaving || _hasAnnouncedTeam) return;
        BattleDefinition battle = battleDefinition!;
        if (battle.type == BattleType.Normal) Player.instance.IncreaseCurrentTime(TimeOfABattle);
        Player.instance.activeTeam.Clear();
        foreach (PreBattleArrow arrow in handheldConsole.arrows)
            if (arrow.character is { } character) Player.instance.AddToTeam(character);
        if (battle is { type: BattleType.Tournament, accessoryUID: >= 0 } && TournamentTracker.isTournamentActive)
            TournamentTracker.usedAccessories.Add(battle.accessoryUID);

        if (IsOnline(battle)) AnnounceTeam(battle);
        else StartRoutine(TransitionToBattle());
    }

    IEnumerator<Wait> TransitionToBattle()
    {
        _isGoing = true;
        BattleDefinition battle = battleDefinition!;
        preBattleParty.EnableButtons(false);
        foreach (PreBattleArrow arrow in handheldConsole.arrows) arrow.uiItem.Enabled = false;
        exitButton.Object.SetActive(false);
        preBattleParty.ForceStopEquipping();
        if (battle.type == BattleType.Challenge
            && ChallengeModeManager.modeDefinition is { challengeModeType: ChallengeModeType.KeepItClassy })
            battle.enemyTeam = ChallengeModeBattleRandomizor.GetClassyEnemyCharacters(Player.instance.activeTeam, isHard: false);
        if (ChallengeModeManager.isChallengeModeActive) challengeModePreBattle?.AnimateOutChallengeModeButton();
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_gobutton");
        teamSelectScreen.StopPulse();
        Sequence handOver = PlayHandOver();
        accessorySelectorBar?.MoveOut();
        yield return Wait.Seconds(ToysTime);
        preBattleMusic.VolumeTo(0, MusicFadeTime);
        yield return handOver;
        LoadBattle(battle);
    }

    Sequence PlayHandOver()
    {
        var all = new Sequence();
        backgroundTint.Color = whiteCover.Color = Color.White.WithAlpha(0);
        whiteCover.Object.SetActive(true);
        all.Insert(0, backgroundTint.FadeTo(1, DiveTime));
        all.Insert(0, teamSelectScreen.playerBar.MoveLocalYTo(-200, BarsTime).Ease(Ease.InBack));
        all.Insert(0, teamSelectScreen.enemyBar.MoveLocalYTo(200, BarsTime).Ease(Ease.InBack));
        all.Insert(0, teamSelectScreen.choosePartyText.Object.MoveLocalYTo(-200, BarsTime).Ease(Ease.InBack));
        all.Insert(0, teamSelectScreen.goButtonScaleGroup.ScaleTo(0, BarsTime).Ease(Ease.InBack));
        SceneObject? ready = teamSelectScreen.readyForBattleMessageAnimGroup;
        if (ready) all.Insert(0, ready.ScaleTo(0, BarsTime).Ease(Ease.InBack));

        foreach (PreBattleArrow arrow in handheldConsole.arrows)
        {
            if (!arrow.figureModel) continue;
            foreach (Model part in arrow.figureModel.Object.GetComponentsBelow<Model>())
                all.Insert(fadeStartDelay, part.OwnMaterial.FadeTo("_TintColor", 1, fadeDuration).Ease(fadeEase));
            ObjectPool.GetObjectFromResource("Prefabs/FX/SpawnHandHeld_ParticleSystem", arrow.figurePosition.Position);
        }
        all.Insert(ToysTime, mainCamera.Object.RotateLocalTo(new(14, 0, 0), DiveTime).Ease(Ease.OutSine));
        all.Insert(
            ToysTime, Tween.To(() => mainCamera.Zoom, zoom => mainCamera.Zoom = zoom, 10, DiveTime).Of(mainCamera).Ease(Ease.InSine));
        all.Insert(ToysTime, whiteCover.FadeTo(1, DiveTime).Ease(Ease.OutSine));
        return all;
    }

    static void LoadBattle(BattleDefinition battle)
    {
        BattleController.battleDefinition = battle;
        battleDefinition = null;
        if (IsOnline(battle)) LoadingScreenCover.LoadScene("Battle", finalWait: WaitForBattleLoaded());
        else LoadingScreenCover.LoadScene("Battle");
    }
}
