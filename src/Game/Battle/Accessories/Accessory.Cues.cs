namespace Figwick.Battle;

// What an accessory's item plays, and what the item's animations ask of the battle, which waits for intros and scenes.
public sealed partial class Accessory
{
    // The animation events that end an intro and a scene.
    public const string IntroEnd = "outro", SceneEnd = "completeCameraAnim";

    readonly List<BattleCharacter> _shownTeam = [];
    bool _isInIntro, _isInScene, _hasPausedMusic;

    /// <summary>The battle waits for an event of the item, which may play nothing else until then.</summary>
    bool HasTheStage => _isInIntro || _isInScene;

    string ForSide(string state, string enemysState) => isPlayer || enemysState == "" ? state : enemysState;

    void PlayIntro()
    {
        _isInIntro = true;
        WXAudioManager.PlaySound(accessoryItemDef.introSoundPath);
        if (accessoryItemDef.introVOPaths.GetRandomItem() is { } line)
            WXAudioManager.PlaySound(line, group: WXAudioManager.VOICEOVER_GROUP);
        string intro = ForSide(accessoryItemDef.introAnimation, accessoryItemDef.introAnimationEnemy);
        accessoryBattleItem.PlayAnimation(intro, allowBattleWaitingPause: false, forcePlay: true);
    }

    void TriggerAnimationCuesOfTriggerType(AccessoryEffectTriggerType trigger)
    {
        if (HasTheStage) return;
        foreach (AccessoryAnimationCue cue in accessoryItemDef.animationCues)
            if (cue.animationTriggerType == trigger) TriggerAnimation(cue);
    }

    void TriggerAnimation(AccessoryAnimationCue cue)
    {
        if (cue.triggerBattleWait && !_isInScene) _battle.PlayInterlude(PlayScene(cue), () => isAtWork);
        else PlayCue(cue);
    }

    void PlayCue(AccessoryAnimationCue cue)
    {
        if (cue is { triggerCameraAnimation: true, cameraAnimatorController: { } shots })
            accessoryBattleItem.cameraWork.Begin(shots, cue.cameraAnimation);
        accessoryBattleItem.PlayAnimationCue(cue);
    }

    IEnumerator<Wait> PlayScene(AccessoryAnimationCue cue)
    {
        _isInScene = true;
        try
        {
            PlayCue(cue);
            yield return Wait.Until(() => !_isInScene && !_side.camera.isPlaying);
        }
        finally
        {
            ClearStage();
        }
    }

    /// <summary>Undoes what an animation has begun, should that not have come to its end.</summary>
    void ClearStage()
    {
        _isInIntro = _isInScene = false;
        HideEnemyTeam();
        ResumeMusic();
        accessoryBattleItem.cameraWork.End();
    }

    void HandleAnimationEvent(AnimationEvent evt)
    {
        Obey(evt.Text);
        foreach (RunningEffect running in _effects)
            if (IsSetOff(running.effect.accessoryTriggerType, running.effect.animEventString)) SetOff(running);
        foreach (AccessoryAnimationCue cue in accessoryItemDef.animationCues)
            if (IsSetOff(cue.animationTriggerType, cue.animEventString)) TriggerAnimation(cue);

        bool IsSetOff(AccessoryEffectTriggerType trigger, string text) =>
            isAtWork && trigger == AccessoryEffectTriggerType.OnAnimationEvent && text == evt.Text;
    }

    /// <summary>
    /// While a network battle goes on, the item's animation isn't at the same point on both machines, so they must agree on the moment.
    /// </summary>
    void SetOff(RunningEffect running)
    {
        if (!BattleController.isNetworkBattle || HasTheStage) Apply(running);
        else if (isPlayer)
            _battle.AskUntilAgreed(
                PV2NetPlayerAction.ActionType.AccessoryTick, () => Tick(running), isWanted: () => isAtWork, _effects.IndexOf(running));
    }

    void Obey(string command)
    {
        switch (command)
        {
            case IntroEnd:
                _isInIntro = false;
                IntroFinished?.Invoke(isPlayer);
                break;
            case SceneEnd when _isInScene: _isInScene = false; break;
            case SceneEnd: accessoryBattleItem.cameraWork.End(); break;
            case "showEnemyTeam": ShowEnemyTeam(); break;
            case "hideEnemyTeam": HideEnemyTeam(); break;
            case "fadeInBattleTheme": ResumeMusic(); break;
            case "centerBattleItem": accessoryBattleItem.StandAt(Vector3.Zero); break;
            case "resetBattleItemPos": accessoryBattleItem.StandBesideOwner(); break;
        }
    }

    void ShowEnemyTeam()
    {
        HideEnemyTeam();
        _shownTeam.AddRange(Bench.StepForward(_side.other, looksStraight: true));
        _side.camera.ShowTeam(_side.other.camera);
    }

    void HideEnemyTeam()
    {
        Bench.SendBack(_shownTeam);
        _shownTeam.Clear();
    }

    void PauseMusic()
    {
        _hasPausedMusic = true;
        WXAudioManager.instance?.Pause(ActionMeterSpeedModifier.currentTuneId);
    }

    void ResumeMusic()
    {
        // A dance may have begun meanwhile, and the theme must not play over it.
        if (_hasPausedMusic) WXAudioManager.instance?.UnPause(ActionMeterSpeedModifier.currentTuneId);
        _hasPausedMusic = false;
    }
}
