namespace Figwick.Core;

/// <summary>The parts of the interface that look different for each hero of the city.</summary>
public sealed class GameSkinDatabase : Resource
{
    public List<GameSkinData> skinData { get; init; } = [];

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
    [HeroName] public string skinKey { get; init; } = "";
    public string spriteName { get; init; } = "";
    public SpriteCollection? spriteCollectionData { get; init; }
    public Vector3 offsetLocalPosition { get; init; }
}
