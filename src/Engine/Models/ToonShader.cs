namespace Figwick.Engine;

/// <summary>Vinyl under a bright lamp: two steps with a hard edge, violet shadows, a highlight, a thin rim of light, and outlines.</summary>
sealed class ToonShader
{
    const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec4 normal;
        layout(location = 2) in vec4 outward;
        layout(location = 3) in vec4 color;
        uniform mat4 viewProjection;
        uniform vec2 halfPicture;
        uniform vec4 eye;
        uniform float outline;
        uniform float soft;
        out vec4 facing;
        flat out vec4 paint;
        void main()
        {
            facing = normal;
            paint = color;
            if (outline == 0)
            {
                gl_Position = vec4(position, 1) * viewProjection;
                return;
            }
            // A little deeper than the body, so that parts which merely touch grow together without a line.
            vec3 behind = position - normalize(eye.xyz - position * eye.w) * 0.03 * outward.w;
            gl_Position = vec4(behind, 1) * viewProjection;
            // Pushed out on the screen, so that near and far lines are equally wide.
            vec2 direction = (vec4(outward.xyz * 2 - 1, 0) * viewProjection).xy * halfPicture;
            direction /= max(length(direction), 0.0001);
            gl_Position.xy += direction * (outline * outward.w + soft) / halfPicture * gl_Position.w;
            // What has no line of its own still gets a soft edge.
            paint.rgb = mix(color.rgb, vec3(0.137, 0.086, 0.227), outward.w);
        }
        """;

    const string FragmentCode = """
        #version 330
        in vec4 facing;
        flat in vec4 paint;
        uniform vec3 lamp;
        uniform vec4 flash;
        uniform vec4 rim;
        uniform float outline;
        uniform float alpha;
        out vec4 result;
        void main()
        {
            vec3 color = paint.rgb;
            if (outline == 0)
            {
                float light = dot(normalize(facing.xyz), lamp);
                float tone = mix(0.62, 1, smoothstep(-0.02, 0.04, light));
                color *= mix(vec3(0.55, 0.45, 0.9), vec3(1), tone) * mix(0.9, 1, tone);
                color += 0.18 * step(facing.w, 0.25) * step(0, light) + 0.16 * smoothstep(0.93, 0.95, light);
                color = mix(color, rim.rgb, rim.a * smoothstep(0.65, 0.25, facing.w));
            }
            result = vec4(mix(color, flash.rgb, flash.a), 1) * paint.a * alpha;
        }
        """;

    readonly ShaderProgram _program = new(VertexCode, FragmentCode);

    /// <summary><paramref name="eye"/> is a place, or a direction with 0 as its last part.</summary>
    internal void Use(Camera camera, Vector4 eye, SolidLook look)
    {
        _program.Use();
        _program.Set("viewProjection", camera.ViewProjection);
        _program.Set("halfPicture", camera.Pixels.Size / 2);
        _program.Set("eye", eye);
        // The lamp follows the viewer round the figure: upper left, a little in front.
        Vector3 view = camera.Object.Forward;
        Quaternion round = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(view.X, view.Z));
        _program.Set("lamp", Vector3.Transform(Vector3.Normalize(new(-0.45f, 0.75f, -0.6f)), round));
        _program.Set("flash", look.Flash);
        _program.Set("rim", look.Rim);
    }

    internal void DrawBodies() => Set(0, 0, 1);

    /// <summary>So many pixels wide; <paramref name="soft"/> is added to every edge.</summary>
    internal void DrawOutlines(float width, float soft, float alpha) => Set(width, soft, alpha);

    void Set(float outline, float soft, float alpha)
    {
        _program.Set("outline", outline);
        _program.Set("soft", soft);
        _program.Set("alpha", alpha);
    }
}
