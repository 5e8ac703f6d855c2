namespace Figwick.Battle;

/// <summary>Lets numbers and short words float over the figures.</summary>
public sealed class BattleDisplayManager : Component
{
    static readonly WorldValue<BattleDisplayManager?> _instance = new();

    public static BattleDisplayManager instance =>
        _instance.Value ? _instance.Value : _instance.Value = new SceneObject("BattleDisplayManager").AddComponent<BattleDisplayManager>();

    /// <param name="message">In the player's language already.</param>
    /// <param name="autoSize">Shrinks until it fits.</param>
    public void ShowMessage(string message, BattleCharacter battleCharacter, bool autoSize = false) { }

    public void ShowDamageResult(DamageResult damageResult, BattleCharacter battleCharacter) =>
        throw new NotSupportedException("comes with the damage texts");
    /// <param name="worldPosition">Where the figure's camera sees it.</param>
    public void ShowDamageResult(DamageResult damageResult, BattleCharacter battleCharacter, Vector3 worldPosition, string textAnimation) =>
        throw new NotSupportedException("comes with the damage texts");
    public void ShowHealResult(HealResult healResult, BattleCharacter battleCharacter) => throw new NotSupportedException("comes with the damage texts");
    public void ShowBuffResult(BuffResult buffResult, BattleCharacter battleCharacter) => throw new NotSupportedException("comes with the damage texts");

    /// <summary>Where the interface's camera sees the figure's top, or its centre.</summary>
    public Vector3 GetPositionInGUICamera(BattleCharacter battleCharacter, bool useCenter) => battleCharacter.Object.Position;
    /// <summary>Where it sees another thing that stands with the figure.</summary>
    public Vector3 GetPositionInGUICamera(BattleCharacter battleCharacter, SceneObject shown) =>
        throw new NotSupportedException("comes with the damage texts");
}
