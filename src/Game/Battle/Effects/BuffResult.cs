namespace Figwick.Battle;

/// <summary>One change of a stat on its way to a figure: a flat bonus, or a part of the stat's factor.</summary>
public sealed class BuffResult
{
    public CharacterStatType statType;
    public int amount;
    public float modifier;
    public Character? source;
    public Character? target;
    /// <summary>Shown as a text over the figure.</summary>
    public bool display;
    public bool isBonus { get; }

    public BuffResult(CharacterStatType statType, int amount, Character? source, Character? target, bool display)
        : this(statType, source, target, display)
    {
        this.amount = amount;
        isBonus = true;
    }

    public BuffResult(float modifier, CharacterStatType statType, Character? source, Character? target, bool display)
        : this(statType, source, target, display) => this.modifier = modifier;

    BuffResult(CharacterStatType statType, Character? source, Character? target, bool display)
    {
        this.statType = statType;
        this.source = source;
        this.target = target;
        this.display = display;
    }
}
