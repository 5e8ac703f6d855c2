namespace Figwick.Economy;

/// <summary>Lies in the streets during a flash sale, and makes the hero faster or slower for a while.</summary>
public sealed class FlashSaleBoostPickup : CityPickup
{
    public enum BoostType { Normal, Negative }

    public BoostType boostType;

    protected override void PlayerCollected() => CityController.instance?.cityCharacter.CollectedFlashSaleBoost(boostType);
}
