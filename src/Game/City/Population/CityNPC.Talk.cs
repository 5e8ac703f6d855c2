namespace Figwick.City;

// What they would have to say, the icon that follows from it, and their answer to a tap.
public sealed partial class CityNPC
{
    Conversation? _conversation;

    /// <summary>From nearer than this the hero needn't walk up to them.</summary>
    public float minTalkingDist = 0.5f;
    /// <summary>Found at the first tap, if not set.</summary>
    public PathNode? closestNode;

    [NotContent]
    public Conversation? conversation
    {
        get => (CheckForActiveMissionConvo() ?? _conversation) is { } talk
            ? Resources.Load<Conversation>(StoryBook.MainFolder + talk.Name) : null;
        set => _conversation = value;
    }

    static bool AreRewardsShown => CityReward.instance is { showingRewards: true };

    public void OnNPCClicked(InterfaceItem _)
    {
        if (!_city || !_city.cityCharacter.AllowInput || AreRewardsShown) return;
        if (character == CharacterName.ZulaniBeast && SaveUtility.GetInt("starfish7ZulaniEnable") < 1) return;
        CityCharacter hero = _city.cityCharacter;
        visual?.PlayTap();
        closestNode ??= _city.GetNearestPathNodeToPosition(Object.Position);
        if (!closestNode || Vector3.Distance(hero.Object.Position, Object.Position) <= minTalkingDist)
        {
            InteractWithNPC();
            return;
        }
        _city.pinchZoomer.ZoomIn();
        hero.MoveToInteractiveNode(closestNode, InteractWithNPC);
    }

    void InteractWithNPC()
    {
        CityCharacter hero = _city!.cityCharacter;
        hero.StopMove();
        if (CityView.IsTitleShown || DayNightCard.isShown || AreRewardsShown) return;
        visual?.Face(hero.Object, npcDef);
        hero.FaceTarget(Object);
    }

    Conversation? CheckForActiveMissionConvo()
    {
        foreach (NPCSpawnPointSetup setup in npcDef?.spawnSetups ?? [])
            if (IsRunning(setup.npcData.activeOnActiveMissionUID) && setup.npcData.initialConversation is { } talk) return talk;
        string? name = character switch
        {
            CharacterName.Vessin when IsRunning(61) => "CONVO_VESSIN_KOLVIRA",
            CharacterName.Tarnex when IsRunning(63) => "CONVO_TARNEX_KOLVIRA",
            CharacterName.Pelmot when IsRunning(65) => "CONVO_PELMOT_KOLVIRA",
            _ => null,
        };
        return name is null ? null : Resources.Load<Conversation>(StoryBook.OtherFolder + name);

        static bool IsRunning(int missionUID) => Player.instance.GetMissionData(missionUID) is { active: true, completed: false };
    }

    void ShowIcons()
    {
        if (!visual) return;
        Conversation? talk = conversation;
        bool wantsBattle = !defeatedNPC && activeNPCData is { figures.Count: > 0 } && talk is not { triggersImmediately: true };
        string peacefulIcon = character == CharacterName.Gumlo ? "gui_citynotifiers_shop" : "gui_citynotifiers_pedestrian";
        visual.landmark?.spriteName = wantsBattle ? "gui_citynotifiers_npc" : peacefulIcon;
        visual.ShowMissionOffer(OfferedMission(talk));
    }

    /// <summary>-1 for none.</summary>
    int OfferedMission(Conversation? talk)
    {
        if (talk is null || activeNPCData is not { } data) return -1;
        if (CoreGameTutorial.instance?.CheckShouldShowMissionIndicators() == false) return -1;
        Conversation?[] talks = [data.initialConversation, talk, .. data.preBattleConversations];
        return Array.Find(talks, static one => one?.missionUID >= 0)?.missionUID ?? -1;
    }
}
