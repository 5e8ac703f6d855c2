namespace Figwick.Core;

/// <summary>The numbers that make the game what it is, in one place. The values here hold only where content gives none.</summary>
public sealed class GameSettings : Resource
{
    /// <summary>A made-up player to start with, in place of the saved one. Nothing is saved then.</summary>
    public PlayerTestData? playerTestData { get; init; }
    public bool useTestDataInBuild { get; init; }
    public string citySceneName { get; init; } = "City_MaravelNew";
    /// <summary>In seconds.</summary>
    public float buttonLongPressTime { get; init; } = 0.5f;
    /// <summary>Real seconds from the end of one news flash to the next.</summary>
    public float minNewsFlashQueueDelay { get; init; } = 20;

    public int velocaroTravelCost { get; init; } = 50;
    /// <summary>In rainbow coins.</summary>
    public int surpriseRepaintCost { get; init; } = 20;
    public int maxPawnAmount { get; init; } = 1500;

    /// <summary>Every opponent starts with one hit point.</summary>
    public bool easyBattles { get; init; }
    /// <summary>How much of the bar a tap on GO fills, from 0 to 1.</summary>
    public float goTapBonus { get; init; } = 0.25f;
    /// <summary>For a victory that names no reward of its own.</summary>
    public int currencyPerBattle { get; init; } = 500;
    /// <summary>Healing stops at a figure's maximum.</summary>
    public bool healthCapEnabled { get; init; }
    public TofuSettings tofuSettings { get; init; }
    public BonusDropSettings bonusDropSettings { get; init; }
    /// <summary>Added to a meter's stun factor each time the same ability stuns again in a row.</summary>
    public float stunDurationReduction { get; init; } = -0.1f;
    public float minStunDurationFactor { get; init; } = 0.5f;
    public bool showBattleMessages { get; init; } = true;
    public bool showEnemyAccessoryUI { get; init; }
    public List<DiminishingReturnsSetting> diminishingReturnsSettings { get; init; } = [];
    // The part of a hit's damage that each bonus adds to it.
    public float classBonusDamage { get; init; } = 0.25f;
    public float luckyBonusDamage { get; init; } = 1.5f;

    /// <summary>All bars fill equally fast, whichever figure fights: its speed doesn't count, only a bonus to the filling does.</summary>
    public bool actionMeterSizeEnabled { get; init; } = true;
    public bool resetActionMeterOnSwitch { get; init; }
    /// <summary>What attack is multiplied with at the left end of the bar, and at the right.</summary>
    public RangedFloat actionMeterMultiplierRange { get; init; }

    public float defaultCoinDropChance { get; init; } = 0.8f;
    public float defaultTofuDropChance { get; init; } = 0.4f;
    public float defaultBatteryDropChance { get; init; } = 0.4f;

    // Percents of an accessory's charge.
    public float batteryPickupChargeUpPercent { get; init; } = 20;
    /// <summary>While the accessory is at work.</summary>
    public float batteryPickupChargeUpPercentActiveAccessory { get; init; } = 20;
    /// <summary>Multiplied with the ability's place on the bar, this is the charge for using it.</summary>
    public float accessoryChargeOnAbilityUsedModifier { get; init; } = 0.2f;
    /// <summary>Abilities that must have been used before a battery can wait on the bar.</summary>
    public int minAbilitiesUsedToShowTic { get; init; } = 3;
    public float defaultBatteryChargeTicChance { get; init; } = 0.5f;
    public int maxBatteryDrop { get; init; } = 2;
    public int batteryDropOnPlayerDeath { get; init; } = 1;

    public List<ClassPhrase> cutePhrases { get; init; } = [];
    public List<string> cuteSounds { get; init; } = [];
    public List<ClassPhrase> darkArtsPhrases { get; init; } = [];
    public List<string> darkArtsSounds { get; init; } = [];
    public List<ClassPhrase> superPhrases { get; init; } = [];
    public List<string> superSounds { get; init; } = [];
    public List<ClassPhrase> techPhrases { get; init; } = [];
    public List<string> techSounds { get; init; } = [];
    public List<ClassPhrase> martialArtsPhrases { get; init; } = [];
    public List<string> martialArtsSounds { get; init; } = [];
    public List<ClassPhrase> beastPhrases { get; init; } = [];
    public List<string> beastSounds { get; init; } = [];

    public int startingCurrency { get; init; } = 1000;
    public int startingRainbowCurrency { get; init; }
    /// <summary>The kinds of figure that a player owns after a reset.</summary>
    public List<int> startingCharacters { get; init; } = [];

    public List<CountdownSoundSet> countdownSoundSets { get; init; } = [];
    public float defaultPrebattleVOProbability { get; init; } = 0.5f;
    public float enterCityVOProbability { get; init; } = 0.5f;
    public int hotelCost { get; init; } = 50;
    public int abilityCustomizationCost { get; init; } = 500;

    public string healthStatDescriptionKey { get; set; } = "";
    public string attackStatDescriptionKey { get; set; } = "";
    public string dodgeStatDescriptionKey { get; set; } = "";
    public string luckStatDescriptionKey { get; set; } = "";

    [In("Audio/SFX/")] public string[] swipeSFX { get; set; } = [];
    /// <summary>The trail of light is drawn for a finished swipe, and doesn't follow the finger.</summary>
    public bool useSwipeFXOnlyOnSwipe { get; set; }

    public int networkMaxPlayersPerRoom { get; set; } = 2;
    public float networkUpdateRoomHeartbeatSeconds { get; set; } = 3;

    /// <summary>What a hit with a class's advantage shouts, in the player's language.</summary>
    public string GetRandomClassPhrase(CharacterClass characterClass)
    {
        List<ClassPhrase>? phrases = characterClass switch
        {
            CharacterClass.Cute => cutePhrases,
            CharacterClass.DarkArts => darkArtsPhrases,
            CharacterClass.Super => superPhrases,
            CharacterClass.Tech => techPhrases,
            CharacterClass.MartialArts => martialArtsPhrases,
            CharacterClass.Beast => beastPhrases,
            _ => null,
        };
        return phrases?.GetRandomItem() is { } phrase ? Texts.Get(phrase.key) : "";
    }

    public string GetRandomClassSound(CharacterClass characterClass)
    {
        List<string>? sounds = characterClass switch
        {
            CharacterClass.Cute => cuteSounds,
            CharacterClass.DarkArts => darkArtsSounds,
            CharacterClass.Super => superSounds,
            CharacterClass.Tech => techSounds,
            CharacterClass.MartialArts => martialArtsSounds,
            CharacterClass.Beast => beastSounds,
            _ => null,
        };
        return sounds?.GetRandomItem() ?? "";
    }

    public CountdownSoundSet? GetSoundSetForCharacter(int characterUID) =>
        countdownSoundSets.Find(set => set.characterUID == characterUID);

    public CountdownSoundSet? GetRandomCountdownSoundSet() => countdownSoundSets.GetRandomItem();
}

public sealed class ClassPhrase
{
    public string key { get; init; } = "";
}
