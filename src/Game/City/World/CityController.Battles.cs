/*
 * Turns a talk or a mission into a battle and takes the player from the city to it.
 * HandleBeginBattle builds the definition and leaves it in a static field of PreBattleController,
 * where it outlasts this scene. The BeginPreBattle routine then waits, darkens the screen and
 * loads the next scene. In between, startingBattle makes isLeaving true, so the other exits
 * refuse.
 */
namespace Figwick.City;

public sealed partial class CityController
{
    const float BattleDelay = 0.16f;
    const float BattleFade = 0.3f;

    public bool startingBattle { get; private set; }

    public void DialogueBattleTriggered(CityEntityNPC? npcEntity, CityEntityStateNPC? npcState) =>
        HandleBeginBattle(npcEntity, npcState, battleMission: null, dailyBattleMission: null);

    public void HandleBeginBattle(
        CityEntityNPC? npcEntity, CityEntityStateNPC? npcState, Mission? battleMission, Mission? dailyBattleMission)
    {
        if (isLeaving) return;
        // If both missions bring a team, battleMission wins, as it comes first. The person's own
        // team is drawn only if no mission supplies figures.
        Mission? missionWithTeam = Array.Find([battleMission, dailyBattleMission], mission => mission is { useFigureOverrides: true });
        IEnumerable<TournamentRoundFigureData> figures = missionWithTeam?.figureOverrides ?? npcState?.battleConfig.DrawTeam() ?? [];
        var battle = new BattleDefinition(BattleType.Normal)
        {
            cityName = cityName,
            battleThemePath = battleThemePath,
            enemyTeam = [.. figures.Select((figure, index) => new Character(index, figure))],
        };
        // Checked before anything is recorded, so the city simply goes on when there is nobody to
        // fight.
        if (battle.enemyTeam.Count == 0)
        {
            Log.Warning($"There is no battle: {npcEntity?.npcGuid} has no figures");
            DialogueTree.instance?.HandleOnExitClick();
            return;
        }
        if (npcEntity && npcState is not null) DescribeOpponent(battle, npcEntity, npcState);
        // The mission's conditions go before the person's, and the two land in different fields.
        // The person's count only if they are in use and also extend into the battle.
        if (battleMission?.battleConditions is { Length: > 0 } conditions) battle.newBattleConditions = [.. conditions];
        else if (npcState?.battleRequirements is { useRequirements: true, extendIntoBattle: true } requirements)
            battle.battleConditions = [.. requirements.conditions];

        // Set before the routine starts, because its waits last at least 0.16 + 0.3 seconds, in
        // which a second call must be turned away.
        startingBattle = true;
        ChallengeModeManager.ClearChallenge();
        PreBattleController.battleDefinition = battle;
        RecordWhereabouts();
        StartRoutine(BeginPreBattle(npcState?.defeatedConversation?.Name ?? ""));
    }

    void DescribeOpponent(BattleDefinition battle, CityEntityNPC opponent, CityEntityStateNPC state)
    {
        battle.enemyName = opponent.characterName;
        battle.enemyGUID = opponent.npcGuid;
        battle.districtLocation =
            allCityLocationBounds.Find(district => district.Contains(opponent.Object.Position))?.cityLocaton ?? CityLocation.None;
        battle.xpReward = state.battleConfig.xpReward;
        battle.coinReward = state.battleConfig.coinReward;
        battle.enemyAccessoryUID = state.battleConfig.equippedAccessoryUID;
        // Without a definition the battle still has its name, place, rewards and accessory from
        // above.
        if (opponent.npcDefinition is not { } person) return;
        battle.enemyDefeatedMsg = person.name;
        battle.enemyCharacterName = person.characterType;
        battle.useDefaultPreBattleSound = person.useDefaultPreBattleSounds;
        battle.soundData = person.preBattleSoundData;
        battle.countdownCharacterUID = person.countdownCharacterUID;
    }

    IEnumerator<Wait> BeginPreBattle(string afterBattleConvoName)
    {
        Log.Info("BeginPreBattle");
        // A pause leads to the title, too, and the battle would begin behind that.
        PauseManager.instance?.isEnabled = false;
        yield return Wait.Seconds(BattleDelay);
        if (Communicator.instance is { } device && device.MissionScrollerActive())
        {
            // The talk has given a mission too. The player first reads the list of missions, which this camera shows.
            GUICamera.instance?.Object.SetActive(true);
            yield return Wait.Until(() => !device.MissionScrollerActive());
        }
        GameUI.instance?.FadeInBlackness();
        yield return Wait.Seconds(BattleFade);
        // Removed only after the fade, so that the talk doesn't vanish in plain sight.
        DialogueTree.instance?.Object.Destroy();
        yield return Wait.EndOfFrame;
        Communicator.afterBattleConvoName = afterBattleConvoName;
        Communicator.instance?.ResolveActiveNewsFlash();
        // ExitCityScene checks exitingCityScene, not isLeaving, so it still runs although
        // startingBattle is set.
        LeaveFor("PreBattle", showCover: false);
    }
}
