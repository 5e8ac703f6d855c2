namespace Figwick.Versus;

/// <summary>Another player's invitation to a battle.</summary>
public sealed class MVKRequestFlag : Component
{
    static readonly WorldValue<bool> _isInviteScreenActive = new();

    /// <summary>Presses belong to its window meanwhile.</summary>
    public static bool isInviteScreenActive { get => _isInviteScreenActive.Value; set => _isInviteScreenActive.Value = value; }
}
