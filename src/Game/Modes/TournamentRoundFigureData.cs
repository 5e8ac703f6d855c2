namespace Figwick.Modes;

/// <summary>An opponent's figure, as authored. Saved with daily missions: the fields in this order, under these names.</summary>
public sealed class TournamentRoundFigureData
{
    public int characterUID = -1;
    public int level = 1;
    public List<int> abilityUIDs = [];
    public List<int> selectedRewards = [];
    public int hitPoints;
    public int attack;
    public int speed;
    public int luck;
    public int dodge;
    public int shinyRank;
    public int modChipUID = -1;
    public int repaintUID = -1;

    public TournamentRoundFigureData Copy()
    {
        var copy = (TournamentRoundFigureData)MemberwiseClone();
        copy.abilityUIDs = [.. abilityUIDs ?? []];
        copy.selectedRewards = [.. selectedRewards ?? []];
        return copy;
    }
}
