namespace Figwick.Modes;

/// <summary>
/// An opponent's figure, as authored: without health its stats are rolled for its level. Saved with daily missions: the fields in this
/// order, under these names.
/// </summary>
public sealed class TournamentRoundFigureData
{
    [NameOf(Named.Figure)] public int characterUID = -1;
    public int level = 1;
    [NameOf(Named.Ability)] public List<int> abilityUIDs = [];
    public List<int> selectedRewards = [];
    public int hitPoints;
    public int attack;
    public int speed;
    public int luck;
    public int dodge;
    public int shinyRank;
    [NameOf(Named.Chip)] public int modChipUID = -1;
    [NameOf(Named.Repaint)] public int repaintUID = -1;

    /// <summary>
    /// The short way to write one: "Zizzet 4" is a figure of level 4, "Zizzet 4; Zap; Bonk" one that uses those abilities, in this order
    /// along the bar, and "Zizzet 4; attack 2" one whose attack is written down instead of rolled.
    /// </summary>
    public static TournamentRoundFigureData Parse(string text)
    {
        string[] parts = text.Split(';', StringSplitOptions.TrimEntries);
        (string kind, int level) = NumberAfter(parts[0]) ?? throw Mistake();
        var figure = new TournamentRoundFigureData { characterUID = ContentNames.Figure(kind).uid, level = level };
        foreach (string part in parts[1..])
        {
            if (NumberAfter(part) is ("attack", var attack)) figure.attack = attack;
            else figure.abilityUIDs.Add(ContentNames.Ability(part).uid);
        }
        return figure;

        static (string Words, int Number)? NumberAfter(string part)
        {
            int space = part.LastIndexOf(' ');
            return space > 0 && int.TryParse(part[(space + 1)..], out int number) && number > 0 ? (part[..space], number) : null;
        }
        static FormatException Mistake() =>
            new("a figure, a level, perhaps abilities and an attack, like \"Zizzet 4\" or \"Zizzet 4; Zap; Bonk; attack 2\"");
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
