namespace Figwick.Engine;

// How time goes by: events, rounds and follow-ups.
public sealed partial class Animator
{
    /// <summary>Sums of frame times fall a hair short of round numbers of seconds.</summary>
    const double Tolerance = 1e-5;

    internal void Step(float seconds)
    {
        EnterAsked();
        if (_state is null) return;
        seconds *= Math.Max(0, Speed);
        AdvanceFade(seconds);
        AdvanceLayers(seconds);
        if (Advance(seconds)) Pose();
    }

    /// <summary>False when an event has changed what is played, or switched this off.</summary>
    bool Advance(double seconds)
    {
        while (true)
        {
            State state = _state!;
            double pace = state.SpeedBy == "" ? 1 : Math.Max(0, GetFloat(state.SpeedBy));
            double to = _time + seconds * pace;
            bool isEnd = to >= state.Length - Tolerance;
            if (!FireEvents(state, isEnd ? double.PositiveInfinity : to + Tolerance)) return false;
            if (!isEnd)
            {
                _time = to;
                return true;
            }
            _time = state.Length;
            double left = pace == 0 ? 0 : Math.Max(0, to - state.Length) / pace;
            if (FollowUp(state) is { } next)
            {
                Enter(next, 0);
                // Each state is shown for a frame at least. Otherwise a circle of states without length would never end.
                if (next.Length <= Tolerance) return true;
            }
            else if (state.Loop && state.Length > Tolerance) (_time, _rounds, _nextEvent) = (0, _rounds + 1, 0);
            else return true;
            seconds = left;
        }
    }

    /// <summary>
    /// Calls the operations of all events that are due. Each of them finds the object posed as at the moment of its event.
    /// </summary>
    bool FireEvents(State state, double until)
    {
        while (_nextEvent < state.Events.Count && state.Events[_nextEvent].At <= until)
        {
            AnimationEvent due = state.Events[_nextEvent++];
            _time = Math.Clamp(due.At, _time, state.Length);
            Pose();
            int changes = _changes;
            string operation = due.Call == "" ? _states!.Call : due.Call;
            Operation.Call(Object, operation, due with { Call = operation });
            if (_changes == changes && IsActiveAndEnabled) continue;
            // The other events that this step has reached are dropped, even if the state goes on later.
            while (_state == state && _nextEvent < state.Events.Count && state.Events[_nextEvent].At <= until) _nextEvent++;
            return false;
        }
        return true;
    }

    State? FollowUp(State state)
    {
        if (state.Next == "" || !IsMet(state.When)) return null;
        return _states!.Find(state.Next);
    }

    bool IsMet(string condition) => condition == "" || (condition[0] == '!' ? !GetBool(condition[1..]) : GetBool(condition));
}
