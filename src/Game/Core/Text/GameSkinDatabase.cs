namespace Figwick.Core;

/// <summary>The parts of the interface that look different for each hero of the city.</summary>
public sealed class GameSkinDatabase : Resource
{
    int _nextUid;

    public List<GameSkinData> skinData { get; init; } = [];
    public int nextUid => _nextUid++;

    public GameSkinData? GetSkinByUID(int uid) => skinData.Find(skin => skin.uid == uid);
}

public sealed class GameSkinData
{
    public int uid { get; init; } = -1;
    /// <summary>The sprite, as authored, that is replaced.</summary>
    public string spriteName { get; init; } = "";
    public List<GameSkinSpriteData> gameSkinSpriteData { get; init; } = [];
}

public sealed class GameSkinSpriteData
{
    /// <summary>The hero's name in capitals.</summary>
    public string skinKey { get; init; } = "";
    public string spriteName { get; init; } = "";
    public SpriteCollection? spriteCollectionData { get; init; }
    public Vector3 offsetLocalPosition { get; init; }
}
