namespace Figwick.Engine;

/// <summary>Colours, fades and the like, killed by what they change: a sprite, a label, a sound source, a material.</summary>
public static class LookTweens
{
    extension(ITinted tinted)
    {
        public Tween<Color> ColorTo(Color end, float seconds) =>
            Tween.To(() => tinted.Color, color => tinted.Color = color, end, seconds).Of(tinted);
        /// <summary>The alpha alone.</summary>
        public Tween<float> FadeTo(float end, float seconds) =>
            Tween.To(() => tinted.Color.A, alpha => tinted.Color = tinted.Color.WithAlpha(alpha), end, seconds).Of(tinted);
    }

    extension(Material material)
    {
        public Tween<Color> ColorTo(string name, Color end, float seconds) =>
            Tween.To(() => material.GetColor(name), color => material.SetColor(name, color), end, seconds).Of(material);
        public Tween<float> FadeTo(string name, float end, float seconds) =>
            Tween.To(
                () => material.GetColor(name).A,
                alpha => material.SetColor(name, material.GetColor(name).WithAlpha(alpha)), end, seconds).Of(material);
        public Tween<float> NumberTo(string name, float end, float seconds) =>
            Tween.To(() => material.GetNumber(name), value => material.SetNumber(name, value), end, seconds).Of(material);
    }

    /// <summary>Writes a new text letter by letter.</summary>
    public static Tween<float> TextTo(this Label label, string text, float seconds)
    {
        label.Text = text;
        return Tween.To(() => 0, Show, 1, seconds).From(0).Of(label);

        void Show(float part) => label.VisibleCharacters = part >= 1 ? int.MaxValue : (int)(part * label.CharacterCount);
    }

    public static Tween<float> WidthTo(this SizedSprite sprite, float end, float seconds) =>
        Tween.To(() => sprite.Width, width => sprite.Width = width, end, seconds).Of(sprite);

    public static Tween<float> VolumeTo(this AudioSource source, float end, float seconds) =>
        Tween.To(() => source.Volume, volume => source.Volume = volume, end, seconds).Of(source);
}
