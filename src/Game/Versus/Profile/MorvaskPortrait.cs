namespace Figwick.Versus;

/// <summary>One of the portraits on offer.</summary>
public sealed class MorvaskPortrait : Component
{
    [NotContent]
    public MorvaskPortraitUnlock unlockData { get; private set; }
}
