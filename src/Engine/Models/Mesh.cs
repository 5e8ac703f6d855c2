namespace Figwick.Engine;

/// <summary>A solid shape of size 1: positions, normals and triangles.</summary>
sealed class Mesh(string name, Vector3[] positions, Vector3[] normals, ushort[] indices)
{
    internal string Name { get; } = name;
    internal Vector3[] Positions { get; } = positions;
    internal Vector3[] Normals { get; } = normals;
    internal ushort[] Indices { get; } = indices;
    /// <summary>The graphics card's name for it; 0 until it is first drawn.</summary>
    internal uint Handle;
}
