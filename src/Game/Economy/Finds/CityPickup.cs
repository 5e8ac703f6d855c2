namespace Figwick.Economy;

/// <summary>Something that the hero picks up by walking over it. Its collider lies on the layer "Pickup".</summary>
public abstract class CityPickup : Component
{
    public event Action? OnPlayerCollected;

    [NotContent]
    public bool collected { get; set; }

    /// <summary>The hero calls it for all that he touches, again and again; it counts once.</summary>
    public void Collected()
    {
        if (collected) return;
        collected = true;
        PlayerCollected();
        OnPlayerCollected?.Invoke();
    }

    /// <summary>Gives the player what the hero has picked up.</summary>
    protected abstract void PlayerCollected();

    protected override void OnEnabled() => collected = false;
}
