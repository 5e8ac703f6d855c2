namespace Figwick.Battle;

/// <summary>
/// Shots must lead their camera home, since the battle waits for it: each calls <see cref="BattleCamera.Complete"/>, and what
/// has gone in comes out again. Only the state in which the camera rests needn't.
/// </summary>
public sealed class CameraShotsAttribute : ValueCheckAttribute
{
    public override string? Mistake(object value)
    {
        var shots = (StateMachine)value;
        State? rest = shots.Find(shots.Default) ?? shots.States.FirstOrDefault();
        return shots.States.Where(state => state != rest).Select(state => MistakeIn(shots, state))
            .FirstOrDefault(mistake => mistake is not null);
    }

    static string? MistakeIn(StateMachine shots, State shot)
    {
        string subject = $"the shot \"{shot.Name}\" of {shots.Name}";
        if (LastCall(nameof(BattleCamera.Complete)) < 0) return $"{subject} never calls BattleCamera.Complete";
        bool comesOut = LastCall(nameof(BattleCamera.OffsetOut)) >= LastCall(nameof(BattleCamera.OffsetIn));
        return comesOut ? null : $"{subject} calls BattleCamera.OffsetIn, but no OffsetOut after it";

        int LastCall(string operation) => shot.Events.FindLastIndex(one => one.Call == $"{nameof(BattleCamera)}.{operation}");
    }
}
