namespace Figwick.Engine;

/// <summary>
/// Dice whose rolls are the same on every machine: a permuted congruential generator in integer arithmetic.
/// Each call advances it by exactly one step, so two machines with one seed stay together.
/// </summary>
public sealed class Dice(ulong state)
{
    const ulong Multiplier = 6364136223846793005;
    const ulong Increment = 1442695040888963407;

    public ulong State { get; set; } = state;

    public void Seed(int seed)
    {
        State = unchecked((uint)seed + Increment);
        Next();
    }

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => Next() / (float)uint.MaxValue;

    /// <summary>From <paramref name="min"/> up to, but without, <paramref name="max"/>; min when both are equal.</summary>
    public int Range(int min, int max)
    {
        uint roll = Next();
        if (max == min) return min;
        if (max < min) (min, max) = (max + 1, min + 1);
        return (int)(min + (long)(roll * (ulong)((long)max - min) >> 32));
    }

    /// <summary>Both ends included.</summary>
    public float Range(float min, float max)
    {
        double part = Next() / (double)uint.MaxValue;
        return (float)(min + ((double)max - min) * part);
    }

    uint Next()
    {
        ulong old = State;
        State = unchecked(old * Multiplier + Increment);
        uint mixed = (uint)(((old >> 18) ^ old) >> 27);
        return uint.RotateRight(mixed, (int)(old >> 59));
    }
}

/// <summary>The game's shared dice. What the engine draws for itself comes from <see cref="World.OwnDice"/>.</summary>
public static class Random
{
    static Dice Dice => World.Current.Dice;

    /// <summary>For what is only seen: rolling these changes nothing that the game decides.</summary>
    public static Dice ForLooks => World.Current.OwnDice;

    /// <inheritdoc cref="Dice.Value"/>
    public static float Value => Dice.Value;
    public static ulong State { get => Dice.State; set => Dice.State = value; }

    /// <inheritdoc cref="Dice.Range(int, int)"/>
    public static int Range(int min, int max) => Dice.Range(min, max);
    /// <inheritdoc cref="Dice.Range(float, float)"/>
    public static float Range(float min, float max) => Dice.Range(min, max);
    public static void Seed(int seed) => Dice.Seed(seed);
}
