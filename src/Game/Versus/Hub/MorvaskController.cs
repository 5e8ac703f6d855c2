namespace Figwick.Versus;

/// <summary>The hub of the versus mode.</summary>
public static class MorvaskController
{
    public const string SceneName = "MorvaskMode";

    static readonly WorldValue<BattleRequest?> _initBattleRequest = new();

    /// <summary>To be taken up when the hub's scene starts.</summary>
    public static BattleRequest? initBattleRequest { get => _initBattleRequest.Value; set => _initBattleRequest.Value = value; }
}
