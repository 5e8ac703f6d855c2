using System.Text;
using Raylib_cs;

namespace Figwick.Engine;

/// <summary>
/// A vertex and a fragment shader (GLSL 330), with its uniforms by name. Matrices arrive as they are here, for row vectors:
/// write <c>position * matrix</c>, and <c>1.0</c> for a float: NVIDIA's compiler refuses <c>min(x, 1)</c>. Each window needs its own.
/// </summary>
sealed unsafe class ShaderProgram
{
    readonly uint _handle;
    readonly Dictionary<string, int> _locations = [];

    internal ShaderProgram(string vertexCode, string fragmentCode)
    {
        fixed (byte* vertex = Encoding.UTF8.GetBytes(vertexCode + "\0"))
        fixed (byte* fragment = Encoding.UTF8.GetBytes(fragmentCode + "\0"))
            _handle = Rlgl.LoadShaderCode((sbyte*)vertex, (sbyte*)fragment);
        // The reason stands in the log that the compiler of the graphics card writes to the console.
        if (_handle == 0 || _handle == Rlgl.GetShaderIdDefault()) throw new InvalidOperationException("A shader doesn't compile");
    }

    /// <summary>What is set and drawn from now on goes through this program.</summary>
    internal void Use() => Rlgl.EnableShader(_handle);

    internal void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);
    internal void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);
    internal void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);
    internal void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);
    internal void Set(string name, Color value) => Set(name, &value, ShaderUniformDataType.Vec4);
    internal void Set(string name, in Matrix4x4 value) => Rlgl.SetUniformMatrix(Location(name), value);

    void Set(string name, void* value, ShaderUniformDataType type) => Rlgl.SetUniform(Location(name), value, (int)type, 1);

    int Location(string name)
    {
        if (_locations.TryGetValue(name, out int location)) return location;
        fixed (byte* text = Encoding.UTF8.GetBytes(name + "\0")) location = Rlgl.GetLocationUniform(_handle, (sbyte*)text);
        return _locations[name] = location;
    }
}
