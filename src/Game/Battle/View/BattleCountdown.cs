namespace Figwick.Battle;

/// <summary>3, 2, 1 and GO in the middle of the screen.</summary>
public sealed class BattleCountdown : Component
{
    /// <summary>Whose voice counts; none, and it is silent.</summary>
    [NotContent]
    public CountdownSoundSet? soundSet { get; set; }
    /// <summary>A tap on GO earns a head start.</summary>
    [NotContent]
    public bool allowBonusTapping { get; set; } = true;
    /// <summary>Such a tap has come since the last GO began.</summary>
    public bool isBonusTap => throw new NotSupportedException("comes with the countdown");

    public void Init(CountdownSoundSet? soundSet) => this.soundSet = soundSet;
    public void ShowNumber(int number) => throw new NotSupportedException("comes with the countdown");
    public void ShowGo() => throw new NotSupportedException("comes with the countdown");
}
