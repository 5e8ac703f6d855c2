namespace Figwick.Economy;

public sealed class FlashSaleSettings : Resource
{
    // The hero's pace during a sale, in units a second.
    public float moveSpeedBase { get; init; }
    public float moveSpeedBoost { get; init; }
    public float moveSpeedSlowDown { get; init; }

    // In seconds.
    public float boostDuration { get; init; }
    public float slowDownDuration { get; init; }
}
