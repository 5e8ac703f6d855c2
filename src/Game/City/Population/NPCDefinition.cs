namespace Figwick.City;

/// <summary>Somebody who lives in the cities: to fight, to talk to, or to buy from.</summary>
public sealed class NPCDefinition : Resource
{
    [Key] public int uid { get; init; } = -1;
    /// <summary>Cities, conversations and missions name the character by this text.</summary>
    [Needed, Key] public string guid { get; init; } = "";
    public string name { get; init; } = "";
    [Needed] public string nameKey { get; init; } = "";
    /// <summary>What the player reads.</summary>
    public string displayName => nameKey == "" ? name : Texts.Get(nameKey, Sheets.Names);
    [Key] public CharacterName characterType { get; init; }
    [TagName] public List<string> tags { get; init; } = [];

    public string prefabPath { get; init; } = "";
    /// <summary>What the puppet of the prefab wears: a <see cref="PersonPortrait"/> shows the same. None without a puppet.</summary>
    public PersonLook? look =>
        field ??= prefabPath == "" ? null : Resources.Load<SceneObject>(prefabPath)?.GetComponentBelow<Puppet>(inactiveToo: true)?.look;
    public bool prefabFacingLeft { get; init; } = true;
    public bool prefabPreventFlip { get; init; }
    public Vector3 colliderCenter { get; init; } = new(0, 0.12f, -0.08f);
    public Vector3 colliderSize { get; init; } = new(0.25f, 0.45f, 0.2f);
    public List<NPCSpawnPointSetup> spawnSetups { get; init; } = [];

    public string conversationBubbleSprite { get; init; } = "VYG_gui_dialoguebox_npc";
    public Color dialogueFaceColor { get; init; } = TextStyle.Default.OutlineColor;
    public Color dialogueOutlineColor { get; init; } = Color.White;
    /// <summary>How they sound in talks. People who sound alike share one voice.</summary>
    public TalkVoice? voice { get; init; }
    public ConvoButtonConfig[] convoButtonConfigs { get; init; } = [];

    /// <summary>The face that they make on the screen before a battle.</summary>
    public string preBattleFace { get; init; } = "cross";
    public bool useDefaultPreBattleSounds { get; init; }
    public BattleCharacterSoundData preBattleSoundData { get; init; } = new();
    /// <summary>The figure whose voices count down to the battle; -1 for any.</summary>
    [NameOf(Named.Figure)] public int countdownCharacterUID { get; init; } = -1;
    public List<string> cityIdleSFX { get; init; } = [];

    public bool HasFace(string face) => look is not null && Puppet.Faces.Contains(face);
}
