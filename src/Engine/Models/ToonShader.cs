namespace Figwick.Engine;

/// <summary>Vinyl under a bright lamp: two steps with a hard edge, violet shadows, a highlight, and a thin rim of light.</summary>
sealed class ToonShader
{
    const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec4 color;
        uniform mat4 viewProjection;
        out vec4 facing;
        flat out vec3 paint;
        void main()
        {
            facing = vec4(normal, color.a) * 2.0 - 1.0;
            paint = color.rgb;
            gl_Position = vec4(position, 1.0) * viewProjection;
        }
        """;

    const string FragmentCode = """
        #version 330
        in vec4 facing;
        flat in vec3 paint;
        uniform vec3 lamp;
        uniform vec4 flash;
        uniform vec4 rim;
        uniform float opacity;
        out vec4 result;
        void main()
        {
            // Without a graphics card this takes a fifth of a frame, so it needs neither a root nor a curve.
            float light = dot(facing.xyz, lamp), gloss = light * light - 0.865 * dot(facing.xyz, facing.xyz);
            vec3 color = paint * mix(vec3(0.797, 0.761, 0.925), vec3(1.0), clamp(light * 16.7 + 0.33, 0.0, 1.0));
            color += (0.18 * step(facing.w, 0.25) + 0.16 * clamp(gloss * 26.6, 0.0, 1.0)) * step(0.0, light);
            color = mix(color, rim.rgb, rim.a * clamp(1.625 - 2.5 * facing.w, 0.0, 1.0));
            result = vec4(mix(min(color, 1.0), flash.rgb, flash.a), 1.0) * opacity;
        }
        """;

    readonly ShaderProgram _program = new(VertexCode, FragmentCode);

    internal void Use(Camera camera, SolidLook look)
    {
        _program.Use();
        _program.Set("viewProjection", camera.ViewProjection);
        // The lamp follows the viewer round the figure: upper left, a little in front.
        Vector3 view = camera.Object.Forward;
        Quaternion round = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(view.X, view.Z));
        _program.Set("lamp", Vector3.Transform(Vector3.Normalize(new(-0.45f, 0.75f, -0.6f)), round));
        _program.Set("flash", InLight(look.Flash, look.Light));
        _program.Set("rim", look.Rim);
        _program.Set("opacity", look.Opacity);
    }

    /// <summary>The flash that has the same effect as the given one and a dimming after it.</summary>
    static Color InLight(Color flash, float light)
    {
        float strength = 1 - (1 - flash.A) * light;
        return strength == 0 ? flash : Color.Lerp(Color.Black, flash, flash.A * light / strength).WithAlpha(strength);
    }
}
