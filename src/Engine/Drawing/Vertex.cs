using System.Runtime.InteropServices;

namespace Figwick.Engine;

/// <summary>A corner of a flat thing, in world space, as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct Vertex(Vector3 position, Vector2 uv, uint color, uint flash)
{
    internal Vector3 Position = position;
    internal Vector2 Uv = uv;
    /// <summary>Multiplies the texture; <see cref="Color.Premultiplied"/>.</summary>
    internal uint Color = color;
    /// <summary>Its red, green and blue cover the picture by the strength of its alpha; not premultiplied.</summary>
    internal uint Flash = flash;
}
