namespace Figwick.Engine;

public sealed partial class Label
{
    /// <summary>In pixels.</summary>
    const float LargeLetters = 100;

    readonly TextPicture _picture = new();
    TextStyle _style = TextStyle.Default;
    bool _ownsStyle, _isPainted, _hasOwnColors;
    int _styleVersion;
    Matrix4x4 _lastPlace;
    float _lastScale, _paintedScale;

    /// <summary>Shared with all labels that have the same.</summary>
    public TextStyle Style
    {
        get
        {
            // Whoever asks for the style may give it to other labels, so this label must no longer change it.
            _ownsStyle = false;
            return _style;
        }
        set
        {
            _ownsStyle = false;
            if (ReferenceEquals(value, _style)) return;
            _style = value;
            _isPainted = false;
        }
    }

    /// <summary>A copy of the style for this label alone, made when first asked for.</summary>
    [NotContent]
    public TextStyle OwnStyle
    {
        get
        {
            if (!_ownsStyle) _style = _style.Copy();
            _ownsStyle = true;
            return _style;
        }
    }

    /// <summary>Of the letters' faces; its alpha is that of the whole label.</summary>
    public Color Color
    {
        get;
        set
        {
            // Marked words keep their colour, so that of the others must be painted.
            if (_hasOwnColors && value.WithAlpha(1) != field.WithAlpha(1)) _isPainted = false;
            field = value;
        }
    } = Color.White;

    /// <summary>Covers the label by the strength of its alpha: opaque white makes it all white.</summary>
    public Color Flash { get; set; } = Color.Clear;

    /// <summary>Hides the characters from this one on; the bounds stay those of the whole text.</summary>
    public int VisibleCharacters
    {
        get;
        set
        {
            if (value != field) _isPainted = false;
            field = value;
        }
    } = int.MaxValue;

    void DropPicture()
    {
        _picture.Dispose();
        _isPainted = false;
    }

    internal override void Draw(Painter painter)
    {
        TextLayout layout = Layout;
        if (Color.A <= 0 || layout.CharacterCount == 0 || !painter.Camera.Sees(Bounds)) return;
        Matrix4x4 place = Object.ToWorld;
        float pixels = PixelsPerUnit(painter.Camera, place.Translation);
        float scale = pixels * Math.Max(Along(place, 1, 0).Length(), Along(place, 0, 1).Length());
        if (scale * layout.FontSize < 1) return;
        if (Prepare(layout, place, scale, pixels)) SnapToPixels(painter.Camera, ref place, pixels);
        DrawLetters(painter, place);
        foreach (PlacedIcon icon in layout.Icons)
            if (icon.Character < VisibleCharacters) DrawIcon(painter, place, icon);
    }

    /// <summary>Paints if need be, and tells whether the label stands as still as in the last frame.</summary>
    /// <param name="usualScale">Of a label that nobody has made larger or smaller.</param>
    bool Prepare(TextLayout layout, in Matrix4x4 place, float scale, float usualScale)
    {
        bool rests = place == _lastPlace && scale == _lastScale;
        _lastPlace = place;
        _lastScale = scale;
        // Large letters take longer to paint than a frame. When they slam down or fly off, they are larger than usual only for a moment, so
        // they are painted at their usual size and stretched.
        if (!rests && usualScale * layout.FontSize > LargeLetters) scale = Math.Min(scale, usualScale);
        // While it grows or shrinks, a picture of about the right size will do.
        bool isSharp = rests ? scale == _paintedScale : scale < _paintedScale * 2 && scale * 3 > _paintedScale;
        if (_isPainted && isSharp && _styleVersion == _style.Version) return rests;
        _isPainted = true;
        _paintedScale = scale;
        _styleVersion = _style.Version;
        _picture.Paint(layout, _style, Letters, _hasOwnColors ? Color.WithAlpha(1) : Color.White, VisibleCharacters, scale);
        return rests;
    }

    static Vector3 Along(in Matrix4x4 place, float x, float y) => Vector3.TransformNormal(new(x, y, 0), place);

    static float PixelsPerUnit(Camera camera, Vector3 here) =>
        Math.Abs(camera.WorldToScreen(here + camera.Object.Right).X - camera.WorldToScreen(here).X);

    // Letters that stand between two pixels are blurred. While they move it doesn't show, and whole steps would.
    void SnapToPixels(Camera camera, ref Matrix4x4 place, float pixels)
    {
        if (!camera.Orthographic && !camera.FitsInterface || place.M12 != 0 || place.M21 != 0) return;
        Vector3 corner = camera.WorldToScreen(Vector3.Transform(TopLeft, place));
        place.Translation += camera.Object.Right * ((MathF.Round(corner.X) - corner.X) / pixels)
            + camera.Object.Up * ((MathF.Round(corner.Y) - corner.Y) / pixels);
    }

    /// <summary>Of the picture, as seen from the object.</summary>
    Vector3 TopLeft => new(Corner.X + _picture.Place.X, Corner.Y - _picture.Place.Y, 0);

    void DrawLetters(Painter painter, in Matrix4x4 place)
    {
        Vector3 topLeft = Vector3.Transform(TopLeft, place);
        Vector3 right = Along(place, _picture.Place.Width, 0), down = Along(place, 0, -_picture.Place.Height);
        Color light = _hasOwnColors ? Color.White : Color;
        uint flash = Flash.Plain;
        Span<Vertex> vertices = stackalloc Vertex[8];
        Fill(vertices[..4], _picture.Behind, Color.White.WithAlpha(Color.A).Premultiplied);
        Fill(vertices[4..], _picture.Faces, light.WithAlpha(Color.A).Premultiplied & 0xffffff);
        painter.Triangles(_picture.Texture!, vertices, [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7]);

        void Fill(Span<Vertex> corners, Rect uv, uint color)
        {
            corners[0] = new(topLeft, new(uv.X, uv.Y), color, flash);
            corners[1] = new(topLeft + right, new(uv.Right, uv.Y), color, flash);
            corners[2] = new(topLeft + right + down, new(uv.Right, uv.Top), color, flash);
            corners[3] = new(topLeft + down, new(uv.X, uv.Top), color, flash);
        }
    }

    void DrawIcon(Painter painter, in Matrix4x4 place, in PlacedIcon icon)
    {
        Color color = icon.IsTinted ? icon.Color ?? Color * _style.FaceColor : Color.White;
        Texture texture = icon.Sprite.Texture;
        painter.Quad(texture, place, FromObject(icon.Place), icon.Sprite.Uv, color.WithAlpha(Color.A), Flash);
    }
}
