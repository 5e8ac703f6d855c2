namespace Figwick.Story;

// A talk, item by item, and what its end sets off.
public sealed partial class DialogueTree
{
    /// <summary>Seconds.</summary>
    const float ButtonRest = 0.5f;

    static readonly string[] _playedOnceBegun = ["CONVO_PetStoreSign_part1", "CONVO_SHADYTOURNYLOCKED", "CONVO_GUMLO_AFTERTOURNAMENT"];

    Routine? _item, _buttonRest;
    bool _wasBrokenOff;
    /// <summary>How many of the talk's rewards the player has already had: just now, or earlier, when the talk was cut off.</summary>
    int _rewardsPassed;
    /// <summary>The talk that follows the present one before the screen closes. Only a screen without the action menu plays it.</summary>
    Conversation? _tempExitConvo;
    PopupDialog? _bribe;

    /// <summary>The one that is playing, or was last.</summary>
    public Conversation? conversation { get; private set; }
    public bool isConverstationPlaying { get; private set; }

    public IEnumerator<Wait> PlayConversation(Conversation? talk)
    {
        if (talk is null) yield break;
        if (_playedOnceBegun.Contains(talk.Name)) SaveUtility.SetInt(talk.Name, 1, save: false);
        conversation = talk;
        isConverstationPlaying = true;
        _conversationExiting = _wasBrokenOff = false;
        _rewardsPassed = 0;
        _buttonRest?.Stop();
        EnableActionButtons(false);

        ConversationItem? last = null;
        foreach (ConversationItem item in talk.ItemsFor(CityCharacter.characterType))
        {
            yield return _item = StartRoutine(ProcessConversationItem(item, isFirst: last is null));
            if (_wasBrokenOff) yield break;
            last = item;
            if (item.isEnd) break;
        }
        yield return StartRoutine(Conclude(talk, last));
    }

    Routine Play(Conversation? talk) => StartRoutine(PlayConversation(talk));

    void StopPlayback()
    {
        _wasBrokenOff = _item is { IsRunning: true };
        _item?.Stop();
        isConverstationPlaying = false;
        RemoveBubbles();
        PutBribeAway();
    }

    IEnumerator<Wait> Conclude(Conversation talk, ConversationItem? last)
    {
        RemoveBubbles();
        bool hasEnd = last is { isEnd: true };
        if (hasEnd) CheckCompletesMission(talk);
        bool givesMission = hasEnd && CheckAddsMission(talk);
        // Noted before the rewards are shown, so that the talk counts as heard even if the player quits while they are.
        Player.TrackConversationPlayed(talk);
        SaveUtility.DeleteKey(ReceiptOf(talk));
        if (talk.achievementId != "") AchievementsDatabase.UnlockAchievementId(talk.achievementId, 0, 0);
        yield return WhileRewardsShow();
        if (hasEnd && !givesMission) RunEndTriggers(talk, checksParty: last!.type == ConversationItemType.Dialogue);
        isConverstationPlaying = false;
        _buttonRest = StartRoutine(RestButtons());
    }

    /// <summary>Disables the menu's buttons for a moment: a click that is meant for one more line would begin the talk again.</summary>
    IEnumerator<Wait> RestButtons()
    {
        EnableActionButtons(false);
        yield return Wait.RealSeconds(ButtonRest);
        RefreshButtonEnabledState(leftButton);
        RefreshButtonEnabledState(rightButton);
    }

    /// <summary>Completes the mission that ends with this talk, if it does.</summary>
    void CheckCompletesMission(Conversation talk)
    {
        if (!Player.HasActiveMission(talk.completesMissionUID) || FindMission(talk.completesMissionUID) is not { } mission) return;
        bool collects = mission.type == MissionType.Story || mission.autoCollect;
        CommunicatorManager.instance.CompleteAndPay(mission.uid, collects);
        if (collects) Leave();
    }

    /// <summary>Closes the screen, and gives the player the talk's mission. False when the talk gives none.</summary>
    bool CheckAddsMission(Conversation talk)
    {
        if (!IsNewMission(talk.missionUID)) return false;
        HandleOnExitClickWithMission(talk);
        return true;
    }

    void RunEndTriggers(Conversation talk, bool checksParty)
    {
        if (talk.triggersBattle && _npcEntity && _npcState is not null)
            CityController.instance?.DialogueBattleTriggered(_npcEntity, _npcState);
        else if (talk is { triggersTournament: true, tournament: { } tournament })
        {
            if (checksParty && !Player.isActivePartyFull) _tempExitConvo = TournamentDefinition.Refusal;
            else EventMessenger.Instance.Raise(new StartTournamentEvent(tournament));
        }
        else if (talk is { triggersLoadScene: true, sceneName: { Length: > 0 } scene }) ExitCity(scene, talk.pathNodeName);
    }

    IEnumerator<Wait> ProcessConversationItem(ConversationItem item, bool isFirst)
    {
        if (item is { type: ConversationItemType.Event, eventConfig: { } happening }) ProcessEvent(happening);
        IEnumerator<Wait>? steps = item.type switch
        {
            ConversationItemType.Dialogue => ProcessDialogue(item, isFirst),
            ConversationItemType.Reward => ProcessReward(item),
            ConversationItemType.Bribe => ProcessBribe(item),
            ConversationItemType.Unboxing => ProcessUnboxing(item),
            _ => null,
        };
        if (steps is null) yield break;
        // An event or a bribe earlier in the talk may have completed a mission, whose rewards are still on the screen.
        yield return WhileRewardsShow();
        // Not a routine of its own, so that stopping the item stops all of it.
        while (steps.MoveNext()) yield return steps.Current;
    }

    IEnumerator<Wait> ProcessReward(ConversationItem item)
    {
        PlayerReward[] all = item.rewards ?? [];
        string receipt = ReceiptOf(conversation!);
        PlayerReward[] due = [.. all.Skip(SaveUtility.GetInt(receipt) - _rewardsPassed)];
        _rewardsPassed += all.Length - due.Length;
        if (due.Length == 0) yield break;
        if (CityReward.instance is not { } screen)
        {
            Prize.Grant(due);
            SaveUtility.SetInt(receipt, _rewardsPassed += due.Length);
            yield break;
        }
        bool couldLeave = exitButton.Enabled;
        StepAside();
        foreach (PlayerReward reward in due)
        {
            SaveUtility.SetInt(receipt, ++_rewardsPassed);
            yield return StartRoutine(screen.ShowPlayerReward(reward));
        }
        yield return WhileRewardsShow();
        yield return StepBack();
        exitButton.Enabled = couldLeave;
    }

    /// <summary>
    /// Under this key the save counts the rewards that a talk has paid, until it has been heard to its end. A talk that was cut off comes
    /// again, but doesn't pay them twice.
    /// </summary>
    static string ReceiptOf(Conversation talk) => $"{talk.Name}_PAID";

    IEnumerator<Wait> ProcessUnboxing(ConversationItem item)
    {
        if (GameManager.instance.characterDatabase.GetCharacter(item.boxedFigure!.characterUID) is not { } kind) yield break;
        bool couldLeave = exitButton.Enabled;
        StepAside();
        NewFigureReveal.Show(new FigurePrize(kind, item.boxedFigure.characterLvl) { IsSomebodyElses = true });
        yield return WhileRewardsShow();
        yield return StepBack();
        exitButton.Enabled = couldLeave;
    }

    /// <summary>Takes both people and the bubbles away, for something that needs the whole screen.</summary>
    void StepAside()
    {
        exitButton.Enabled = false;
        RemoveBubbles();
        leftCharacter.SlideOut(Ease.InSine);
        rightCharacter.SlideOut(Ease.InSine);
    }

    Wait StepBack()
    {
        leftCharacter.SlideIn();
        return rightCharacter.SlideIn();
    }

    IEnumerator<Wait> ProcessBribe(ConversationItem item)
    {
        PopupDialog offer = _bribe = OfferBribe(item);
        if (!Player.HasCurrency(item.bribeCurrencyType, item.bribeAmount)) offer.DisableConfirmButton();
        yield return Wait.ForInactive(offer.Object);
        bool isPaid = offer.isConfirmed;
        PutBribeAway();
        if (!isPaid) yield break;
        Mission? mission = FindMission(item.bribeCompletesMissionUid);
        Player.SaveAsOne(() =>
        {
            Player.RemoveCurrency(item.bribeCurrencyType, item.bribeAmount);
            if (mission is not null) CommunicatorManager.instance.CompleteAndPay(mission.uid, mission.autoCollect);
        });
        if (mission is { autoCollect: true } && item.isEnd) Leave();
    }

    PopupDialog OfferBribe(ConversationItem item)
    {
        PopupDialog offer = ObjectPool.GetObjectFromResource<PopupDialog>("Prefabs/GUI/PopUP_Window_Coins", isActive: false)!;
        offer.Object.SetParent(Object.Parent);
        offer.Object.LocalPosition = new(0, 0, -200);
        // The camera of the dialog's own layer is switched off during talks.
        offer.Object.SetLayer(Layer.UI3, withDescendants: true);
        offer.headerText.Text = item.bribeHeader.Translate("MISSIONS");
        offer.descriptionText.Text = item.bribeMessageBody.Translate("MISSIONS");
        offer.UpdateWithAmount(item.bribeCurrencyType, item.bribeAmount);
        offer.Object.SetActive(true);
        return offer;
    }

    void PutBribeAway()
    {
        if (_bribe) ObjectPool.PoolObject(_bribe.Object);
        _bribe = null;
    }

    static void ProcessEvent(ConversationEventConfig happening)
    {
        switch (happening.type)
        {
            case ConversationEventType.EnterShop: EnterShop(happening.shopUID); break;
            case ConversationEventType.LoadScene: ExitCity(happening.sceneName, happening.pathNodeName); break;
            case ConversationEventType.ActivateMission: Player.AddMission(happening.missionUID); break;
            case ConversationEventType.UpdateMission:
                CommunicatorManager.instance.UpdateMissionWithTargetMessage(happening.targetMessage, 1);
                break;
            case ConversationEventType.SetTrigger: Player.SetTrigger(happening.triggerName); break;
            case ConversationEventType.Save: Player.Save(); break;
            case ConversationEventType.PlaySound:
                WXAudioManager.instance?.PlayClipFromResources(
                    happening.soundPath, happening.soundGroup, volume: happening.volume, loop: happening.loop);
                break;
        }
    }

    static Mission? FindMission(int uid) => uid < 0 ? null : GameManager.instance.communicatorDatabase.GetMission(uid);

    static bool IsNewMission(int uid) => uid >= 0 && !Player.HasActiveMission(uid) && !Player.HasMissionCompleted(uid);

    static void EnterShop(int uid) =>
        EventMessenger.Instance.Raise(new EnterShopEvent(GameManager.instance.shopDatabase.GetShopDef(uid)!, null));

    static void ExitCity(string scene, string? startNode = null) =>
        EventMessenger.Instance.Raise(new ExitCityEvent(scene, startNode ?? "", startFacingRight: false));
}
