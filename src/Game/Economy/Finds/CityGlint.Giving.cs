/*
 * Handles a tap on the glint from the first check to the reward. HandleOnClick either collects the
 * glint and hands over the reward at once, or, for the two types that ask a price, starts a
 * routine that opens a popup and settles only when the player confirms. Both ways go through
 * CollectGlint, which records the day that CheckShouldEnable later compares with the current one,
 * and then hides the glint. The shared state is that record, the open question and the fields of
 * the glint's type.
 */
namespace Figwick.Economy;

// What a tap on the glint does. Each type reads only its own fields.
public sealed partial class CityGlint
{
    [ReadBy(GlintType.Coin)] public int coinReward;
    [ReadBy(GlintType.Conversation)] public Conversation? conversation;
    [ReadBy(GlintType.Figure)] public List<CharacterRewardData> figureReward = [];
    [ReadBy(GlintType.ModChip), NameOf(Named.Chip)] public int modchipUID = -1;
    [ReadBy(GlintType.Accessory), NameOf(Named.Accessory)] public int accessoryUID = -1;
    [ReadBy(GlintType.Repaint)] public PlayerReward? repaintReward;
    [ReadBy(GlintType.CommunicatorEvent)] public string eventName = "";
    /// <summary>The mission that a tap completes, once the player has paid a scam or given up the figure that is asked for.</summary>
    [ReadBy(GlintType.MissionComplete, GlintType.MailBoxScam, GlintType.RequiresCharacter), NameOf(Named.Mission)]
    public int missionUID = -1;
    /// <summary>The coins that a scam asks for.</summary>
    [ReadBy(GlintType.MailBoxScam)] public int amount;
    /// <summary>The kind of figure that the player must own, and gives up.</summary>
    [ReadBy(GlintType.RequiresCharacter), NameOf(Named.Figure)] public int activatedByCharacterUID = -1;
    /// <summary>Makes the thing that the glint lies in jump at a tap.</summary>
    public Animator? animator;

    /// <summary>
    /// The latest question asked. While it runs, further taps are dropped, so a second popup can't
    /// open over the first.
    /// </summary>
    Routine? _question;

    /// <summary>
    /// Without a city controller the comparison with true fails on null, so taps are ignored;
    /// without a reward screen only the controller decides.
    /// </summary>
    bool AreTapsIgnored => CityController.instance?.MayPickUp(Object) != true || CityReward.instance is { showingRewards: true };

    public void HandleOnClick()
    {
        if (AreTapsIgnored || IsCollected || _question is { IsRunning: true }) return;
        if (type == GlintType.MailBoxScam) _question = StartRoutine(StartMailBoxScam());
        else if (type == GlintType.RequiresCharacter) _question = StartRoutine(StartRequiresCharacter());
        else if (type != GlintType.None)
        {
            Player.instance.SaveAsOne(() =>
            {
                CollectGlint();
                Give();
            });
        }
        // Reached by each accepted tap, even one that only opens a question or has type None.
        if (!animator) return;
        animator.Play("City_dumpster_tap", 0);
        WXAudioManager.PlaySound("Audio/SFX/sfx_rpx_boing");
    }

    public void CollectGlint()
    {
        // From here on IsCollected holds, so a second tap during the two frames before hiding
        // gives nothing.
        Player.instance.CollectGlint(guid, Communicator.instance!.currentDay);
        StartRoutine(HideLate());
    }

    /// <summary>Hides the glint two frames later, since others that react to the same tap must still find it there.</summary>
    IEnumerator<Wait> HideLate()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        SetShown(false);
    }

    void Give()
    {
        switch (type)
        {
            case GlintType.Coin:
                WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_coinsadd", delay: 0.1f);
                // A reward of 25 shows 25 flying coins, unless the particle system allows fewer;
                // the amount paid stays 25.
                FoundMoney.Give(CurrencyType.Coins, coinReward, pieces: coinReward, Object.Position);
                break;
            // The glint is already collected when the talk opens. If the talk's mission is still
            // uncompleted when the glint next starts listening, Listen clears that record.
            case GlintType.Conversation when conversation is not null:
                CityController.instance!.HandleShowDialogue(conversation, showExitButton: true);
                break;
            case GlintType.Figure:
                CityReward.instance!.ShowFigureReward(figureReward);
                break;
            case GlintType.ModChip:
                CityReward.instance!.ShowModChipReward(modchipUID);
                break;
            case GlintType.Accessory:
                CityReward.instance!.ShowAccessoryReward(accessoryUID);
                break;
            case GlintType.Repaint when PlayerRewardFactory.ResolveRepaint(repaintReward) is { } repaint:
                CityReward.instance!.ShowRepaintReward(repaint.characterUID, repaint.repaintUID);
                break;
            case GlintType.MissionComplete:
                CompleteMission();
                break;
            case GlintType.CommunicatorEvent when eventName != "":
                CommunicatorManager.instance.FireAnimationEvent(eventName);
                break;
        }
    }

    void CompleteMission()
    {
        if (missionUID >= 0) Player.instance.CompleteMission(missionUID, autoCollect: false);
    }

    /// <summary>
    /// Has no yield of its own, so the popup opens during the call, before StartRoutine receives
    /// the routine that waits.
    /// </summary>
    IEnumerator<Wait> StartMailBoxScam()
    {
        PopupDialog popup = OpenPopup("Prefabs/GUI/PopUP_Window_Coins", "WARNING", Texts.Get("SCAMPOPUP"));
        popup.UpdateWithAmount(CurrencyType.Coins, amount);
        // Owning exactly the amount is enough: at a price of 500, 500 coins can confirm and 499
        // can't.
        if (Player.instance.currency < amount) popup.DisableConfirmButton();
        return AwaitAnswer(popup, () => Player.instance.RemoveCurrency(amount));
    }

    IEnumerator<Wait> StartRequiresCharacter()
    {
        // The mission must exist in the database, since its description is the popup's question.
        Mission mission = GameManager.instance.communicatorDatabase.GetMission(missionUID)!;
        PopupDialog popup = OpenPopup("Prefabs/GUI/PopUP_MissionFigureWindow2D", "HOLDIT", Texts.Get(mission.descriptionKey, "MISSIONS"));
        popup.RefuseLastFigure();
        return AwaitAnswer(popup, () => Player.instance.RemoveLowestLevelCharacterWithUID(activatedByCharacterUID));
    }

    /// <summary>
    /// The header is passed as a text key, the question as text already looked up.
    /// </summary>
    static PopupDialog OpenPopup(string path, string headerKey, string question)
    {
        PopupDialog popup = PopupDialog.Show(question, Layer.UI, path);
        popup.headerText.Key = headerKey;
        return popup;
    }

    IEnumerator<Wait> AwaitAnswer(PopupDialog popup, Action takePrice)
    {
        yield return StartRoutine(CityController.instance!.cityCharacter.AwaitAnswer(popup));
        ObjectPool.PoolObject(popup.Object);
        // A refusal takes nothing and leaves the glint uncollected, so it can be tapped again.
        if (!popup.isConfirmed) yield break;
        Player.instance.SaveAsOne(() =>
        {
            takePrice();
            CollectGlint();
            CompleteMission();
        });
    }
}
