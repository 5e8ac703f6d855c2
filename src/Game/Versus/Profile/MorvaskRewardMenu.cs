namespace Figwick.Versus;

/// <summary>After a battle: what it brought flies into purse and rank bar, and levels are celebrated.</summary>
public sealed class MorvaskRewardMenu : Component
{
    /// <summary>It is closing, or closed.</summary>
    public bool outroing => true;
    public bool outroFinished => true;

    public void Init() { }
}
