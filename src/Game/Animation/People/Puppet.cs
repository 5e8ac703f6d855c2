namespace Figwick.Animation;

/// <summary>A person on the shared rig. Clips move slots, never pictures; the look says what each slot wears.</summary>
public sealed class Puppet : LayeredAnimatorKit
{
    public const string NeutralFace = "neutral";

    static readonly string[] _headSlots = ["Head", "Eyes", "Brows", "Mouth", "Mark", "Beard", "Specs", "Hair", "HairBack", "Hat"];

    /// <summary>The faces that everybody can make.</summary>
    public static IReadOnlyList<string> Faces { get; } = [NeutralFace, "happy", "cross", "surprised", "sad"];

    public PersonLook? look { get; set { field = value; Dress(); } }
    public string face { get; set { field = value; Dress(); } } = NeutralFace;

    [NotContent]
    public bool isMouthOpen
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (GetSpriteByName("Mouth") is LayeredSpriteKit mouth) GivePictureTo(mouth);
        }
    }

    /// <summary>False in the interface, where a person stands on nothing.</summary>
    public bool hasShadow = true;
    /// <summary>Shows the head alone, with all that it wears, for a portrait too small to hold more.</summary>
    public bool isOnlyHead;

    protected override void GivePictureTo(LayeredSpriteKit sprite)
    {
        string slot = sprite.layer!.name;
        bool isHidden = slot == "Shadow" && !hasShadow || isOnlyHead && !_headSlots.Contains(slot);
        PuppetPiece piece = look is null || isHidden ? default : look.PieceFor(slot);
        string variant = isMouthOpen && slot == "Mouth" ? "open" : face;
        sprite.SetPicture(piece.Name is null ? null : PictureOf(piece.Name, variant), piece.Paint ?? Color.White);
    }

    // "eyes-keen.happy" is the piece's own way to look happy, "eyes.happy" that of its whole kind; most pieces have neither.
    Sprite? PictureOf(string piece, string variant)
    {
        SpriteCollection sheet = spriteCollection!;
        if (variant == NeutralFace) return sheet.Find(piece);
        string own = $"{piece}.{variant}", common = $"{piece.Split('-')[0]}.{variant}";
        if (sheet.Has(own)) return sheet.Find(own);
        return sheet.Find(sheet.Has(common) ? common : piece);
    }

    void Dress()
    {
        foreach (LayeredAbstractSprite sprite in sprites) GivePictureTo((LayeredSpriteKit)sprite);
        GoToCurrentFrameForced();
    }
}
