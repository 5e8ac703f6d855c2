namespace Figwick.Modes;

/// <summary>Runs the rule of a challenge in a battle. There are no rules yet.</summary>
public sealed class ChallengeModeManager
{
    static readonly WorldValue<bool> _isChallengeModeActive = new();
    static readonly WorldValue<bool> _isNonKVChallenge = new();
    static readonly WorldValue<bool> _challengeWon = new();

    public static ChallengeModeManager? instance => null;

    /// <summary>A rule holds in the present battle, or in the next one.</summary>
    public static bool isChallengeModeActive { get => _isChallengeModeActive.Value; set => _isChallengeModeActive.Value = value; }
    /// <summary>The rule belongs to another kind of battle, and not to the challenges' own.</summary>
    public static bool isNonKVChallenge { get => _isNonKVChallenge.Value; set => _isNonKVChallenge.Value = value; }
    public static bool challengeWon { get => _challengeWon.Value; set => _challengeWon.Value = value; }
    public static ChallengeModeDefinition? modeDefinition => null;

    public void Init() { }
}
