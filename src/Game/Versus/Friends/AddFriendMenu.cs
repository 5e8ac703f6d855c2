namespace Figwick.Versus;

/// <summary>Takes a friend's code.</summary>
public sealed class AddFriendMenu : Component
{
#pragma warning disable CS0067
    public event Action? FriendAdded;
    public event Action? Canceled;
#pragma warning restore CS0067

    public void Init() { }
}
