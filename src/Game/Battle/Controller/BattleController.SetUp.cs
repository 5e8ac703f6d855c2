namespace Figwick.Battle;

// From the definition to two teams that face each other.
public sealed partial class BattleController
{
    /// <summary>Beginners fight in the arena that is easiest to read.</summary>
    const int FirstArenaUID = 4;
    const int MissionThatOpensArenas = 4;

    IEnumerator<Wait> SetUp()
    {
        BattleDefinition definition = battleDefinition ??= MakeTestBattle();
        battleResult = null;
        yield return Wait.Until(() => LoadingScreenCover.allowInit);

        PlaceArena(definition);
        pauseScreen.HomeClicked += HandleOnHomeClicked;
        // Both machines of a network battle need the same order: chips that answer the same moment act in the order of their making.
        foreach (BattleSide side in SidesInTurn)
        {
            if (side.isPlayer) GatherPlayerParty(definition);
            else GatherEnemyParty(definition);
            foreach (Character character in side.party) character.DeathCharacter += HandleOnDeathCharacter;
        }
        PrepareModels();
        PlaceFirst(playerSide);
        PlaceFirst(enemySide);
        SetUpInterface(definition);
        diminishingReturnsUtil = new(this);
        if (definition.IsMVKBattle) RememberVersusBattle(definition.type);
        if (isNetworkBattle) yield return StartRoutine(MeetOpponent(definition));
        isMeetingOpponent = false;
        AddOpponent(definition.playerAIType);
        StartRoutine(PlayIntro(definition));
    }

    /// <summary>For a game that is started in this scene.</summary>
    BattleDefinition MakeTestBattle()
    {
        ChallengeModeDefinition? rule = GameManager.instance.challengeModeDatabase.GetItem(testChallengeMode);
        if (rule is not null) ChallengeModeManager.PrepareForcedChallenge(rule);
        return new(rule is null ? BattleType.Normal : BattleType.Challenge)
        {
            playerAIType = playerAIType,
            accessoryUID = accessoryUID,
            enemyAccessoryUID = enemyAccessoryUID,
            enemyTeam = enemyCharacters.ConvertAll(data => new Character(data)),
        };
    }

    void PlaceArena(BattleDefinition definition)
    {
        BattleArenaDatabase arenas = GameManager.instance.battleArenaDatabase;
        int wanted = testBattleArena >= 0 ? testBattleArena : definition.arenaUID;
        arenaData = arenas.GetArenaByUID(wanted)
            ?? (Player.instance.HasMissionCompleted(MissionThatOpensArenas)
                ? arenas.GetRandomArena() : arenas.GetArenaByUID(FirstArenaUID));
        if (arenaData is not null) Resources.Load<SceneObject>(arenaData.prefabPath)?.Copy();
    }

    void GatherPlayerParty(BattleDefinition definition)
    {
        if (definition.playerTeamOverride is { } chosen) playerParty.AddRange(chosen);
        else if (Player.instance.activeTeam.Count > 0) playerParty.AddRange(Player.instance.activeTeam);
        else playerParty.AddRange(playerCharacters.Select(data => new Character(data)));
        foreach (Character character in playerParty)
        {
            // A tournament is fought with the health that its last round has left.
            if (definition.type == BattleType.Tournament) character.hitPoints += character.hitPointsTeamBoost;
            else character.hitPoints = character.maxHitPoints;
            character.tempAttackBonus = 0;
            character.attackModifier = 1;
            character.finalDamageMultiplier = 1;
            character.modChipSlot.PrepareChipForBattle(this, playerActionMeter);
            character.Updated += HandlePlayerCharacterUpdated;
        }
        if (definition.startingAttackBonus > 0)
            StatusEffectManager.instance.AddActionMeterStatusEffect(playerActionMeter, new TeamStatBuff(
                playerActionMeter, CharacterStatType.Attack, definition.startingAttackBonus, statModifier: 0,
                removeOnlyOnDurationElapsed: false, duration: -1, casterAccessory: null));
    }

    void GatherEnemyParty(BattleDefinition definition)
    {
        enemyParty.AddRange(definition.enemyTeam);
        foreach (Character character in enemyParty)
        {
            character.hitPoints = GameManager.instance.gameSettings.easyBattles ? 1 : character.maxHitPoints;
            character.modChipSlot.PrepareChipForBattle(this, enemyActionMeter);
        }
    }

    void HandlePlayerCharacterUpdated() => playerActionMeter.ForceUpdateButtons();

    /// <summary>Makes the models now, since making them later would hold up the fight.</summary>
    void PrepareModels()
    {
        List<string> paths = [.. playerSide.modelPaths, .. enemySide.modelPaths];
        paths.AddRange(playerSide.formPaths.Concat(enemySide.formPaths).Except(paths));
        foreach ((string path, int count) in paths.CountBy(path => path)) ObjectPool.instance?.AddType(path, count);
        foreach (Character character in playerParty.Concat(enemyParty)) Sprite.Find(character.portraitSprite)?.Prepare();
    }

    void PlaceFirst(BattleSide side)
    {
        StandInFront(side, side.TakeModel(side.party[0]));
        side.camera.UpdateCameraOffsetPosition(0, force: true);
    }

    void SetUpInterface(BattleDefinition definition)
    {
        playerActionMeter.Object.SetActive(false);
        enemyActionMeter.Object.SetActive(false);
        playerPortraits.Object.SetActive(false);
        enemyPortraits.Object.SetActive(false);
        foreach (AbilityButton button in enemyActionMeter.abilityButtons) button.showDamageNumber = false;
        SetUpAccessory(playerSide, definition.accessoryUID);
        SetUpAccessory(enemySide, definition.enemyAccessoryUID);

        bool isAgainstPerson = definition.type is BattleType.Pvp or BattleType.PvpFriend;
        playerEmoteUI.SetActive(isAgainstPerson);
        enemyEmoteUI.SetActive(isAgainstPerson);
        pvpEnemyPlayerName.Object.SetActive(definition.IsMVKBattle);
        pvpEnemyPlayerName.Color = Color.White;
        pvpEnemyPlayerName.Text = definition.type == BattleType.PvpCpu ? definition.enemyName : "";
        // Making the display takes most of a frame, for which the first hit would otherwise have to wait.
        _ = BattleDisplayManager.instance;
    }

    void AddOpponent(PlayerAIType type)
    {
        SceneObject meter = enemyActionMeter.Object;
        _ = type switch
        {
            PlayerAIType.Grevane => meter.AddComponent<PlayerAI_Grevane>(),
            PlayerAIType.Network => meter.AddComponent<PlayerAI_Network>(),
            _ => meter.AddComponent<PlayerAI>(),
        };
    }
}
