using System.Xml;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Figwick.Engine;

/// <summary>
/// The SVG file behind a collection: one symbol a sprite, with shared gradients beside them. It is drawn as a whole, at any
/// scale, into one atlas. Safe to draw on another thread.
/// </summary>
sealed class SpriteSheet
{
    /// <summary>Cards of any age take textures of this size.</summary>
    const int LargestSide = 8192;
    /// <summary>Pixels between two sprites, half of them for each, so that none bleeds into its neighbour.</summary>
    const int Gap = 2;
    const int LayoutsTried = 16;

    static readonly XNamespace _svg = "http://www.w3.org/2000/svg";

    readonly XElement _root;
    readonly XElement[] _symbols;
    readonly Vector2[] _sizes;

    internal SpriteSheet(string file)
    {
        _root = XDocument.Load(file, LoadOptions.SetLineInfo).Root!;
        if (_root.Name != _svg + "svg") throw Wrong(_root, $"Sprites stand in <svg xmlns=\"{_svg}\">");
        _symbols = [.. _root.Descendants(_svg + "symbol")];
        RefuseTwins();
        _sizes = new Vector2[_symbols.Length];
        for (int i = 0; i < _symbols.Length; i++)
        {
            _sizes[i] = SizeOf(_symbols[i]);
            // The place in the texture is a whole number of pixels, which is a hair off the frame's own proportions.
            _symbols[i].SetAttributeValue("preserveAspectRatio", "none");
        }
        OwnScale = Numbers(_root, "data-scale", 1)?[0];
    }

    // A gradient that has the name of a sprite would be drawn in its place, or not at all.
    void RefuseTwins()
    {
        var ids = new HashSet<string>();
        foreach (XElement element in _root.Descendants())
            if ((string?)element.Attribute("id") is { } id && !ids.Add(id))
                throw Wrong(element, $"There are two things with the id \"{id}\"");
    }

    Dictionary<string, XElement> Named => field ??=
        _root.Descendants().Where(static part => part.Attribute("id") is not null).ToDictionary(static part => part.Attribute("id")!.Value);

    /// <summary>What names a gradient or a shape that isn't there, and so is drawn without it.</summary>
    internal IEnumerable<(XElement Element, string Id)> FindBrokenLinks() => LinksIn(_root).Where(link => !Named.ContainsKey(link.Id));

    /// <summary>What is to be drawn inside itself, at once or by way of others.</summary>
    internal IEnumerable<(XElement Element, string Id)> FindRings()
    {
        return LinksIn(_root).Where(link => LeadsBack(link.Id, link.Element, []));

        bool LeadsBack(string id, XElement start, HashSet<string> seen) =>
            seen.Add(id) && Named.TryGetValue(id, out XElement? part)
            && (start.AncestorsAndSelf().Contains(part) || LinksIn(part).Any(next => LeadsBack(next.Id, start, seen)));
    }

    static IEnumerable<(XElement Element, string Id)> LinksIn(XElement part) =>
        from element in part.DescendantsAndSelf()
        from attribute in element.Attributes()
        where attribute.Value.StartsWith("url(#", StringComparison.Ordinal) || attribute.Name.LocalName == "href"
        select (element, attribute.Value.Replace("url(", "").Trim('#', ')'));

    /// <summary>Photographs of a part that their model hasn't got, which show all of it.</summary>
    internal IEnumerable<(XElement Element, string Part)> FindLostParts() =>
        from symbol in _symbols
        let part = (string?)symbol.Attribute("data-part")
        where part is not null && Resources.Load<SceneObject>((string?)symbol.Attribute("data-photo") ?? "")?.FindDescendant(part) is null
        select (symbol, part);

    internal int Count => _symbols.Length;
    /// <summary>Pixels a unit, for sprites that stand in the 3D world; else they follow the window.</summary>
    internal float? OwnScale { get; }

    internal Sprite Describe(SpriteCollection collection, int i)
    {
        XElement symbol = _symbols[i];
        string name = (string?)symbol.Attribute("id") ?? throw Wrong(symbol, "A sprite needs an id");
        float[] border = Numbers(symbol, "data-slice", 4) ?? new float[4];
        float[] pivot = Numbers(symbol, "data-pivot", 2) ?? UsualPivot(symbol);
        if (PhotographedPath(i) is { } path && !World.Current.Resources.HasAnything(path))
            throw Wrong(symbol, $"There is no prefab \"{path}\"");
        return new(collection, i, name, _sizes[i], new(pivot), new(border));
    }

    // For a sprite that names no pivot. Pieces that hang on joints are drawn around 0 0, so that their frames can be as tight as they like.
    float[] UsualPivot(XElement symbol) =>
        (string?)_root.Attribute("data-pivot") == "origin" && Numbers(symbol, "viewBox", 4) is [var x, var y, var width, var height]
            ? [-x / width, 1 + y / height]
            : [0.5f, 0.5f];

    /// <summary>Frames a second, if the sprite is the first frame of a clip, and whether that repeats.</summary>
    internal (float Rate, bool Loops) Clip(int i) =>
        (Numbers(_symbols[i], "data-rate", 1)?[0] ?? 12, (string?)_symbols[i].Attribute("data-loop") == "true");

    internal bool IsPhotograph(int i) => PhotographedPath(i) is not null;

    /// <summary>Has a texture of its own, made when it is first seen: it is large and rare, or one of many like it.</summary>
    internal bool IsApart(int i) => IsPhotograph(i) || (string?)_symbols[i].Attribute("data-apart") == "true";

    /// <summary>The photograph is cut off where the sprite has no drawing of its own behind it.</summary>
    internal bool StaysInside(int i) => (string?)_symbols[i].Attribute("data-inside") == "true";

    /// <summary>Takes the picture that a sprite is a photograph of; none for a drawn one, nor without a window.</summary>
    internal SKBitmap? Photograph(int i)
    {
        if (PhotographedPath(i) is not { } path || Resources.Load<SceneObject>(path) is not { } model) return null;
        float turn = Numbers(_symbols[i], "data-turn", 1)?[0] ?? 0;
        return Engine.Photograph.Take(model, _sizes[i], (string?)_symbols[i].Attribute("data-part"), turn).Texture.Pixels;
    }

    string? PhotographedPath(int i) => (string?)_symbols[i].Attribute("data-photo");

    /// <summary>Draws these sprites into one picture. Their places in it come in the same order.</summary>
    internal SpriteAtlas Draw(float scale, params int[] numbers)
    {
        SKRectI[] places;
        SKSizeI size;
        while (true)
        {
            (places, size) = Pack(numbers, scale);
            if (Math.Max(size.Width, size.Height) <= LargestSide) break;
            scale *= 0.9f;
        }
        // Most photographs have nothing drawn around them.
        if (!Array.Exists(numbers, i => _symbols[i].HasElements)) return new(Blank(size.Width, size.Height), places);
        SKBitmap pixels = Draw(Page(numbers, places, size), size.Width, size.Height);
        foreach (SKRectI place in places) RepeatEdges(pixels, place);
        return new(pixels, places);
    }

    /// <summary>A whole picture, stretched to so many pixels.</summary>
    internal static SKBitmap Draw(XElement picture, int width, int height)
    {
        picture.SetAttributeValue("width", width);
        picture.SetAttributeValue("height", height);
        SKBitmap pixels = Blank(width, height);
        using var svg = new SKSvg();
        using var canvas = new SKCanvas(pixels);
        canvas.DrawPicture(svg.FromSvg(picture.ToString(SaveOptions.DisableFormatting)));
        return pixels;
    }

    static SKBitmap Blank(int width, int height)
    {
        var pixels = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.Transparent);
        return pixels;
    }

    /// <summary>
    /// The first picture of a run takes half a second, nearly all of it for the compiler. So a small one that has a bit of
    /// everything is drawn while the window opens.
    /// </summary>
    internal static void WarmUp() => Background.Run(static () => Draw(XElement.Parse("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8" stroke-linejoin="round" stroke-linecap="round">
          <defs>
            <linearGradient id="a" x2="0" y2="1">
              <stop stop-color="#fff" /><stop offset="1" stop-color="#f00" stop-opacity=".5" />
            </linearGradient>
            <radialGradient id="b"><stop stop-color="#fff" /><stop offset="1" stop-color="#f00" /></radialGradient>
            <g id="c"><rect width="8" height="8" rx="2" fill="currentColor" /></g>
          </defs>
          <symbol id="d" viewBox="0 0 8 8">
            <use href="#c" color="#fff" />
            <path fill="url(#a)" stroke="#000" stroke-width="2" d="M0 0H4V4L2 6Q3 5 2 2C1 1 2 2 0 3A2 2 0 0 1 0 0Z" />
            <g transform="translate(1 2) rotate(3) scale(2)">
              <circle cx="2" cy="2" r="2" fill="url(#b)" /><ellipse cx="2" cy="2" rx="2" ry="1" />
            </g>
          </symbol>
          <use href="#d" x="0" y="0" width="8" height="8" />
        </svg>
        """), 8, 8));

    internal static Vector2 SizeOf(XElement picture)
    {
        float[] box = Numbers(picture, "viewBox", 4) ?? throw Wrong(picture, "A picture needs a viewBox");
        return new(box[2], box[3]);
    }

    XElement Page(int[] numbers, SKRectI[] places, SKSizeI size)
    {
        var page = new XElement(_root);
        page.SetAttributeValue("viewBox", $"0 0 {size.Width} {size.Height}");
        for (int i = 0; i < numbers.Length; i++)
            page.Add(new XElement(_svg + "use",
                new XAttribute("href", "#" + (string)_symbols[numbers[i]].Attribute("id")!),
                new XAttribute("x", places[i].Left), new XAttribute("y", places[i].Top),
                new XAttribute("width", places[i].Width), new XAttribute("height", places[i].Height)));
        return page;
    }

    /// <summary>The smallest atlas of several ways to lay them out, as a sheet stays in memory for as long as its scene.</summary>
    (SKRectI[] Places, SKSizeI Size) Pack(int[] numbers, float scale)
    {
        SKSizeI[] sizes = Array.ConvertAll(numbers, i => new SKSizeI(Pixels(_sizes[i].X), Pixels(_sizes[i].Y)));
        int[] order = [.. Enumerable.Range(0, sizes.Length).OrderByDescending(i => sizes[i].Height)];
        double side = Math.Sqrt(sizes.Sum(static size => (double)(size.Width + Gap) * (size.Height + Gap)));
        return Enumerable.Range(0, LayoutsTried).Select(i => LayOut(sizes, order, (int)(side * (0.8 + 0.06 * i))))
            .MinBy(static layout => (long)layout.Size.Width * layout.Size.Height);

        int Pixels(float units) => Math.Max(1, (int)MathF.Round(units * scale));
    }

    // The tallest first, each as far up as there is room.
    static (SKRectI[] Places, SKSizeI Size) LayOut(SKSizeI[] sizes, int[] order, int width)
    {
        var places = new SKRectI[sizes.Length];
        // How far down each column of pixels is taken.
        int[] taken = new int[Math.Max(width, sizes.Max(static size => size.Width) + Gap)];
        foreach (int i in order)
        {
            (int across, int down) = (sizes[i].Width + Gap, sizes[i].Height + Gap);
            (int x, int y) = (0, int.MaxValue);
            for (int left = 0; left + across <= taken.Length; left++)
            {
                bool isLikeLast = left > 0 && taken[left] == taken[left - 1];
                if (isLikeLast || taken[left] >= y) continue;
                int top = 0;
                foreach (int column in taken.AsSpan(left, across)) top = Math.Max(top, column);
                if (top < y) (x, y) = (left, top);
            }
            places[i] = SKRectI.Create(x + Gap / 2, y + Gap / 2, sizes[i].Width, sizes[i].Height);
            taken.AsSpan(x, across).Fill(y + down);
        }
        return (places, new(places.Max(static place => place.Right) + Gap / 2, taken.Max()));
    }

    /// <summary>A picture that fills its frame would else fade out at the edges when it is stretched.</summary>
    static unsafe void RepeatEdges(SKBitmap pixels, SKRectI place)
    {
        var at = (uint*)pixels.GetPixels();
        int row = pixels.RowBytes / sizeof(uint);
        for (int y = place.Top; y < place.Bottom; y++)
        {
            at[y * row + place.Left - 1] = at[y * row + place.Left];
            at[y * row + place.Right] = at[y * row + place.Right - 1];
        }
        for (int x = place.Left - 1; x <= place.Right; x++)
        {
            at[(place.Top - 1) * row + x] = at[place.Top * row + x];
            at[place.Bottom * row + x] = at[(place.Bottom - 1) * row + x];
        }
    }

    static float[]? Numbers(XElement element, string attribute, int count)
    {
        if ((string?)element.Attribute(attribute) is not { } text) return null;
        string[] parts = text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[parts.Length];
        for (int i = 0; i < parts.Length; i++)
            if (!ValueText.TryNumber(parts[i], out numbers[i])) throw Wrong(element, $"\"{parts[i]}\" is no number");
        return parts.Length == count ? numbers : throw Wrong(element, $"{attribute} takes {count} numbers");
    }

    static XmlException Wrong(XElement element, string what)
    {
        var line = (IXmlLineInfo)element;
        return new(what, null, line.LineNumber, line.LinePosition);
    }
}

/// <summary>One picture with many sprites, and where each of them is.</summary>
sealed record SpriteAtlas(SKBitmap Pixels, SKRectI[] Places) : IDisposable
{
    internal SKBitmap[] Mipmaps { get; private init; } = [];

    /// <summary>The graphics driver could make them, but only while the game waits.</summary>
    internal SpriteAtlas WithMipmaps() => this with { Mipmaps = Texture.MakeMipmaps(Pixels) };

    public void Dispose()
    {
        Pixels.Dispose();
        foreach (SKBitmap copy in Mipmaps) copy.Dispose();
    }

    internal SKBitmap Cut(int place)
    {
        using var part = new SKBitmap();
        Pixels.ExtractSubset(part, Places[place]);
        return part.Copy();
    }
}
