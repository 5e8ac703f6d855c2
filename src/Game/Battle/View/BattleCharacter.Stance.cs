namespace Figwick.Battle;

// Between abilities a figure stands ready as its class does, and has a habit of its kind. Both are layers, which give way to all
// that it plays: so every state can begin and end at rest.
public sealed partial class BattleCharacter
{
    const float StanceInTime = 0.25f, StanceOutTime = 0.08f;

    static readonly string[] _habits = ["Habit Nod", "Habit Neck", "Habit Glance", "Habit Taunt", "Habit Shiver"];

    float _readiness;
    int _stanceLayer = -1, _habitLayer = -1;

    bool IsReady => BattleController.instance && BattleController.battleResult is null && animator.IsName("idle");

    void UpdateStance()
    {
        if (!animator.Object.ActiveInHierarchy) return;
        _readiness = Math.Clamp(_readiness + Time.Delta / (IsReady ? StanceInTime : -StanceOutTime), 0, 1);
        float weight = float.Min(_readiness, 1 - float.Max(dizzyWeight, float.Max(dancingWeight, cuteWeight)));
        animator.SetLayerWeight(_stanceLayer, weight);
        animator.SetLayerWeight(_habitLayer, weight);
    }

    void ChooseStance(CharacterDefinition kind)
    {
        _readiness = 0;
        _stanceLayer = animator.LayerNumber($"Stance {kind.characterClass}");
        _habitLayer = animator.LayerNumber(_habits[Math.Abs(kind.uid) % _habits.Length]);
    }
}
