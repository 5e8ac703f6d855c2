using Topten.RichTextKit.Utils;

namespace Figwick.Engine;

/// <summary>
/// Where lines of Japanese and Korean end so that they read well. Rules for line breaks allow both to be parted between nearly any two
/// letters; but Koreans expect whole words, and Japanese, which has no blanks, reads best when a line begins with a new phrase.
/// </summary>
static class PhraseEnds
{
    /// <summary>The part of its length that a Japanese line may lose to end well.</summary>
    const float MostLost = 0.6f;
    const int NoBreakSpace = 0xa0;
    const string Closing = "、。！？」』）…・～", Opening = "「『（";

    enum Script { Other, Latin, Hangul, Hiragana, Katakana, Kanji, Opening, Closing }

    /// <summary>The last good end for a line that begins at <paramref name="start"/> and is full at <paramref name="cut"/>.</summary>
    internal static int FindLast(Utf32Buffer text, int start, int cut)
    {
        if (text[cut - 1] <= ' ') return cut;
        if (ScriptOf(text[cut]) == Script.Hangul || ScriptOf(text[cut - 1]) == Script.Hangul)
        {
            for (int i = cut - 1; i > start; i--)
                if (text[i - 1] <= ' ') return i;
            return cut;
        }
        int shortest = start + (int)((cut - start) * (1 - MostLost)), fair = cut;
        for (int i = cut; i > shortest; i--)
        {
            if (BeginsPhrase(text[i - 1], text[i], i + 1 < text.Length ? text[i + 1] : 0)) return i;
            if (fair == cut && BeginsWord(text[i - 1], text[i])) fair = i;
        }
        return fair;
    }

    /// <summary>Whether a line break there would part a word, as only too narrow a box does.</summary>
    internal static bool IsWithinWord(int before, int after) => (ScriptOf(before), ScriptOf(after)) switch
    {
        (Script.Latin or Script.Hangul, Script.Latin or Script.Hangul) => true,
        (Script.Latin or Script.Hangul, Script.Other) => after is > ' ' and not '—',
        (Script.Other, _) when before == NoBreakSpace => true,
        (Script.Other, Script.Latin) when before is '\'' or '’' => true,
        (Script.Katakana, Script.Katakana) => true,
        _ => false,
    };

    // After a particle, that is, where hiragana end; but the polite お and ご belong to the word behind them.
    static bool BeginsPhrase(int before, int after, int next) => (ScriptOf(before), ScriptOf(after)) switch
    {
        (Script.Closing, not Script.Closing) => after > ' ',
        (not Script.Opening, Script.Opening) => true,
        (Script.Hiragana, Script.Kanji or Script.Katakana or Script.Latin) => !IsPolite(before),
        (Script.Hiragana, Script.Hiragana) => before == 'を' || IsPolite(after) && ScriptOf(next) == Script.Kanji,
        _ => false,
    };

    static bool IsPolite(int letter) => letter is 'お' or 'ご';

    static bool BeginsWord(int before, int after) => (ScriptOf(before), ScriptOf(after)) switch
    {
        (Script.Kanji, Script.Katakana or Script.Latin) or (Script.Katakana, Script.Kanji or Script.Latin) => true,
        // What a number counts stays with it.
        (Script.Latin, Script.Kanji or Script.Katakana) => before is < '0' or > '9',
        _ => false,
    };

    static Script ScriptOf(int c) => c switch
    {
        >= 0xac00 and < 0xd7b0 => Script.Hangul,
        >= 0x3041 and < 0x30a0 => Script.Hiragana,
        >= 0x30a1 and < 0x30fb or 'ー' => Script.Katakana,
        >= 0x4e00 and < 0xa000 or '々' => Script.Kanji,
        _ when Closing.Contains((char)c) => Script.Closing,
        _ when Opening.Contains((char)c) => Script.Opening,
        < 0x2e80 when char.IsLetterOrDigit((char)c) => Script.Latin,
        _ => Script.Other,
    };
}
