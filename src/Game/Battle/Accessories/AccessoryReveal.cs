/*
 * Fills the labels from a definition and stands a motionless copy of its model under
 * accessoryParent; Init is the way in and leaves the model to Pose.
 */
namespace Figwick.Battle;

/// <summary>Presents an accessory that the player has just got. Whoever shows it plays its animator.</summary>
public sealed class AccessoryReveal : Component
{
    public Animator animator;
    public Label nameText;
    public Label descriptionText;
    public SceneObject accessoryParent;

    SceneObject? _accessoryObj;

    public AccessoryItemDefinition? accessory { get; private set; }

    public void Init(AccessoryItemDefinition? definition)
    {
        // A repeated call with the same definition keeps the model that already stands there.
        if (definition == accessory) return;
        accessory = definition;
        if (_accessoryObj) _accessoryObj.Destroy();
        nameText.Text = definition?.displayName ?? "n/a";
        descriptionText.Text = definition is null ? "n/a" : VYGParseHelper.GetAccessoryDescription(definition);
        if (definition is not null) Pose(definition);
    }

    void Pose(AccessoryItemDefinition definition)
    {
        _accessoryObj = Resources.Load<SceneObject>(definition.modelPath)?.Copy(accessoryParent);
        // The labels are filled by now, so a missing model costs only the picture.
        if (!_accessoryObj)
        {
            Log.Error($"The model of the accessory {definition.itemName} is missing", this);
            return;
        }
        _accessoryObj.SetLayer(Layer.UI, withDescendants: true);
        _accessoryObj.SetLocalPlace(definition.revealOffsetPosition, Maths.FromEuler(definition.revealRotation), definition.revealScale);
        if (_accessoryObj.GetComponent<Animator>() is not { } pose) return;
        if (definition.revealAnimation != "") pose.Play(definition.revealAnimation, 0);
        // The pose is applied first, then the speed of 0 holds the model in it.
        pose.Apply();
        pose.Speed = 0;
    }
}
