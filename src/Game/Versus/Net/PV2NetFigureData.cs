namespace Figwick.Versus;

/// <summary>A figure on its way to the other player. Fields are sent in this order, under these names.</summary>
public sealed class PV2NetFigureData
{
    /// <summary>The kind.</summary>
    public int uid = -1;
    public int level = 1;
    public List<int> abilityUIDs = [];
    public List<int> selectedRewards = [];
    public int shinyRank;
    public int modChipUid = -1;
    public int repaintUid = -1;

    public PV2NetFigureData() { }

    public PV2NetFigureData(Character character)
    {
        uid = character.characterDefinition.uid;
        level = character.level;
        abilityUIDs = [.. character.abilityUIDs];
        selectedRewards = [.. character.selectedRewards];
        shinyRank = character.shinyRank;
        modChipUid = character.modChip?.uid ?? -1;
        repaintUid = character.repaintColorID;
    }
}
