/*
 * Builds tweens from a getter, a setter, an end and a duration, then ties each to its target
 * through Of. The getter and setter hold on to the target and go through its properties whenever
 * they are called.
 */
namespace Figwick.Engine;

/// <summary>Colours, fades and the like, killed by what they change: a sprite, a label, a sound source, a material.</summary>
public static class LookTweens
{
    extension(ITinted tinted)
    {
        // Writes alpha as well, so a FadeTo running on the same object competes with it.
        public Tween<Color> ColorTo(Color end, float seconds) =>
            Tween.To(() => tinted.Color, color => tinted.Color = color, end, seconds).Of(tinted);
        /// <summary>The alpha alone.</summary>
        public Tween<float> FadeTo(float end, float seconds) =>
            Tween.To(() => tinted.Color.A, alpha => tinted.Color = tinted.Color.WithAlpha(alpha), end, seconds).Of(tinted);
    }

    extension(Material material)
    {
        // Takes the present colour at each write, so other changes to red, green and blue survive
        // the fade.
        public Tween<float> FadeTo(string name, float end, float seconds) =>
            Tween.To(
                () => material.GetColor(name).A,
                alpha => material.SetColor(name, material.GetColor(name).WithAlpha(alpha)), end, seconds).Of(material);
    }

    public static Tween<float> WidthTo(this SizedSprite sprite, float end, float seconds) =>
        Tween.To(() => sprite.Width, width => sprite.Width = width, end, seconds).Of(sprite);

    public static Tween<float> VolumeTo(this AudioSource source, float end, float seconds) =>
        Tween.To(() => source.Volume, volume => source.Volume = volume, end, seconds).Of(source);
}
