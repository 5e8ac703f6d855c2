namespace Figwick.Engine;

/// <summary>
/// Stretches only the middle of its sprite, so that panels, buttons and bars keep their corners. The sprite's symbol names
/// the widths to keep: <c>data-slice="left top right bottom"</c>.
/// </summary>
public class SlicedSprite : SizedSprite
{
    private protected override void Draw(Painter painter, Texture texture, Sprite sprite, Rect frame)
    {
        Vector4 border = sprite.Border;
        (float left, float right) = Fit(border.X, border.Z, Width);
        (float bottom, float top) = Fit(border.W, border.Y, Height);
        // Where the cuts are: as fractions of the size shown, and of the picture.
        ReadOnlySpan<float> x = [0, left, 1 - right, 1], y = [0, bottom, 1 - top, 1];
        ReadOnlySpan<float> u = [0, border.X / sprite.Size.X, 1 - border.Z / sprite.Size.X, 1];
        ReadOnlySpan<float> v = [0, border.W / sprite.Size.Y, 1 - border.Y / sprite.Size.Y, 1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                if (x[column + 1] <= x[column] || y[row + 1] <= y[row]) continue;
                Part(painter, texture, Cut(frame, Between(x, column, y, row)), CutPicture(sprite.Uv, Between(u, column, v, row)));
            }
    }

    /// <summary>Both borders as fractions; where there is no room for them, they shrink together.</summary>
    static (float First, float Last) Fit(float first, float last, float size)
    {
        float fit = Math.Max(size, first + last);
        return fit <= 0 ? (0, 0) : (first / fit, last / fit);
    }

    static Rect Between(ReadOnlySpan<float> x, int column, ReadOnlySpan<float> y, int row) =>
        new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]);
}
