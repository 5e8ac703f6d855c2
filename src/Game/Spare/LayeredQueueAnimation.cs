namespace Figwick.Spare;

/// <summary>Lets a clip follow the one-shot clip that its object begins with.</summary>
public sealed class LayeredQueueAnimation : Component
{
    public string queueAnimation = "";

    protected override void OnStart() => GetComponent<LayeredControllerKit>()!.AddToQueue(queueAnimation);
}
