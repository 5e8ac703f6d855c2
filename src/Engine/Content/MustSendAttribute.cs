namespace Figwick.Engine;

/// <summary>
/// Demands that an animation sends an event for which the game waits: without it the game would wait for ever. On an animator or its
/// states, the named states must exist and send the text. On a text that names a state, every state of that name must send it.
/// </summary>
public sealed class MustSendAttribute(string text, params string[] states) : ValueCheckAttribute
{
    public override string? Mistake(object value) => value switch
    {
        Animator animator => animator.States is { } machine ? Mistake(machine) : "its animator has no states",
        StateMachine machine => states.Select(name => MistakeIn(machine, name)).FirstOrDefault(static one => one is not null),
        string name => MistakeOfState(name),
        _ => null,
    };

    string? MistakeIn(StateMachine machine, string name)
    {
        if (machine.Find(name) is not { } state) return $"{machine.Name} has no state \"{name}\"";
        if (state.Events.Exists(one => one.Text == text)) return null;
        return $"the state \"{name}\" of {machine.Name} never sends \"{text}\", which is waited for";
    }

    string? MistakeOfState(string name)
    {
        if (name == "") return null;
        StateMachine[] having = [.. StateMachine.FindWith(name)];
        return having.Length == 0 ? $"no animation has a state \"{name}\""
            : having.Select(machine => MistakeIn(machine, name)).FirstOrDefault(static one => one is not null);
    }
}
