namespace Figwick.Economy;

public sealed class FlashSaleController : Component
{
    static readonly Living<FlashSaleController> _instance = new();

    /// <summary>None outside the cities.</summary>
    public static FlashSaleController? instance => _instance.Value;
    public static bool IsOn => instance is { FlashSaleActive: true };
    /// <summary>Its introduction counts too.</summary>
    public static bool IsOnOrNear => IsOn || instance is { IntroSequenceActive: true };

    public bool FlashSaleActive { get; private set; }
    public bool IntroSequenceActive { get; private set; }

    public event Action? FlashSaleStarted, FlashSaleEnded;

    public void OnFlashSaleStarted()
    {
        FlashSaleActive = true;
        FlashSaleStarted?.Invoke();
    }

    public void OnFlashSaleEnded()
    {
        FlashSaleActive = false;
        FlashSaleEnded?.Invoke();
    }

    protected override void OnCreated() => _instance.Value = this;
}
