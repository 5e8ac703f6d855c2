namespace Figwick.Figures;

/// <summary>A colour that a kind of figure can be painted in.</summary>
public sealed class RepaintColorSlot
{
    [Needed] public int position { get; init; }
    /// <summary>Above 0. Players gather colours by this number, whatever the kind.</summary>
    [Key] public int id { get; init; } = -1;
    /// <summary>In rainbow coins.</summary>
    [Needed] public int cost { get; init; }
    /// <summary>Can be bought only by players who have come across it before.</summary>
    public bool rare { get; init; }
    /// <summary>Ends in the two letters of a resolution, "1x" for example.</summary>
    [Needed] public string texturePath { get; init; } = "";
    public string texturePathScaled =>
        texturePath.Length < 2 ? texturePath : texturePath.Replace(texturePath[^2..], SpritePlatform.Current);
    [Needed] public string colorSprite { get; init; } = "";
    /// <summary>What other content calls it: "Gnarbo-yeti".</summary>
    public string name => colorSprite[(colorSprite.IndexOf('/') + 1)..];

    public RepaintColorSlot() { }

    public RepaintColorSlot(int position, int id)
    {
        this.position = position;
        this.id = id;
    }
}
