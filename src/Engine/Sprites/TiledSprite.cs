namespace Figwick.Engine;

/// <summary>Repeats its sprite from the lower left corner on; the last ones are cut off.</summary>
public class TiledSprite : SizedSprite
{
    private protected override void Draw(Painter painter, Texture texture, Sprite sprite, Rect frame)
    {
        Vector2 tiles = Size / sprite.Size;
        for (int row = 0; row < tiles.Y; row++)
            for (int column = 0; column < tiles.X; column++)
            {
                var part = new Rect(0, 0, Math.Min(1, tiles.X - column), Math.Min(1, tiles.Y - row));
                var local = new Rect(column / tiles.X, row / tiles.Y, part.Width / tiles.X, part.Height / tiles.Y);
                Part(painter, texture, Cut(frame, local), CutPicture(sprite.Uv, part));
            }
    }
}
