namespace Figwick.Modes;

// What hub, tournament, pre-battle and battle agree on while the scenes change. None of it is saved.
public sealed partial class ChallengeModeManager
{
    sealed class Agreement
    {
        public ChallengeModeDefinition? Definition;
        public ChallengeModeValues? Values;
        public ChallengeWin? Win;
        public bool IsActive, IsOutsideHub, IsWheelDue, IsHard, IsForced;
        public ChallengeModeType ForcedRule;
    }

    static readonly WorldValue<Agreement> _agreement = new(() => new());

    static Agreement Agreed => _agreement.Value;

    /// <summary>The rule of the present challenge, or of the next one.</summary>
    public static ChallengeModeDefinition? modeDefinition { get => Agreed.Definition; set => Agreed.Definition = value; }
    public static ChallengeModeValues? currentModeValues { get => Agreed.Values; set => Agreed.Values = value; }
    /// <summary>A rule holds in the present battle, or in the next one.</summary>
    public static bool isChallengeModeActive { get => Agreed.IsActive; set => Agreed.IsActive = value; }
    /// <summary>The rule belongs to another kind of battle, and not to the hub's own.</summary>
    public static bool isNonKVChallenge { get => Agreed.IsOutsideHub; set => Agreed.IsOutsideHub = value; }
    /// <summary>What a challenge has just paid. The hub shows it when it next starts.</summary>
    public static ChallengeWin? challengeWon { get => Agreed.Win; private set => Agreed.Win = value; }
    /// <summary>The next pre-battle has to show the wheel.</summary>
    public static bool challengeModeDirty { get => Agreed.IsWheelDue; set => Agreed.IsWheelDue = value; }
    public static bool challengeModeHard { get => Agreed.IsHard; set => Agreed.IsHard = value; }
    /// <summary>The wheel stops on <see cref="testMode"/>, wherever it is tapped.</summary>
    public static bool useTestMode { get => Agreed.IsForced; set => Agreed.IsForced = value; }
    public static ChallengeModeType testMode { get => Agreed.ForcedRule; set => Agreed.ForcedRule = value; }

    /// <summary>The next battle is a challenge of the hub, under whichever rule the wheel stops on.</summary>
    public static void PrepareHubChallenge(bool isHard)
    {
        ClearChallenge();
        isChallengeModeActive = challengeModeDirty = true;
        challengeModeHard = isHard;
    }

    /// <summary>The next battle is one against the versus mode's computer, under whichever rule the wheel stops on.</summary>
    public static void PrepareVersusChallenge()
    {
        ClearChallenge();
        isChallengeModeActive = challengeModeDirty = isNonKVChallenge = true;
    }

    /// <summary>The next battle, which isn't the hub's, is fought under this rule, with its easy values.</summary>
    public static void PrepareForcedChallenge(ChallengeModeDefinition rule)
    {
        ClearChallenge();
        isChallengeModeActive = challengeModeDirty = isNonKVChallenge = useTestMode = true;
        testMode = rule.challengeModeType;
        ChooseRule(rule);
    }

    public static void ChooseRule(ChallengeModeDefinition rule)
    {
        modeDefinition = rule;
        currentModeValues = challengeModeHard ? rule.hardModeValues : rule.easyModeValues;
    }

    /// <summary>
    /// Pays as the battle ends, not in the hub: the victory screen waits for a tap, and the window may be closed over it.
    /// </summary>
    public static void NoteBattleWon()
    {
        if (currentModeValues is { } values) challengeWon = ChallengeWin.Grant(values, challengeModeHard);
    }

    /// <summary>The battle is over, or is called off. A win stays known, for the hub to show.</summary>
    public static void EndChallenge() => isChallengeModeActive = challengeModeDirty = useTestMode = false;

    /// <summary>The next battle has no rule, and inherits nothing from an earlier one.</summary>
    public static void ClearChallenge() => _agreement.Value = new();
}
