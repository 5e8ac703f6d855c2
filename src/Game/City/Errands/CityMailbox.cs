namespace Figwick.City;

/// <summary>Where parcels of missions are fetched and sent. Content binds its tap to <see cref="Interact"/>.</summary>
public sealed class CityMailbox : Component
{
    const string PopupPath = "Prefabs/GUI/PopUP_Window_Coins";

    Routine? _business;

    public Animator animator;
    public InterfaceItem uiItem;
    /// <summary>Shown while there is something to fetch or to send.</summary>
    public SceneObject glint;
    public Conversation? emptyConvo, gotMailConvo;

    static bool HasBusiness => Player.instance.HasActiveMissionOfSideType(MissionSideType.Mailbox);

    public void Refresh() => glint.SetActive(HasBusiness);

    public void Interact()
    {
        if (_business is { IsRunning: true }) return;
        if (HasBusiness) _business = StartRoutine(ProcessActiveMissions());
        else EventMessenger.Instance.Raise(new StartConversationEvent(emptyConvo));
    }

    protected override void OnCreated() => uiItem.Clicked += _ => animator.Play(CityBuilding.TapState, 0);

    protected override void OnEnabled()
    {
        Player.instance.MissionAdded += HandleOnMissionAdded;
        Refresh();
    }

    protected override void OnDisabled() => Player.instance.MissionAdded -= HandleOnMissionAdded;

    void HandleOnMissionAdded(int missionUID, bool isFromTalk) => Refresh();

    IEnumerator<Wait> ProcessActiveMissions()
    {
        List<MissionData> records = Player.instance.GetMissionDatasByType(MissionSideType.Mailbox);
        while (records.Pop() is { } record)
        {
            if (record.completed || GameManager.instance.communicatorDatabase.GetMission(record.uid) is not { } mission) continue;
            // What the mission before this one has paid, or said, may still be on the screen.
            yield return Wait.Until(static () => !MissionRewards.areShown && !CityController.instance!.isTalking);
            bool isToSend = mission.mailboxConfig is { deliveryType: MissionTypeConfigMailbox.DeliveryType.Send };
            yield return StartRoutine(isToSend ? Send(mission, mission.mailboxConfig!) : Receive(mission));
        }
        Refresh();
    }

    IEnumerator<Wait> Receive(Mission mission)
    {
        yield return StartRoutine(CityController.instance!.PlayConvo(gotMailConvo));
        CommunicatorManager.instance.CompleteMission(mission.uid, allowSave: false);
        yield return StartRoutine(CommunicatorManager.CollectReward(mission.uid));
    }

    IEnumerator<Wait> Send(Mission mission, MissionTypeConfigMailbox parcel)
    {
        PopupDialog popup = Ask(parcel);
        yield return StartRoutine(CityController.instance!.cityCharacter.AwaitAnswer(popup));
        if (popup.isConfirmed)
        {
            Player.instance.SaveAsOne(() =>
            {
                foreach (PlayerReward delivery in parcel.deliveries) Take(delivery);
                CommunicatorManager.instance.CompleteAndPay(mission.uid, mission.autoCollect);
            });
        }
        ObjectPool.PoolObject(popup.Object, instant: true);
    }

    static PopupDialog Ask(MissionTypeConfigMailbox parcel)
    {
        PopupDialog popup = PopupDialog.Show(parcel.sendBody.Translate(), Layer.UI, PopupPath);
        popup.headerText.Text = parcel.sendHeader.Translate();
        if (parcel.deliveries is [{ type: PlayerRewardType.Item } item, ..]) popup.amountText!.Text = Describe(item);
        else if (parcel.deliveries is [var money, ..]) popup.UpdateWithAmount(money.currencyType, money.amount);
        if (!CanPay(parcel.deliveries)) popup.DisableConfirmButton();
        return popup;
    }

    static string Describe(PlayerReward item)
    {
        ItemDefinition? definition = GameManager.instance.itemDatabase.GetItem(item.itemUID);
        string icon = definition is { iconSprite: not "" } ? $"<sprite name=\"{definition.iconSprite}\"> " : "";
        return $"{icon}{item.amount} × {Texts.Get(definition?.itemNameKey ?? "", Sheets.Abilities)}";
    }

    /// <summary>Deliveries of one kind are added up before they are compared with what the player has.</summary>
    static bool CanPay(PlayerReward[] deliveries) =>
        deliveries.Where(static one => one.type == PlayerRewardType.Currency).GroupBy(static one => one.currencyType)
            .All(static money => Player.instance.HasCurrency(money.Key, money.Sum(static one => one.amount)))
        && deliveries.Where(static one => one.type == PlayerRewardType.Item).GroupBy(static one => one.itemUID)
            .All(static items => Player.instance.GetItemCount(items.Key) >= items.Sum(static one => one.amount));

    static void Take(PlayerReward delivery)
    {
        if (delivery.type == PlayerRewardType.Currency) Player.instance.RemoveCurrency(delivery.currencyType, delivery.amount);
        else if (delivery.type == PlayerRewardType.Item) Player.instance.RemoveItem(delivery.itemUID, delivery.amount);
    }
}
