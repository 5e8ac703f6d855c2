namespace Figwick.Collection;

/// <summary>Offers coins for a figure, unless it is the player's last.</summary>
public sealed class PopupDialogPawn : PopupDialog
{
    public Label costText;

    public int currencyReceived { get; private set; }

    public void InitForCharacter(Character character)
    {
        currencyReceived = PawnValue(character);
        costText.Text = $"{currencyReceived}";
        RefuseLastFigure();
    }

    /// <summary>
    /// Half of what the shops ask for its level; for a level that they don't sell, half of the last price that they know.
    /// </summary>
    static int PawnValue(Character character)
    {
        int[] costs = character.characterDefinition.shopFigureCosts;
        int cost = costs.ElementAtOrDefault(Math.Min(character.level, costs.Length) - 1);
        if (cost == 0) cost = costs.LastOrDefault(price => price != 0);
        return Math.Max(1, Math.Min(cost / 2, GameManager.instance.gameSettings.maxPawnAmount));
    }
}
