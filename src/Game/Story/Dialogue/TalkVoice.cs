using System.Text;

namespace Figwick.Story;

/// <summary>How a family of people babbles while their lines are printed.</summary>
public sealed class TalkVoice : Resource
{
    /// <summary>Each begins when the one before has ended, so their lengths are the pace.</summary>
    public List<AudioClip> syllables { get; init; } = [];

    /// <summary>The index of the syllable that a letter brings. None comes twice in a row, since that would rattle.</summary>
    public int SyllableAfter(int last, Rune letter) => (last + 1 + letter.Value % (syllables.Count - 1)) % syllables.Count;
}
