namespace Figwick.Battle;

/// <summary>The other player, whose actions arrive from their own machine.</summary>
public sealed class PlayerAI_Network : PlayerAI
{
    /// <summary>The next ability of this side draws with it, as it did over there.</summary>
    [NotContent]
    public int NextAbilitySeed { get; set; }

    protected override void OnStep() { }
}
