namespace Figwick.Story;

/// <summary>While its object is active, achievements wait to be announced: the banner would cover what is shown, or give it away.</summary>
public sealed class HoldsAchievements : Component
{
    static readonly WorldValue<int> _count = new();

    public static bool Any => _count.Value > 0;

    protected override void OnEnabled() => _count.Value++;
    protected override void OnDisabled() => _count.Value--;
}
