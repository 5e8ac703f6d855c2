using System.Text;

namespace Figwick.Engine;

/// <summary>
/// What pointer and keyboard do, frame by frame. The window feeds in what happened since the last frame; so does a test.
/// </summary>
sealed class InputState
{
    /// <summary>
    /// In seconds. An impatient player clicks on while such a slow frame lasts. All but the last of these clicks are ignored, or they would
    /// press things on screens that the player hasn't seen yet.
    /// </summary>
    const float SlowFrame = 0.5f;

    readonly Queue<(Vector2 Position, TouchPhase? Button)> _waiting = new();
    readonly List<Touch> _touches = [];
    readonly List<(ulong Id, Vector2 Position)> _fingers = [];
    readonly HashSet<Key> _heldKeys = [], _pressedKeys = [];
    readonly Queue<Key> _comingKeys = new();
    readonly StringBuilder _comingText = new();
    int _outdatedPresses;
    float _comingWheel;
    Vector2 _fedPosition;

    /// <summary>Pixels of the picture without its letterbox, origin at the bottom left.</summary>
    internal Vector2 Position { get; private set; }
    internal Vector2 PressedAt { get; private set; }
    internal bool Pressed { get; private set; }
    internal bool Held { get; private set; }
    internal bool Released { get; private set; }
    /// <summary>The system took the press away: it ends, but it is no tap.</summary>
    internal bool Cancelled { get; private set; }
    internal float Wheel { get; private set; }
    internal string Typed { get; private set; } = "";
    internal IReadOnlyList<Touch> Touches => _touches;
    internal (Vector2 First, Vector2 Second)? TwoFingers { get; private set; }

    internal void MovePointer(Vector2 position)
    {
        if (position == _fedPosition) return;
        _fedPosition = position;
        _waiting.Enqueue((position, null));
    }

    internal void PressPointer() => _waiting.Enqueue((_fedPosition, TouchPhase.Began));
    internal void ReleasePointer() => _waiting.Enqueue((_fedPosition, TouchPhase.Ended));
    internal void CancelPointer() => _waiting.Enqueue((_fedPosition, TouchPhase.Cancelled));

    internal void PutFinger(ulong id, Vector2 position)
    {
        int known = _fingers.FindIndex(finger => finger.Id == id);
        if (known < 0) _fingers.Add((id, position));
        else _fingers[known] = (id, position);
    }

    internal void LiftFinger(ulong id) => _fingers.RemoveAll(finger => finger.Id == id);
    internal void LiftFingers() => _fingers.Clear();

    internal void TurnWheel(float notches) => _comingWheel += notches;
    internal void Type(string text) => _comingText.Append(text);

    internal void PressKey(Key key)
    {
        if (_heldKeys.Add(key)) _comingKeys.Enqueue(key);
    }

    internal void ReleaseKey(Key key) => _heldKeys.Remove(key);

    internal bool IsPressed(Key key) => _pressedKeys.Contains(key);
    internal bool IsHeld(Key key) => _heldKeys.Contains(key);

    /// <param name="realSeconds">Since the last time.</param>
    internal void Advance(float realSeconds)
    {
        if (realSeconds >= SlowFrame) _outdatedPresses = _waiting.Count(static next => next.Button == TouchPhase.Began) - 1;
        TakeFingers();
        Vector2 before = Position;
        TouchPhase? change = TakeMoves();
        Pressed = change == TouchPhase.Began;
        if (Pressed) PressedAt = Position;
        Cancelled = change == TouchPhase.Cancelled;
        Released = Cancelled || change == TouchPhase.Ended;
        Held = Pressed || Held && !Released;
        _touches.Clear();
        if (Held || Released)
            _touches.Add(new(0, Position, change ?? (Position == before ? TouchPhase.Still : TouchPhase.Moved)));

        _pressedKeys.Clear();
        // The second stroke of a key waits for the next frame, where it can be told from the first.
        while (_comingKeys.TryPeek(out Key key) && _pressedKeys.Add(key)) _comingKeys.Dequeue();
        (Wheel, _comingWheel) = (_comingWheel, 0);
        Typed = _comingText.Length == 0 ? "" : _comingText.ToString();
        _comingText.Clear();
    }

    void TakeFingers()
    {
        bool wereTwo = TwoFingers is not null;
        TwoFingers = _fingers.Count > 1 && Pointer.AllowsManyTouches ? (_fingers[0].Position, _fingers[1].Position) : null;
        // The first finger has pressed the pointer, but two together aren't a press.
        if (TwoFingers is not null && !wereTwo) CancelPointer();
    }

    // A frame ends with the first press or release, and what came after it waits for the next one. So a press and its
    // release never fall into one frame, and each is seen where it happened.
    TouchPhase? TakeMoves()
    {
        while (_waiting.TryDequeue(out (Vector2 Position, TouchPhase? Button) next))
        {
            Position = next.Position;
            bool isNews = next.Button == TouchPhase.Began ? !Held && !IsOutdatedPress() : next.Button is not null && Held;
            if (isNews) return next.Button;
        }
        return null;
    }

    bool IsOutdatedPress()
    {
        if (_outdatedPresses <= 0) return false;
        _outdatedPresses--;
        return true;
    }
}
