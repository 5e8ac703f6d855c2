namespace Figwick.Story;

/// <summary>Something to do in battles, a number of times. Saved: the fields in this order, under these names.</summary>
public sealed class MissionTypeConfigBattle
{
    TargetType _targetType;
    int _count;
    string? _npcGuid;
    string? _npcTag;

    public TargetType targetType { get => _targetType; set => _targetType = value; }
    public int count { get => _count; set => _count = value; }
    public string? npcGuid { get => _npcGuid; set => _npcGuid = value; }
    public string? npcTag { get => _npcTag; set => _npcTag = value; }

    public bool namesOpponent => targetType is TargetType.DefeatNPC or TargetType.DefeatNPCTag;

    /// <summary>Whether it asks for a victory over that very character, by name or by tag.</summary>
    public bool IsNPCValidTarget(NPCDefinition npcDef) => targetType switch
    {
        TargetType.DefeatNPC => npcDef.guid == npcGuid,
        TargetType.DefeatNPCTag => npcDef.tags.Contains(npcTag ?? ""),
        _ => false,
    };

    public MissionTypeConfigBattle Copy() => (MissionTypeConfigBattle)MemberwiseClone();

    public enum TargetType { DefeatNPC, DefeatNPCTag, UseAccessory, UseTofu, CollectBatteries, BeVictorious, WinPVPBattle }
}
