namespace Figwick.Engine;

/// <summary>
/// Names that stand for one of several paints, so that copies of a model differ: <c>coats="walls cream mint, roof red blue teal"</c>.
/// Coat 0 takes the first of each, coat 1 the second, and each list begins again at its end.
/// </summary>
public sealed class Coats
{
    readonly Dictionary<string, string[]> _choices = [];

    Coats() { }

    /// <summary>None for a name that stands for itself.</summary>
    internal string[]? PaintsFor(string name) => _choices.GetValueOrDefault(name);

    public static Coats Parse(string text)
    {
        var coats = new Coats();
        foreach (string part in text.Split(','))
        {
            if (ValueText.Split(part) is not { Length: > 1 } words)
                throw new FormatException("coats such as \"walls cream mint, roof red blue\"");
            coats._choices[words[0]] = words[1..];
        }
        return coats;
    }
}
