namespace Figwick.Economy;

/// <summary>Holds a layout: in the scene for the shops that share one, or on the room of a shop that has its own.</summary>
public sealed class ShopSetup : Component
{
    public ShopControllerSetupType shopSetupValues = new();
}

/// <summary>Where racks stand and boxes hang. A box's place is that of its hook's hole.</summary>
public sealed class ShopControllerSetupType
{
    public float rackSpacing = 4.8f;
    public float rackStartingZ = 1;
    /// <summary>Between a rack's two columns of hangers.</summary>
    public float figureBoxHorzSpacing = 2.4f;
    public float figureBoxVertSpacing = 2.4f;
    public float figureBoxVertTop = 3.87f;
    /// <summary>From the rack to the first box of a hanger.</summary>
    public float figureBoxZStart = -0.6f;
    /// <summary>From one box of a hanger to the next.</summary>
    public float figureBoxZOffset = -0.95f;
    public bool figuresHanging = true;
    /// <summary>A rack's further hangers stay empty.</summary>
    public int maxPositions = 6;
    /// <summary>In place of the columns and rows: one for each hanger of the first rack, which the others repeat.</summary>
    public List<SceneObject> customPositions = [];
    /// <summary>The hangers whose figures stand.</summary>
    public List<int> ignoreHangingForPositions = [];
}
