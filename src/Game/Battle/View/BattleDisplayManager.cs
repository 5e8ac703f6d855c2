namespace Figwick.Battle;

/// <summary>Texts that float over the figures.</summary>
public sealed class BattleDisplayManager : Component
{
    static readonly WorldValue<BattleDisplayManager?> _instance = new();

    public static BattleDisplayManager? instance => _instance.Value;

    public void ShowMessage(string message, BattleCharacter battleCharacter, bool autoSize = false) { }

    /// <summary>Where the interface's camera sees the figure, or its centre.</summary>
    public Vector3 GetPositionInGUICamera(BattleCharacter battleCharacter, bool useCenter) => battleCharacter.Object.Position;

    protected override void OnCreated() => _instance.Value = this;

    protected override void OnDestroyed()
    {
        if (instance == this) _instance.Value = null;
    }
}
