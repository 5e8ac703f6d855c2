namespace Figwick.Battle;

/// <summary>The roulette that chooses the player's tofu.</summary>
public sealed class TofuBubble : Component
{
    static readonly WorldValue<Dictionary<TofuType, int>> _tofuDropWeightOffsets =
        new(() => Enum.GetValues<TofuType>().ToDictionary(type => type, _ => 0));

    /// <summary>Added to the weight of each kind, in every battle.</summary>
    public static Dictionary<TofuType, int> tofuDropWeightOffsets => _tofuDropWeightOffsets.Value;
}
