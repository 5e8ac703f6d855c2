namespace Figwick.Engine;

/// <summary>
/// A value that outlives scenes but not the run: singletons, hand-overs between scenes, flags. Declare it in a
/// <c>static readonly</c> field; each <see cref="World"/> has its own value, so every start of the game begins afresh.
/// </summary>
public sealed class WorldValue<T>(Func<T>? first = null)
{
    readonly int _slot = WorldSlots.Next();

    public T Value
    {
        get
        {
            ref object? box = ref World.Current.Slot(_slot);
            return ((Box)(box ??= new Box { Value = first is null ? default! : first() })).Value;
        }
        set
        {
            ref object? box = ref World.Current.Slot(_slot);
            if (box is Box held) held.Value = value;
            else box = new Box { Value = value };
        }
    }

    sealed class Box
    {
        public T Value = default!;
    }
}

static class WorldSlots
{
    static int _count;

    internal static int Next() => Interlocked.Increment(ref _count) - 1;
}
