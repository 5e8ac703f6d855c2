namespace Figwick.Versus;

/// <summary>Who wants to fight, and who wants to be friends. In the hub and on the communicator.</summary>
public sealed class InviteMenu : Component
{
    /// <summary>Each time that the list is shown.</summary>
    public void Init() { }
}
