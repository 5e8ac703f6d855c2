/*
 * Fills the two menu buttons from a person's configs and turns a click into its action.
 * RefreshButtonsForNPC sets them up through InitDialogueButton, which also decides on the star,
 * the skull and whether a button is enabled; HandleOnDialogueButtonClick then picks the handler by
 * the config's type. Chats, refusals and hunt answers play on this screen, while shops,
 * tournaments, sales and other scenes first close it through HandleOnExitClick. Travel keeps it
 * open and turns the buttons into a choice of cities.
 */
namespace Figwick.Story;

// The two buttons of somebody's action menu.
public sealed partial class DialogueTree
{
    public TempDialogueButton leftButton, rightButton;
    /// <summary>Says that a chat would give a new side mission.</summary>
    public SceneObject missionStar;

    static int Fare => GameManager.instance.gameSettings.velocaroTravelCost;
    static bool HasFare => Player.HasCurrency(CurrencyType.Coins, Fare);

    /// <summary>
    /// The star is for side missions only, and not for one that the player has or has completed. A
    /// uid below zero stands for no mission, and IsNewMission turns it down.
    /// </summary>
    bool DoesChatGiveSideMission =>
        _npcState?.mainConversation is { } chat && IsNewMission(chat.missionUID) && FindMission(chat.missionUID)?.type == MissionType.Side;

    public void HandleOnDialogueButtonClick(InterfaceItem uiItem)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_gui_button_press");
        // Whatever isn't the left button's item counts as the right one, so only these two buttons
        // may send their clicks here.
        TempDialogueButton button = uiItem == leftButton.uiItem ? leftButton : rightButton;
        // A button that was never set up has no config and matches no case.
        switch (button.config?.type)
        {
            case ConvoButtonType.Chat: HandleOnChatClick(); break;
            case ConvoButtonType.Battle: HandleOnBattleClick(); break;
            case ConvoButtonType.Shop: HandleOnShopClick(button); break;
            case ConvoButtonType.Travel: HandleOnTravelClick(button); break;
            case ConvoButtonType.Tournament: HandleOnTournamentClick(button); break;
            case ConvoButtonType.Repaint: LeaveFor(RepaintController.SceneName); break;
            case ConvoButtonType.MVK: LeaveFor(MorvaskController.SceneName); break;
            case ConvoButtonType.FlashSale: HandleOnFlashSaleClick(); break;
            case ConvoButtonType.Custom: button.config.buttonCallback?.Invoke(); break;
        }
    }

    /// <summary>
    /// Takes the price on a Buy button. A click on the button doesn't do that: the code that hands over the goods calls this.
    /// </summary>
    public void HandleOnBuyClick(TempDialogueButton button)
    {
        // Without an offer, or with too little of its currency, nothing is taken and the button
        // stays as it was.
        if (button.config is not { } offer || !Player.HasCurrency(offer.currencyType, offer.cost)) return;
        Player.RemoveCurrency(offer.currencyType, offer.cost);
        button.Disable();
    }

    void RefreshButtonsForNPC(NPCDefinition? npcDef)
    {
        if (npcDef?.convoButtonConfigs is not { } configs) return;
        if (configs.Length > 0) InitDialogueButton(leftButton, configs[0]);
        // A single config fills the left button only. From two on, an open scavenger hunt takes
        // the place of the second.
        if (configs.Length < 2) return;
        InitDialogueButton(rightButton, HuntButtonFor(npcDef) ?? configs[1]);
    }

    void InitDialogueButton(TempDialogueButton button, ConvoButtonConfig config)
    {
        button.Object.SetActive(true);
        // CityName.Any marks a travel button that has no destination yet; HandleOnTravelClick
        // answers it by offering the cities.
        button.Init(config, CityName.Any);
        if (config.type == ConvoButtonType.Chat) missionStar.SetActive(DoesChatGiveSideMission);
        if (config.type == ConvoButtonType.Battle) WarnOfStrongTeam(button);
        RefreshButtonEnabledState(button);
    }

    void RefreshButtonEnabledState(TempDialogueButton button)
    {
        if (button.config is not { } config) return;
        // Chat isn't tested for a running talk here, as HandleOnChatClick ignores a click during
        // one. A closing screen disables all types.
        button.isEnabled = !_conversationExiting && config.type switch
        {
            ConvoButtonType.Chat => true,
            ConvoButtonType.Battle => !isConverstationPlaying && IsBattleOpen,
            _ => !isConverstationPlaying,
        };
    }

    void EnableActionButtons(bool enabled) => leftButton.isEnabled = rightButton.isEnabled = enabled;

    void HandleOnChatClick()
    {
        if (!isConverstationPlaying) Play(_npcState?.mainConversation);
    }

    void HandleOnShopClick(TempDialogueButton button)
    {
        // This only starts the outro. The object lives until that is over, so the button's config
        // can still be read below.
        HandleOnExitClick();
        EnterShop(button.config!.shopUID);
    }

    void HandleOnFlashSaleClick()
    {
        HandleOnExitClick();
        FlashSaleController.instance?.Offer();
    }

    void HandleOnTournamentClick(TempDialogueButton button)
    {
        if (button.config!.tournament is not { } tournament) return;
        // Checked before the screen begins to close, because the refusal is played on it.
        if (!Player.isActivePartyFull)
        {
            Play(TournamentDefinition.Refusal);
            return;
        }
        HandleOnExitClick();
        EventMessenger.Instance.Raise(new StartTournamentEvent(tournament));
    }

    void LeaveFor(string scene)
    {
        HandleOnExitClick();
        ExitCity(scene);
    }

    void HandleOnTravelClick(TempDialogueButton button)
    {
        if (button.cityName == CityName.Any) OfferOtherCities(button.config!);
        else if (button.cityName.IsVisited()) TravelTo(button.cityName);
        else Play(Resources.Load<Conversation>(StoryBook.MainFolder + "CONVO_VELOCARO_DENIAL"));
    }

    void OfferOtherCities(ConvoButtonConfig travel)
    {
        CityName[] cities = [CityName.Maravel, CityName.Duskeron, CityName.Solandria];
        // In Duskeron, Maravel goes to the left and Solandria to the right. In a city that isn't
        // among the three, all of them remain, the pattern doesn't match and the buttons keep
        // their configs.
        if (Array.FindAll(cities, city => city != CityController.instance?.cityName) is [var left, var right])
        {
            leftButton.Init(travel, left);
            rightButton.Init(travel, right);
        }
        // Without the fare both cities are still shown, but can't be chosen.
        EnableActionButtons(HasFare);
        animator.Play("Show_Buttons", 0);
        animator.Apply();
        currencyGUI.Show();
    }

    static void TravelTo(CityName destination)
    {
        // The menu stays until the scene ends: a second click must not pay again.
        if (!HasFare || CityController.instance is not { exitingCityScene: false } city) return;
        Player.SaveAsOne(() =>
        {
            ExitCity(destination.SceneName(), "PathNode_Velocaro");
            // The fare is taken only once the event has really set the departure going. If nothing
            // acts on it, exitingCityScene stays false and the player keeps the coins.
            if (city.exitingCityScene) Player.RemoveCurrency(CurrencyType.Coins, Fare);
        });
    }

    /// <summary>
    /// The button for asking this person about a scavenger hunt in this city. None without such a hunt, or when the person has been asked
    /// already.
    /// </summary>
    ConvoButtonConfig? HuntButtonFor(NPCDefinition person)
    {
        // A hunt in another city may stand earlier in the list.
        MissionData? record = Player.GetMissionDatasByType(MissionSideType.NPCScavengerHunt).Find(record =>
            !record.completed && !record.collectedGUIDs.Contains(person.guid) && IsOnHere(FindMission(record.uid)!));
        if (record is null) return null;
        // The search above has already read this mission in IsOnHere, so it isn't null.
        Mission hunt = FindMission(record.uid)!;
        // The callback holds on to this record, hunt and person, so a click needs no new search.
        return new(ConvoButtonType.Custom)
        {
            customBackingSprite = hunt.scavengerHuntButtonSpriteName ?? "",
            customLabel = hunt.scavengerHuntButtonLabel ?? new(),
            customLabelOutlineColor = hunt.scavengerHuntButtonLabelOutlineColor,
            buttonCallback = () => HandleOnNPCScavengerClick(record, hunt, person),
        };

        static bool IsOnHere(Mission hunt) =>
            hunt.missionLocationCity == CityName.Any || hunt.missionLocationCity == CityController.instance?.cityName;
    }

    void HandleOnNPCScavengerClick(MissionData missionData, Mission mission, NPCDefinition person)
    {
        // A hunt without any answer to play still goes on, as the person is counted below either
        // way.
        if (!isConverstationPlaying && DrawAnswer(mission) is { } answer) Play(answer);
        // Must come before the refresh: HuntButtonFor passes over people in this list, so the
        // right button returns to the second config or moves on to another open hunt.
        missionData.collectedGUIDs.Add(person.guid);
        CommunicatorManager.instance.UpdateMission(missionData, 1);
        RefreshButtonsForNPC(person);
    }

    /// <summary>No two people give the same answer, as long as there are others.</summary>
    static Conversation? DrawAnswer(Mission hunt)
    {
        // OfType drops nulls, so a path that loads nothing is passed over.
        List<Conversation> answers = [.. (hunt.scavengerHuntConvoPaths ?? []).Select(Resources.Load<Conversation>).OfType<Conversation>()];
        List<Conversation> unheard = answers.FindAll(answer => !Player.IsConversationPlayed(answer));
        // With three answers, two of them heard, the third is certain to come. Once all three are
        // heard, each may come again.
        Conversation? drawn = (unheard.Count > 0 ? unheard : answers).GetRandomItem();
        // Marked when drawn rather than when finished, so that the next person has another answer
        // even if the player leaves this one early.
        if (drawn is not null) Player.TrackConversationPlayed(drawn);
        return drawn;
    }
}
