using System.Runtime.Serialization;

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

    /// <summary>What the other player sent as their party. None when it is anything else, or nothing that can be had in the game.</summary>
    public static List<PV2NetFigureData>? ReadParty(byte[] bytes)
    {
        if (Read<List<PV2NetFigureData>>(bytes) is not { } party) return null;
        if (party.Count <= Player.MostInParty && party.TrueForAll(figure => figure is not null && figure.IsPossible())) return party;
        Log.Warning("The other player's party is against the rules");
        return null;
    }

    /// <summary>Places in the party, the first one fights first. None when the other player sent anything else.</summary>
    public static List<int>? ReadTeam(byte[] bytes) => Read<List<int>>(bytes);

    static T? Read<T>(byte[] bytes) where T : class
    {
        try
        {
            return SerializationUtility.DeserializeFromBytes<T>(bytes);
        }
        catch (SerializationException error)
        {
            Log.Warning($"What the other player sent can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>The game has such figures. The other side may send anything.</summary>
    internal bool IsPossible()
    {
        if (GameManager.instance.characterDatabase.GetCharacter(uid) is not { } kind) return false;
        if (level < 1 || level > kind.levelTable.maxLevel || shinyRank is < 0 or > Character.MaxShinyRank) return false;
        if (abilityUIDs is null || selectedRewards is null) return false;
        // Each level after the first gives one reward.
        return selectedRewards.Count < level
            && selectedRewards.Distinct().Count() == selectedRewards.Count
            && selectedRewards.TrueForAll(reward => kind.levelTable.GetEarliestLevel(reward) <= level)
            && (modChipUid == -1 || CanWearChip(kind));
    }

    bool CanWearChip(CharacterDefinition kind) =>
        selectedRewards.Exists(reward => kind.levelTable.GetRewardById(reward) is { type: LevelUpRewardType.ModChipUnlock })
        && GameManager.instance.itemDatabase.GetItem(modChipUid) is ModChipDefinition { classRestrictions: var classes }
        && (classes.Count == 0 || classes.Contains(kind.characterClass));
}
