namespace Figwick.Battle;

/// <summary>A battle before it is fought. Whoever starts one fills it in; the pre-battle screen hands it to the battle.</summary>
public sealed class BattleDefinition(BattleType type)
{
    public const string DefaultTheme = "Audio/Music/music_battle1";

    public BattleType type = type;
    public CityName cityName = CityName.Any;
    public CityLocation districtLocation;

    public string enemyName = "";
    public string enemyPortraitSprite = "";
    public string enemyGUID = "";
    public string enemyDefeatedMsg = "";
    public CharacterName enemyCharacterName;
    /// <summary>The first one starts.</summary>
    public List<Character> enemyTeam = [];
    public PlayerAIType playerAIType;
    public int enemyAccessoryUID = -1;

    /// <summary>What the player's team must be like; none, and every team may fight.</summary>
    public List<BattleCondition>? newBattleConditions;
    public List<NPCBattleCondition>? battleConditions;
    /// <summary>Fights in place of the player's own team.</summary>
    public List<Character>? playerTeamOverride;
    public int accessoryUID = -1;
    /// <summary>Raises the attack of the player's side until it first strikes or heals.</summary>
    public int startingAttackBonus;

    public List<Character> playerCharactersTeamBoosted = [];
    public CharacterStatType playerStatTeamBoosted;
    public int playerStatTeamBoostAmount;
    public List<Character> enemyCharactersTeamBoosted = [];
    public CharacterStatType enemyStatTeamBoosted;
    public int enemyStatTeamBoostAmount;

    /// <summary>-1 lets the battle choose.</summary>
    public int arenaUID = -1;
    /// <summary>For an arena without music of its own.</summary>
    public string battleThemePath = DefaultTheme;
    public int xpReward = 50;
    public int coinReward = 50;

    public bool useDefaultPreBattleSound;
    public BattleCharacterSoundData? soundData;
    /// <summary>The figure whose voice counts down; -1 for any.</summary>
    public int countdownCharacterUID = -1;

    public SpriteCollection? pvpPortraitSpriteCollection;
    public List<Character>? enemyActiveParty;

    /// <summary>The battle that is being fought, or prepared on the screen before it. None elsewhere.</summary>
    public static BattleDefinition? OfThisScene
    {
        get
        {
            if (PreBattleController.Instance) return PreBattleController.battleDefinition;
            return BattleController.instance ? BattleController.battleDefinition : null;
        }
    }

    /// <summary>
    /// The player turns away from their battle: no talk follows it, no tournament goes on, no rule is left for the next one, and no
    /// opponent is kept. A fight has to end before this, since its last blow may have won a final.
    /// </summary>
    public static void CallOff()
    {
        PreBattleController.battleDefinition = null;
        Communicator.afterBattleConvoName = "";
        if (TournamentTracker.isTournamentActive) TournamentTracker.FinishTournament();
        ChallengeModeManager.EndChallenge();
        PV2NetManager.LeaveRoom();
        PV2NetMatch.ResetMatch();
    }

    /// <summary>The scene that the player comes back to from a battle, or from the pause of a scene without one.</summary>
    public static string WayBackFrom(BattleDefinition? battle)
    {
        if (TournamentTracker.isTournamentActive) return "Tournament";
        if (battle is { IsOfChallengeHub: true }) return "Challenge";
        return battle is { IsMVKBattle: true } ? MorvaskController.SceneName : CityController.previousCityScene;
    }

    /// <summary>The battle counts for the points and the streak of the challenges' hub.</summary>
    public bool IsOfChallengeHub => type == BattleType.Challenge && !ChallengeModeManager.isNonKVChallenge;
    public bool IsMVKBattle => type is BattleType.Pvp or BattleType.PvpCpu or BattleType.PvpFriend;

    /// <summary>Takes over the bonus that the player's figures earn together.</summary>
    public void SetPlayerBonus(TeamStatBonusDatabase.BonusResult bonus)
    {
        playerCharactersTeamBoosted = bonus.characters;
        playerStatTeamBoosted = bonus.statType;
        playerStatTeamBoostAmount = bonus.bonusAmount;
    }
}
