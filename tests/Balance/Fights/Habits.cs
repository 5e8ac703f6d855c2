namespace Figwick.Balance;

/// <summary>What a player has learnt. Each can be had without the others, so that one sees what it is worth.</summary>
[Flags]
enum Habits
{
    /// <summary>Presses the first button that lights up, and does nothing else.</summary>
    Careless = 0,
    /// <summary>Waits for the attack that lies farthest along the bar, unless a lit one finishes the opponent.</summary>
    SavesUp = 1,
    /// <summary>Doesn't use the same ability twice in a row.</summary>
    Varies = 2,
    /// <summary>Hits into casts and channels, lets a guard run out, and shields itself before a great blow.</summary>
    Reads = 4,
    /// <summary>Sends in the figure whose class does best against the opponent's.</summary>
    Swaps = 8,
    /// <summary>Taps what falls, eats tofu and uses the accessory.</summary>
    Collects = 16,
    Thinking = SavesUp | Varies | Reads | Swaps | Collects,
    /// <summary>Leaves the buttons to the computer, which uses every ability.</summary>
    Computer = 32,
}
