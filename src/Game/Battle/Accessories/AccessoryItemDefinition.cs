namespace Figwick.Battle;

/// <summary>A thing that a side brings into a battle, where it works beside the figure for as long as its battery lasts.</summary>
public sealed class AccessoryItemDefinition : ItemDefinition
{
    public List<AccessoryItemEffect> effects { get; init; } = [];
    public List<AccessoryAnimationCue> animationCues { get; init; } = [];

    /// <summary>The charge that counts as 100 %. It is measured in hit points: hits that the accessory takes come off it.</summary>
    [Needed] public int maxHealthLowest { get; init; }
    /// <summary>The most that the battery holds.</summary>
    [Needed] public int maxHealthHighest { get; init; }
    // Every so many seconds the battery gains, or at work loses, so many percent.
    public float batteryChargeUpRate { get; init; } = 2;
    public float batteryChargeUpPercent { get; init; } = 1;
    public float batteryDrainRate { get; init; } = 0.2f;
    public float batteryDrainPercent { get; init; } = 1;

    /// <summary>Its <see cref="AccessoryBattleItem"/>.</summary>
    public string prefabPath { get; init; } = "";
    // Where the item stands, measured from the owner's figure.
    public Vector3 offsetPosition { get; init; }
    public Vector3 enemyOffsetPosition { get; init; }
    // Added to the side's camera while it is at work, so that both are seen.
    public Vector3 cameraOffsetPositionZoomedOut { get; init; }
    public Vector3 cameraOffsetPositionZoomedOutEnemy { get; init; }
    /// <summary>Shown while a status effect of its making lasts.</summary>
    public string particlePath { get; init; } = "";

    public string introAnimation { get; set; } = "";
    /// <summary>Empty for the same as the player's.</summary>
    public string introAnimationEnemy { get; set; } = "";
    public string introSoundPath { get; init; } = "";
    /// <summary>One of them is heard.</summary>
    public List<string> introVOPaths { get; init; } = [];

    /// <summary>What is shown of it outside battles: in the tower, in a shop, and when it is unpacked.</summary>
    [Needed] public string modelPath { get; init; } = "";
    public bool showInTower { get; init; } = true;
    public string modelViewerAnimation { get; init; } = "";
    /// <summary>How far into that animation it begins, from 0 to 1.</summary>
    public float modelViewerAnimationTime { get; init; }
    public Vector3 modelViewerOffset { get; init; }
    public Vector3 modelViewerCameraOffset { get; init; }
    public Vector3 modelViewerCameraRotationOffset { get; init; }

    /// <summary>In coins.</summary>
    public int cost { get; set; }
    public Vector3 shopOffsetPosition { get; set; }
    public Vector3 shopRotation { get; set; }
    [Needed] public Vector3 shopScale { get; set; }

    public string revealAnimation { get; set; } = "";
    public Vector3 revealOffsetPosition { get; set; }
    public Vector3 revealRotation { get; set; }
    public Vector3 revealScale { get; set; } = Vector3.One;
}
