namespace Figwick.Animation;

/// <summary>All that tells one person from another: a few colours, and a piece for each slot of the rig that isn't to stay empty.</summary>
public sealed class PersonLook : Resource
{
    public Color skin { get; init; } = Color.White;
    public Color hairColor { get; init; } = Color.White;
    public Color shirt { get; init; } = Color.White;
    public Color trousers { get; init; } = Color.White;

    public PuppetPiece head { get; init; } = new("head-round");
    public PuppetPiece eyes { get; init; } = new("eyes-dots");
    public PuppetPiece brows { get; init; } = new("brows-plain");
    public PuppetPiece mouth { get; init; } = new("mouth-smile");
    /// <summary>On the skin, under the eyes: freckles, a mask, a snout.</summary>
    public PuppetPiece mark { get; init; }
    public PuppetPiece beard { get; init; }
    public PuppetPiece specs { get; init; }
    public PuppetPiece hair { get; init; }
    public PuppetPiece hairBack { get; init; }
    /// <summary>The head as seen from behind, for those who run.</summary>
    public PuppetPiece nape { get; init; }
    public PuppetPiece hat { get; init; }
    public PuppetPiece body { get; init; } = new("body-jumper");
    public PuppetPiece print { get; init; }
    /// <summary>Behind the body: a cape, a tail, wings.</summary>
    public PuppetPiece back { get; init; }
    public PuppetPiece arms { get; init; } = new("arm");
    public PuppetPiece hands { get; init; } = new("hand");
    public PuppetPiece held { get; init; }
    public PuppetPiece legs { get; init; } = new("leg");
    public PuppetPiece shoes { get; init; } = new("shoe");
    /// <summary>Somebody small who floats beside the head.</summary>
    public PuppetPiece pal { get; init; }

    public PuppetPiece PieceFor(string slot) => slot switch
    {
        "Head" => head.Or(skin),
        "Eyes" => eyes,
        "Brows" => brows,
        "Mouth" => mouth,
        "Mark" => mark,
        "Beard" => beard.Or(hairColor),
        "Specs" => specs,
        "Hair" => hair.Or(hairColor),
        "HairBack" => hairBack.Or(hairColor),
        "Nape" => nape.Or(hairColor),
        "Hat" => hat,
        "Body" => body.Or(shirt),
        "Print" => print,
        "Back" => back,
        "ArmNear" or "ArmFar" => arms.Or(shirt),
        "HandNear" or "HandFar" => hands.Or(skin),
        "Held" => held,
        "LegNear" or "LegFar" => legs.Or(trousers),
        "ShoeNear" or "ShoeFar" => shoes,
        "Pal" => pal,
        "Shadow" => new("shadow"),
        _ => default,
    };
}
