namespace Figwick.Battle;

/// <summary>
/// Something that would break off a figure's cast or channel. Whoever clears <see cref="isInterrupted"/> in time prevents it.
/// </summary>
public sealed class InterruptResult(bool isInterrupted, bool isCausedByDamage)
{
    public bool isInterrupted = isInterrupted;
    public bool isCausedByDamage = isCausedByDamage;
}
