namespace Figwick.City;

/// <summary>Stands in the street and waits for a fight. A tap begins it.</summary>
public sealed class StreetOpponent : Component
{
    public CharacterName character = CharacterName.None;
    /// <summary>All of its figures come along, in this order.</summary>
    public BattleConfiguration battle { get; init; } = new();
    /// <summary>-1 lets the battle choose.</summary>
    public int arenaUID = -1;
    public PlayerAIType playerAIType;
    public Label nameText;
    public Label levelText;

    NPCDefinition? person => GameManager.instance.npcDatabase.GetNPCDefByType(character);
    string characterName => person?.displayName ?? "";

    public void Fight()
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_city_challenge");
        Object.GetComponentBelow<Animator>()?.Play("cheer");
        ChallengeModeManager.isNonKVChallenge = false;
        Communicator.afterBattleConvoName = "";
        PreBattleController.battleDefinition = MakeBattle();
        LoadingScreenCover.LoadScene("PreBattle");
    }

    protected override void OnStart()
    {
        ShowName();
        levelText.Text = $"{battle.figures.Max(figure => figure.level)}";
        Texts.LanguageChanged += ShowName;
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= ShowName;

    void ShowName() => nameText.Text = characterName;

    BattleDefinition MakeBattle() => new(BattleType.Normal)
    {
        enemyName = characterName,
        enemyCharacterName = character,
        enemyDefeatedMsg = person?.name ?? "",
        enemyGUID = person?.guid ?? "",
        enemyTeam = [.. battle.figures.Select((figure, index) => new Character(index, figure))],
        playerAIType = playerAIType,
        enemyAccessoryUID = battle.equippedAccessoryUID,
        arenaUID = arenaUID,
        xpReward = battle.xpReward,
        coinReward = battle.coinReward,
    };
}
