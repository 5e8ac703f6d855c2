namespace Figwick.Engine;

/// <summary>Vinyl under a bright lamp: two steps with a hard edge, violet shadows, a highlight, a thin rim of light, and outlines.</summary>
sealed class ToonShader
{
    const string VertexCode = """
        #version 330
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec3 normal;
        layout(location = 2) in vec4 outward;
        layout(location = 3) in vec4 color;
        layout(location = 4) in vec4 flash;
        layout(location = 5) in vec4 rim;
        uniform mat4 viewProjection;
        uniform vec2 halfPicture;
        uniform float outline;
        out vec3 place;
        out vec3 facing;
        out vec4 paint;
        out vec4 cover;
        out vec4 edge;
        void main()
        {
            place = position;
            facing = normal;
            paint = color;
            cover = flash;
            edge = rim;
            gl_Position = vec4(position, 1) * viewProjection;
            if (outline > 0)
            {
                // Pushed out on the screen, so that near and far lines are equally wide.
                vec2 direction = (vec4(outward.xyz * 2 - 1, 0) * viewProjection).xy * halfPicture;
                direction /= max(length(direction), 0.0001);
                gl_Position.xy += direction * outline * outward.w / halfPicture * gl_Position.w;
            }
        }
        """;

    const string FragmentCode = """
        #version 330
        in vec3 place;
        in vec3 facing;
        in vec4 paint;
        in vec4 cover;
        in vec4 edge;
        uniform vec3 eye;
        uniform vec3 lamp;
        uniform float outline;
        uniform float strength;
        out vec4 result;
        void main()
        {
            const vec3 ink = vec3(0.137, 0.086, 0.227);
            vec3 color = ink;
            if (outline == 0)
            {
                vec3 n = normalize(facing);
                float light = dot(n, lamp);
                float away = 1 - dot(n, normalize(eye - place));
                float tone = mix(0.62, 1, smoothstep(-0.02, 0.04, light));
                color = paint.rgb * mix(vec3(0.55, 0.45, 0.9), vec3(1), tone) * mix(0.9, 1, tone);
                color += 0.18 * step(0.75, away) * step(0, light) + 0.16 * smoothstep(0.93, 0.95, light);
                color = mix(color, edge.rgb, edge.a * smoothstep(0.35, 0.75, away));
                // The last pixel before the body turns away goes over into its outline.
                color = mix(ink, color, clamp((1 - away) / fwidth(away), 0, 1));
            }
            result = vec4(mix(color, cover.rgb, cover.a), 1) * paint.a * strength;
        }
        """;

    readonly ShaderProgram _program = new(VertexCode, FragmentCode);

    internal void Use(Camera camera)
    {
        _program.Use();
        _program.Set("viewProjection", camera.ViewProjection);
        _program.Set("halfPicture", camera.Pixels.Size / 2);
        _program.Set("eye", camera.Object.Position);
        // The lamp follows the viewer round the figure: upper left, a little in front.
        Vector3 view = camera.Object.Forward;
        Quaternion round = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(view.X, view.Z));
        _program.Set("lamp", Vector3.Transform(Vector3.Normalize(new(-0.45f, 0.75f, -0.6f)), round));
    }

    /// <summary>In pixels; 0 draws the bodies.</summary>
    internal void SetOutline(float width, float strength = 1)
    {
        _program.Set("outline", width);
        _program.Set("strength", strength);
    }
}
