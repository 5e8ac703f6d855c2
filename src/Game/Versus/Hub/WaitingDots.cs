namespace Figwick.Versus;

/// <summary>Shows that something is still under way.</summary>
static class WaitingDots
{
    const int Most = 3;
    const float Interval = 0.5f;

    /// <summary>Adds dots to the text, one after the other and then anew, until the routine is stopped.</summary>
    internal static IEnumerator<Wait> Grow(Label label, string text)
    {
        for (int dots = 0; ; dots = (dots + 1) % (Most + 1))
        {
            label.Text = text + new string('.', dots);
            yield return Wait.RealSeconds(Interval);
        }
    }
}
