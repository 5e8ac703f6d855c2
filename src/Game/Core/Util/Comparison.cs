namespace Figwick.Core;

public enum Comparison { Exactly, MoreThan, LessThan, AtLeast, AtMost }

public static class ComparisonUtil
{
    /// <summary>The game's present value comes first, the authored one last. An unknown comparison never holds.</summary>
    public static bool IsComparisonValid(int val1, Comparison comparison, int val2) => comparison switch
    {
        Comparison.Exactly => val1 == val2,
        Comparison.MoreThan => val1 > val2,
        Comparison.LessThan => val1 < val2,
        Comparison.AtLeast => val1 >= val2,
        Comparison.AtMost => val1 <= val2,
        _ => false,
    };
}
