/*
 * Gives callers the hero's public members in inert form: the commands have empty bodies, and the
 * queries about nodes and movement return false, null or an empty list. No method here changes
 * state, so SetMoveSpeed leaves moveSpeed as it was; only direct writes to the public field and
 * the settable properties are kept.
 */
#pragma warning disable CS0067
namespace Figwick.City;

public sealed partial class CityCharacter
{
    /// <summary>
    /// Empty accessors drop the handler, so subscribing keeps no reference to the subscriber and
    /// unsubscribing needs no earlier subscription.
    /// </summary>
    public static event Action<CityCharacterType>? CharacterTypeChanged { add { } remove { } }
    public float moveSpeed = 2;
    public bool AllowInput { get; set; } = true;
    public bool AllowTapToMove { get; set; } = true;
    public PathNode? CurrentNode { get; private set; }
    public PathNode? startNode { get; private set; }
    public LayeredControllerKit? animator { get; private set; }
    public bool IsMoving => false;
    public static string GetCityCharacterConvoName(string convoName) => convoName;
    /// <summary>
    /// Compares squared lengths to spare the root, so the limit is 0.01 units: 0.005 apart gives
    /// 0.000025, equal; 0.02 gives 0.0004, not equal.
    /// </summary>
    public static bool V3Equal(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < 0.0001f;
    public void StopMove(bool animate = true, bool savePosition = true) { }
    public bool MoveToNode(PathNode targetNode) => false;
    /// <summary>
    /// The action is not called, so a caller can't count on it after false.
    /// </summary>
    public bool MoveToInteractiveNode(PathNode? targetNode, Action? onReachedDestination) => false;
    public bool CanReachNode(PathNode? targetNode, bool allowInactiveNodes = false) => false;
    public List<PathNode> GetReachableNodes() => [];
    public PathNode? GetNearestPathNodeToPosition(Vector3 position, bool ignoreDisabledNodes) => null;
    public void SetPosition(PathNode targetNode) { }
    public void UpdateCurrentNode(PathNode pathNode) { }
    public void UpdateStartNode() { }
    public void SetMoveSpeed(float newSpeed) { }
    public void FaceTarget(SceneObject target) { }
    public void PlayIdleAnimation() { }
    public void PlayCityLocationVO(CityLocation curDistrict) { }
    public void LoadSceneOnNode(string sceneName) { }
}
