namespace Figwick.Versus;

/// <summary>Another player's request, which slides in wherever the player is.</summary>
public sealed class MVKRequestFlag : Component
{
    static readonly WorldValue<bool> _isInviteScreenActive = new();

    /// <summary>Presses belong to its window meanwhile.</summary>
    public static bool isInviteScreenActive { get => _isInviteScreenActive.Value; set => _isInviteScreenActive.Value = value; }

    public static void ShowInvite(BattleRequest request) { }
    public static void ShowInvite(FriendRequest request) { }
}
