/*
 * Supplies the components, records and plain classes that the content in these tests names and
 * fills. Their fields, initial values and attributes are the rules under test, so changing one can
 * change which content passes ContentCheck and what a loaded object holds.
 */
namespace Figwick.Engine.Tests;

/// <summary>
/// A field such as prize, which can't be null and has no initial value, must be given by content.
/// spare may be null and lamps starts as an empty list, so both can be left out.
/// </summary>
public sealed class Panel : Component
{
    public SceneObject header;
    public Lamp confirm;
    public Lamp? spare;
    public List<Lamp> lamps = [];
    public Gem prize;
    public SceneObject popup;
    public List<Offer> offers { get; init; } = [new() { price = 7 }];
    public Margins margins { get; init; } = new();
    public int presses;
    public string titleKey = "", iconSprite = "", soundPath = "";
    [OperationName(typeof(InterfaceItem))] public string closes = "";
    [MustSend("gone", "death")] public Animator? body;
    [MustSend("hit")] public string attack = "";

    public event Action? Closed;
    public int Listeners => Closed?.GetInvocationList().Length ?? 0;

    public void Press() => presses++;
    public void Press(string by) => presses += by == "twice" ? 2 : 1;
    public void Fold(int times) => presses = times;
}

public sealed class Lamp : Component
{
    float _glow = 1;

    public Color color { get; set; } = Color.White;
    public string label = "";
    public Span2 span;
    public LayerMask seen;
    public Mood mood;
    /// <summary>
    /// Gives glow * 10 until something above 0 is set, and so follows later changes of glow.
    /// </summary>
    public float reach { get => field > 0 ? field : glow * 10; set; }
    public float glow { get => _glow; set => _glow = Math.Clamp(value, 0, 1); }
    public int state { get; private set; }
    [NotContent] public string secret = "";

    public void Wear() => state++;
}

public enum Mood { Calm, Angry }
public record struct Span2(float min, float max);

public sealed class Margins
{
    public int left = 1, right = 2;
}

public class Offer
{
    public int price;
    public string text = "";
}

public sealed class BigOffer : Offer
{
    public int[] steps = [];
    public int giftReward = -1;
}

public class Gem : Resource
{
    public int worth = 5;
    public Gem? next;
    public List<string> tags = [];
    public List<Offer> offers = [];
}

public sealed class RareGem : Gem
{
    public float shine;
}

public enum PetKind { None, Cat, Dog }

public sealed class Pet : Resource
{
    [Key] public int uid = -1;
    /// <summary>
    /// HasAll asks for records of the kinds themselves: with two Cats, the check misses a Dog.
    /// </summary>
    [Key(HasAll = true)] public PetKind kind;
    [ReadBy(PetKind.Dog), In("Audio/SFX/")] public string squeak = "";
}
