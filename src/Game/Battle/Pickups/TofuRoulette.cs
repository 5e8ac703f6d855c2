namespace Figwick.Battle;

/// <summary>Picks kinds of tofu for the player, by their weights as the chips of all the player's figures shift them.</summary>
public sealed class TofuRoulette
{
    readonly List<(TofuType Kind, int Weight)> _possible;

    public TofuRoulette(BattleSide side) => _possible =
    [
        .. from entry in GameManager.instance.gameSettings.tofuSettings.tofuDropWeights
           let weight = entry.weight + Player.instance.characters.Sum(figure => figure.modChipSlot.GetTofuWeightOffset(entry.tofuType))
           where weight > 0 && (entry.tofuType != TofuType.Battery || side.accessoryButton.isInitialized)
           select (entry.tofuType, weight),
    ];

    /// <summary>There are two kinds at least, so there is something to spin.</summary>
    public bool hasChoice => _possible.Exists(entry => entry.Kind != _possible[0].Kind);

    /// <returns>The tasty one when there is none to pick.</returns>
    public TofuType Spin(TofuType? except = null)
    {
        List<(TofuType Kind, int Weight)> entries = _possible.FindAll(entry => entry.Kind != except);
        return entries.PickByWeight(entry => entry.Weight) is { Weight: > 0 } picked ? picked.Kind : TofuType.Tasty;
    }
}
