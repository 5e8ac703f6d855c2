using SkiaSharp;

namespace Figwick.Engine;

/// <summary>
/// The sprites of one SVG file, drawn into one texture at the window's scale, so that they are crisp; photographs and
/// backdrops have textures of their own. Headless only their sizes are read.
/// </summary>
public sealed class SpriteCollection : Resource
{
    /// <summary>
    /// After this many releases without being shown, a sheet lets go of its pixels. Each change of scene brings two, and a player who has
    /// been in a shop comes back to the street.
    /// </summary>
    const int MostIdleReleases = 3;

    readonly SpriteSheet _sheet;
    readonly Sprite[] _sprites, _drawn;
    readonly Dictionary<string, Sprite> _byName = [];
    readonly Dictionary<string, SpriteClip> _clips = [];
    readonly HashSet<string> _missed = [];
    readonly Dictionary<Sprite, SpriteAtlas> _read = [];
    readonly HashSet<string> _scenesShownIn = [];
    Texture? _texture;
    Task<SpriteAtlas>? _drawing;
    /// <summary>
    /// Pixels a unit: of the shared texture, even while it is still being drawn, and of the sprites with textures of their own.
    /// </summary>
    float _scale, _scaleApart;
    /// <summary>How many releases there have been since one of the sprites was last shown or prepared.</summary>
    int _idleReleases;

    SpriteCollection(string file)
    {
        _sheet = new SpriteSheet(file);
        _sprites = new Sprite[_sheet.Count];
        _scaleApart = WantedScale;
        for (int i = 0; i < _sprites.Length; i++)
        {
            _sprites[i] = _sheet.Describe(this, i);
            _byName.Add(_sprites[i].Name, _sprites[i]);
            // A roster of figures takes seconds to photograph, and few of them are ever seen in one run.
            if (_sheet.IsApart(i)) _sprites[i].OwnTexture = TextureOf(_sprites[i], _sheet.IsPhotograph(i) ? Photograph.Scale : _scaleApart);
        }
        _drawn = Array.FindAll(_sprites, static sprite => sprite.OwnTexture is null);
        Painter.Running?.PrepareLater(this);
    }

    internal static SpriteCollection? Load(string file) => File.Exists(file) ? new(file) : null;

    public IReadOnlyList<Sprite> Sprites => _sprites;

    public bool Has(string name) => _byName.ContainsKey(name);

    /// <summary>Null for a name that is empty or unknown.</summary>
    public Sprite? Find(string name)
    {
        if (_byName.TryGetValue(name, out Sprite? sprite)) return sprite;
        if (name.Length > 0 && _missed.Add(name)) Log.Info($"There is no sprite \"{name}\" in {Name}");
        return null;
    }

    public Sprite? Find(int number) => (uint)number < (uint)_sprites.Length ? _sprites[number] : null;

    internal Sprite? NightSpriteOf(Sprite sprite) => _byName.GetValueOrDefault(sprite.Name + "_Night");

    /// <summary>The sprites "NAME.1", "NAME.2" and so on, one after the other.</summary>
    internal SpriteClip? FindClip(string name)
    {
        if (_clips.TryGetValue(name, out SpriteClip? clip)) return clip;
        var frames = new List<Sprite>();
        while (_byName.TryGetValue($"{name}.{frames.Count + 1}", out Sprite? frame)) frames.Add(frame);
        if (frames.Count == 0) return null;
        (float rate, bool loops) = _sheet.Clip(frames[0].Number);
        return _clips[name] = new(name, [.. frames], rate, loops);
    }

    /// <summary>Lets go of the pixels. They are drawn again when they are next needed.</summary>
    public void Release()
    {
        foreach (Sprite sprite in _sprites) sprite.OwnTexture?.Release();
        _texture?.Release();
        _texture = null;
        _drawing?.ContinueWith(static unseen => unseen.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        _drawing = null;
        _scale = 0;
        _read.Clear();
    }

    /// <summary>
    /// Lets go of the pixels when no scene has shown them for a while. The garbage collector can't: databases hold on to all their sheets.
    /// </summary>
    internal void ReleaseIfIdle()
    {
        if (++_idleReleases > MostIdleReleases) Release();
    }

    /// <summary>
    /// A scene that is about to load will show what it has shown on earlier visits. What has been let go of that is drawn again now: a
    /// battle would else halt at the first spark, until the sheet with the sparks is there.
    /// </summary>
    internal void PrepareFor(string scene)
    {
        if (_scenesShownIn.Contains(scene)) Prepare();
    }

    /// <summary>Begins to draw what has been let go, for it will be seen. Nothing happens without a window.</summary>
    public void Prepare()
    {
        _idleReleases = 0;
        if (_texture is not null || _drawing is not null || _drawn.Length == 0 || Painter.Running is not { } painter) return;
        Draw();
        painter.SendAhead(this);
    }

    /// <summary>Its own one or the shared one. Whoever shows the sprite asks for it each time, which keeps the pictures here.</summary>
    internal Texture TextureFor(Sprite sprite)
    {
        // Notes the scene only when it may be a new one: each change of scene brings a release, and this is called for each sprite in each
        // frame.
        if (_idleReleases > 0 || _scenesShownIn.Count == 0) _scenesShownIn.Add(Scenes.ActiveName);
        _idleReleases = 0;
        if (sprite.OwnTexture is null) return Texture;
        if (_scaleApart != WantedScale) FitApart();
        return sprite.OwnTexture;
    }

    /// <summary>All but the photographs follow the window's size: taking those again would hold up the game.</summary>
    void FitApart()
    {
        _scaleApart = WantedScale;
        foreach (Sprite sprite in _sprites)
        {
            if (sprite.OwnTexture is not { } old || _sheet.IsPhotograph(sprite.Number)) continue;
            old.Release();
            sprite.OwnTexture = TextureOf(sprite, _scaleApart);
        }
    }

    internal Texture Texture
    {
        get
        {
            bool isGone = _texture is { IsOnCard: false, Pixels: null };
            if (_drawing is null && (isGone || WantedScale != _scale)) Draw();
            // When the window changes its size, the old picture serves until the new one is ready.
            if (_drawing is not null && (_texture is null || isGone || _drawing.IsCompleted)) Show(_drawing.Result);
            return _texture!;
        }
    }

    internal bool IsBeingDrawn => _drawing is { IsCompleted: false };
    /// <summary>A new picture waits to be shown.</summary>
    internal bool IsDrawn => _drawing is { IsCompletedSuccessfully: true };

    float WantedScale => _sheet.OwnScale ?? Screen.Scale;

    void Draw()
    {
        float scale = _scale = WantedScale;
        _drawing = Background.Run(() =>
        {
            SpriteAtlas atlas = _sheet.Draw(scale, Array.ConvertAll(_drawn, static sprite => sprite.Number));
            return _sheet.OwnScale is null ? atlas : atlas.WithMipmaps();
        });
    }

    void Show(SpriteAtlas atlas)
    {
        _drawing = null;
        (float width, float height) = (atlas.Pixels.Width, atlas.Pixels.Height);
        if (_texture is not null) Painter.Running?.ReleaseLater(_texture);
        _texture = new Texture(atlas.Pixels.Width, atlas.Pixels.Height)
        {
            Name = Name, Pixels = atlas.Pixels, Mipmaps = atlas.Mipmaps, IsForOneWindow = true,
        };
        for (int i = 0; i < _drawn.Length; i++)
        {
            SKRectI place = atlas.Places[i];
            _drawn[i].Uv = new(place.Left / width, place.Top / height, place.Width / width, place.Height / height);
        }
    }

    /// <summary>For models and whoever else wants a picture of its own.</summary>
    internal Texture TextureOf(Sprite sprite, float scale)
    {
        var size = new SKSizeI((int)MathF.Round(sprite.Size.X * scale), (int)MathF.Round(sprite.Size.Y * scale));
        // One photograph serves from a badge to a full page, and its fine lines would break up when it is shown small.
        return new(size.Width, size.Height)
        {
            Name = sprite.Name, Draw = () => DrawAlone(sprite, scale), MakesMipmaps = _sheet.IsPhotograph(sprite.Number),
        };
    }

    SKBitmap DrawAlone(Sprite sprite, float scale)
    {
        SpriteAtlas atlas = _sheet.Draw(scale, sprite.Number);
        SKBitmap picture = atlas.Cut(0);
        atlas.Pixels.Dispose();
        using SKBitmap? photograph = _sheet.Photograph(sprite.Number);
        if (photograph is null) return picture;
        using var canvas = new SKCanvas(picture);
        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        using var paint = new SKPaint { BlendMode = _sheet.StaysInside(sprite.Number) ? SKBlendMode.SrcATop : SKBlendMode.SrcOver };
        canvas.DrawBitmap(photograph, SKRect.Create(picture.Width, picture.Height), sampling, paint);
        return picture;
    }

    internal Color ColorAt(Sprite sprite, Vector2 point)
    {
        // The picture is drawn at its own size, so that the answer is the same in every window, and without one.
        if (!_read.TryGetValue(sprite, out SpriteAtlas? picture)) _read[sprite] = picture = _sheet.Draw(1, sprite.Number);
        SKRectI place = picture.Places[0];
        int x = Math.Clamp((int)(point.X * place.Width), 0, place.Width - 1);
        int y = Math.Clamp((int)((1 - point.Y) * place.Height), 0, place.Height - 1);
        SKColor color = picture.Pixels.GetPixel(place.Left + x, place.Top + y);
        return new(color.Red / 255f, color.Green / 255f, color.Blue / 255f, color.Alpha / 255f);
    }
}

/// <summary>Sprites shown one after the other, so many a second.</summary>
sealed record SpriteClip(string Name, Sprite[] Frames, float Rate, bool Loops);
