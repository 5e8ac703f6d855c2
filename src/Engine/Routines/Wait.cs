namespace Figwick.Engine;

/// <summary>
/// What a routine yields: <c>yield return Wait.Seconds(0.3f)</c>. Routines, tweens and scene loads can be yielded as they are.
/// </summary>
public readonly struct Wait
{
    internal enum Kind { Frame, EndOfFrame, Game, Real, Condition, Routine }

    internal Kind For { get; private init; }
    internal float Length { get; private init; }
    internal object? Subject { get; private init; }

    /// <summary>Until the routines' turn in the next frame.</summary>
    public static Wait Frame => default;
    /// <summary>Until this frame has been drawn.</summary>
    public static Wait EndOfFrame => new() { For = Kind.EndOfFrame };
    /// <summary>Game seconds; 0 or less means one frame.</summary>
    public static Wait Seconds(float seconds) => new() { For = Kind.Game, Length = seconds };
    /// <summary>Seconds that pass also while game time stands still.</summary>
    public static Wait RealSeconds(float seconds) => new() { For = Kind.Real, Length = seconds };
    /// <summary>Asked at once, then each frame. If it is met at once, no frame is lost.</summary>
    public static Wait Until(Func<bool> isMet) => new() { For = Kind.Condition, Subject = isMet };

    public static implicit operator Wait(Routine routine) => new() { For = Kind.Routine, Subject = routine };
}
