namespace Figwick.Battle;

/// <summary>The experience that a victory has given a figure, and where the figure stood before: its bar begins there.</summary>
public sealed record XPGain(Character character, int amount, int levelBefore, int xpBefore)
{
    public static XPGain Grant(Character character, int amount)
    {
        var gain = new XPGain(character, amount, character.level, character.xp);
        character.AddXP(amount);
        return gain;
    }
}
