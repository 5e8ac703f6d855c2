namespace Figwick.Battle;

/// <summary>One heal on its way to a figure. Whoever hears of it before it is applied may still change it.</summary>
public sealed class HealResult
{
    public int amount;
    /// <summary>What of the amount fits below the target's maximum.</summary>
    public int adjustedAmount;
    public Character? source;
    public Character? target;
    public bool display = true;
    /// <summary>The target lacked nothing to begin with.</summary>
    public bool full;

    public HealResult(int amount) => this.amount = amount;

    public HealResult(Character? source, Character? target)
    {
        this.source = source;
        this.target = target;
    }

    public HealResult(Character? source, Character target, int amount) : this(source, target)
    {
        this.amount = amount;
        adjustedAmount = Math.Min(target.maxHitPoints, amount + target.hitPoints) - target.hitPoints;
        full = target.hitPoints == target.maxHitPoints;
    }
}
