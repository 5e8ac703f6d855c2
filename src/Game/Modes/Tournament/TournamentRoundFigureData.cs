namespace Figwick.Modes;

/// <summary>
/// An opponent's figure, as authored: without health its stats are rolled for its level. Saved with daily missions: the fields in this
/// order, under these names.
/// </summary>
public sealed class TournamentRoundFigureData
{
    const string AttackWord = "attack";

    public int characterUID = -1;
    public int level = 1;
    public List<int> abilityUIDs = [];
    public List<int> selectedRewards = [];
    public int hitPoints;
    public int attack;
    public int speed;
    public int luck;
    public int dodge;
    public int shinyRank;
    public int modChipUID = -1;
    public int repaintUID = -1;

    /// <summary>
    /// The short way to write one: "30 4" is a figure of kind 30 and level 4, "30 4 7 35" one that uses abilities 7 and 35, in this order
    /// along the bar, and "30 4 attack 2" one with a gentler hand than the dice would give it.
    /// </summary>
    public static TournamentRoundFigureData Parse(string text)
    {
        string[] parts = text.Split(AttackWord);
        List<int> numbers = Numbers(parts[0]);
        if (numbers is not [var kind, var level, .. var abilities]) throw Mistake();
        var figure = new TournamentRoundFigureData { characterUID = kind, level = level, abilityUIDs = abilities };
        if (parts.Length > 1) figure.attack = Numbers(parts[1]) is [> 0 and var attack] && parts.Length == 2 ? attack : throw Mistake();
        return figure;

        static List<int> Numbers(string part) => [..
            from word in part.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            select int.TryParse(word, out int number) ? number : throw Mistake()];
        static FormatException Mistake() =>
            new("a kind, a level, perhaps abilities and an attack, like \"30 4\" or \"30 4 7 35 attack 2\"");
    }

    /// <summary>The same seed brings the same stats. What is authored stays.</summary>
    public TournamentRoundFigureData WithStats(int seed)
    {
        if (hitPoints > 0) return this;
        TournamentRoundFigureData rolled = Copy();
        ulong gameDice = Random.State;
        Random.Seed(seed);
        CharacterRoller.RollTournamentFigure(rolled);
        Random.State = gameDice;
        if (attack > 0) rolled.attack = attack;
        rolled.abilityUIDs = [.. abilityUIDs];
        return rolled;
    }

    public TournamentRoundFigureData Copy()
    {
        var copy = (TournamentRoundFigureData)MemberwiseClone();
        copy.abilityUIDs = [.. abilityUIDs ?? []];
        copy.selectedRewards = [.. selectedRewards ?? []];
        return copy;
    }

    public override string ToString() =>
        $"Name: {GameManager.instance.characterDatabase.GetCharacter(characterUID)?.displayName}\nLevel: {level}\nHit Points: {hitPoints}\n"
        + $"Attack: {attack}\nSpeed: {speed}\nLuck: {luck}\nDodge: {dodge}\nShiny Rank: {shinyRank}\n"
        + $"Mod Chip UID: {modChipUID}\nRepaint UID: {repaintUID}\n";
}
