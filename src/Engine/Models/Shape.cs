namespace Figwick.Engine;

/// <summary>
/// A solid body of one colour, part of the nearest <see cref="Model"/> above. Several may sit on one object, each at its
/// own place. Every size has its own mesh, so what grows and shrinks at run time is scaled through its object.
/// </summary>
public abstract class Shape : Component
{
    Matrix4x4 _place, _mirrored;
    Mesh? _mesh, _smallMesh, _tinyMesh;
    Model? _model;

    /// <summary>Width, height and depth.</summary>
    public Vector3 Size { get; init; } = Vector3.One;
    /// <summary>Its middle, seen from the object.</summary>
    public Vector3 At { get; init; }
    public Vector3 Turn { get; init; }
    public Paint Color { get; init; } = new(Engine.Color.White);
    /// <summary>The width of its upper end, where the lower one's is 1.</summary>
    public float Taper { get; init; } = 1;
    /// <summary>Shows it a second time, with left and right exchanged: eyes, ears, horns.</summary>
    public bool Mirror { get; init; }
    /// <summary>The strength of its dark outline, from 0 to 1.</summary>
    public float Ink { get; init; } = 1;

    internal Mesh Mesh => _mesh ??= MeshShelf.Get(this, fineness: 1);
    /// <summary>For where it is small on the screen: half as many triangles.</summary>
    Mesh SmallMesh => _smallMesh ??= MeshShelf.Get(this, MeshBuilder.Small);
    /// <summary>For toys on a rack and people across the street: a quarter of the triangles.</summary>
    Mesh TinyMesh => _tinyMesh ??= MeshShelf.Get(this, MeshBuilder.Tiny);
    internal int PaintIndex { get; set; }

    /// <summary>What its mesh depends on. Equal keys share one mesh.</summary>
    internal virtual object MeshKey => (GetType(), Size, Taper);
    internal abstract void Build(MeshBuilder mesh);

    internal void Draw(SolidBatch batch, Color color)
    {
        if (!IsActiveAndEnabled) return;
        Mesh mesh = batch.DetailAt(Object.ToWorld) switch { LevelOfDetail.Tiny => TinyMesh, LevelOfDetail.Small => SmallMesh, _ => Mesh };
        batch.Add(mesh, _place * Object.ToWorld, color, Ink);
        if (Mirror) batch.Add(mesh, _mirrored * Object.ToWorld, color, Ink);
    }

    internal void Bake(List<BakedPart> parts, float fineness, int number)
    {
        Mesh mesh = MeshShelf.Get(this, fineness);
        Matrix4x4 toModel = Matrix4x4.Identity;
        for (SceneObject o = Object; o != _model!.Object; o = o.Parent!) toModel *= o.ToParent;
        parts.Add(new(mesh, _place * toModel, number, Ink));
        if (Mirror) parts.Add(new(mesh, _mirrored * toModel, number, Ink));
    }

    internal Bounds Bounds
    {
        get
        {
            Bounds bounds = Mesh.Bounds.Transformed(_place * Object.ToWorld);
            return Mirror ? bounds.With(Mesh.Bounds.Transformed(_mirrored * Object.ToWorld)) : bounds;
        }
    }

    internal bool IsMetBy(in Ray ray, float longest) =>
        IsMetBy(ray, longest, _place * Object.ToWorld) || (Mirror && IsMetBy(ray, longest, _mirrored * Object.ToWorld));

    bool IsMetBy(in Ray ray, float longest, in Matrix4x4 toWorld) =>
        Matrix4x4.Invert(toWorld, out Matrix4x4 toMesh)
        && TinyMesh.IsMetBy(new(Vector3.Transform(ray.Origin, toMesh), Vector3.TransformNormal(ray.Direction, toMesh)), longest);

    /// <summary>Where its surface is in the world.</summary>
    internal void CollectPoints(List<Vector3> points)
    {
        Matrix4x4 toWorld = _place * Object.ToWorld, mirrored = _mirrored * Object.ToWorld;
        foreach (Vector3 position in SmallMesh.Positions)
        {
            points.Add(Vector3.Transform(position, toWorld));
            if (Mirror) points.Add(Vector3.Transform(position, mirrored));
        }
    }

    protected internal override void OnCreated()
    {
        _place = Matrix4x4.CreateFromQuaternion(Maths.FromEuler(Turn)) * Matrix4x4.CreateTranslation(At);
        _mirrored = _place * Matrix4x4.CreateScale(-1, 1, 1);
    }

    protected internal override void OnEnabled()
    {
        _model = Object.GetComponentAbove<Model>() ?? Object.AddComponent<Model>();
        _model.Take(this);
    }

    protected internal override void OnDisabled() => _model?.Drop(this);
}
