using System.Text;

namespace Figwick.Story;

/// <summary>How a family of people babbles while their lines are printed.</summary>
public sealed class TalkVoice : Resource
{
    public int lettersPerSyllable { get; init; } = 4;
    public List<AudioClip> syllables { get; init; } = [];

    /// <summary>A letter always has the same one, so that a word sounds like itself each time.</summary>
    public AudioClip SyllableOf(Rune letter) => syllables[letter.Value % syllables.Count];
}
