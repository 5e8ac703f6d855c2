namespace Figwick.City;

/// <summary>A corner, a bend or a doorstep. The hero never walks freely, only from node to node.</summary>
public sealed class PathNode : Component
{
    public bool forceStop;
    public bool teleportToNode;
    public PathNode? teleportNode;

    public bool loadScene;
    public string loadSceneName = "";
    /// <summary>The object at which the hero appears in the scene that this node leads to.</summary>
    public string startAtNodeNamed = "";
    public bool startFacingRight;

    public bool setTrigger;
    public string triggerName = "";
    public bool adjustCameraFOV;
    public float targetCameraFOV = 12;
    /// <summary>Can be tapped only while the hero is stopped here.</summary>
    public InterfaceItem? uiItem;

    /// <summary>The ways that lead from here. A street is a way at each of its ends.</summary>
    public List<PathNode> connectedNodes = [];

    public Conversation? triggersConvo;
    /// <summary>Begins when the hero sets out for this node.</summary>
    public AudioClip? triggersMusic;
    public AudioClip? triggersMusicNighttime;
    public string soundPath = "";
    public string soundGroup = WXAudioManager.SFX_GROUP;

    public bool overrideTurningForgiveness;
    public List<TurningForgivenessOverrideData> turningForgivenessOverrideData = [];

    /// <summary>One for each way, in degrees: 0 along x, 90 along z.</summary>
    [NotContent] public List<float> angles { get; } = [];
    /// <summary>One for each way.</summary>
    [NotContent] public List<float> distances { get; } = [];

    /// <summary>Off, nobody walks to this node, or through it.</summary>
    public bool isActive { get; set; } = true;
    /// <summary>Made by the hero, to stand on between two real nodes.</summary>
    [NotContent] public bool isTemporary { get; set; }
    /// <summary>
    /// For a temporary node that is joined to another temporary one: the real node that takes that neighbour's place when it goes.
    /// </summary>
    public PathNode? BackupNode { get; private set; }

    // The route search keeps its notes here.
    [NotContent] public float distToSource { get; set; } = float.PositiveInfinity;
    [NotContent] public bool visited { get; set; }

    /// <summary>The direction on the ground, in degrees from above -180 up to 180.</summary>
    public static float AngleBetween(Vector3 from, Vector3 to) => MathF.Atan2(to.Z - from.Z, to.X - from.X) / Maths.ToRadians;

    public void AddConnectedNode(PathNode? node)
    {
        if (!node) return;
        AddConnectedNode(
            node, AngleBetween(Object.Position, node.Object.Position), Vector3.Distance(Object.Position, node.Object.Position));
    }

    public void AddConnectedNode(PathNode node, float newAngle, float newDistance)
    {
        if (connectedNodes.Contains(node)) return;
        connectedNodes.Add(node);
        angles.Add(newAngle);
        distances.Add(newDistance);
    }

    public void RemoveConnectedNode(PathNode node)
    {
        int index = connectedNodes.IndexOf(node);
        if (index < 0) return;
        connectedNodes.RemoveAt(index);
        angles.RemoveAt(index);
        distances.RemoveAt(index);
        if (!isTemporary || !node.isTemporary || !BackupNode) return;
        AddConnectedNode(BackupNode);
        BackupNode.AddConnectedNode(this);
    }

    /// <summary>-1 when no way leads there.</summary>
    public float GetDistanceToConnectedNode(PathNode node) => connectedNodes.IndexOf(node) is >= 0 and var index ? distances[index] : -1;

    public bool IsNodeConnectedOrBackup(PathNode? node) => node && (connectedNodes.Contains(node) || node == BackupNode);

    public void SetBackupNode(PathNode? node) => BackupNode = node;

    protected override void OnCreated()
    {
        List<PathNode> written = connectedNodes;
        connectedNodes = [];
        angles.Clear();
        distances.Clear();
        foreach (PathNode node in written) AddConnectedNode(node);
    }
}
