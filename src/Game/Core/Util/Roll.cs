/*
 * Adds dice of 1 to faces onto a modifier; RollDie hands its stored numbers to the static
 * QuickRoll.
 */
namespace Figwick.Core;

/// <summary>Some dice of the same kind, thrown together.</summary>
public sealed class Roll(int rolls, int faces, int modifier)
{
    public int rolls { get; } = rolls;
    public int faces { get; } = faces;
    public int modifier { get; } = modifier;

    public int RollDie() => QuickRoll(rolls, faces, modifier);

    public static int QuickRoll(int rolls, int faces, int modifier)
    {
        int sum = modifier;
        for (int i = 0; i < rolls; i++) sum += Random.Range(1, faces + 1);
        // A negative modifier can outweigh the dice: a 2 with -5 makes -3, returned as 0.
        return Math.Max(sum, 0);
    }
}
