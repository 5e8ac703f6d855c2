namespace Figwick.Core;

/// <summary>
/// Takes out of sight what an animation has squeezed to nothing: a flat shape would still show its outline.
/// </summary>
public sealed class BattleCharacterMeshHelper : Component
{
    const float Nothing = 0.01f;

    public List<Shape> meshes { get; private set; } = [];

    public void FindAllMeshes() => meshes = Object.GetComponentsBelow<Shape>(inactiveToo: true);

    protected override void OnCreated() => FindAllMeshes();

    protected override void OnLateStep()
    {
        foreach (Shape mesh in meshes)
            if (mesh) mesh.Enabled = !IsSqueezed(mesh.Object);
    }

    // Of the two only its own object may be mirrored: animations take a limb away by turning its joint below nothing.
    static bool IsSqueezed(SceneObject o) =>
        o.Parent is { LocalScale.X: <= Nothing } || o.LocalScale.X is >= 0 and <= Nothing;
}
