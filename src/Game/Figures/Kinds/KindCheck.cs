/*
 * Reports kinds of figure whose prices are missing or not above 0, and repaints whose stripes
 * don't fit the paints of the figure's model. Check goes through the kinds: FindMistakes yields
 * the price mistakes, reported on the kind itself, while FindMistake judges one symbol of the
 * repaint sheet, reported at the symbol's own line. Only names tie the two together: a symbol
 * belongs to a kind if its id equals the name of one of the kind's slots.
 */
using System.Xml;
using System.Xml.Linq;

namespace Figwick.Figures;

/// <summary>Any figure may end up in a box, at the pawn counter or in the library, so its kind has what these ask for.</summary>
public sealed class KindCheck : CrossFileCheck
{
    const string Repaints = "Sprites/repaints.svg";
    const float SwatchSize = 40;

    public override void Check(CheckedContent content)
    {
        // Without SetLineInfo the elements would have no line number to report.
        XElement sheet = XDocument.Load(Path.Combine(World.Current.Settings.ContentFolder, Repaints), LoadOptions.SetLineInfo).Root!;
        ILookup<string?, XElement> repaints = sheet.Elements().ToLookup(symbol => (string?)symbol.Attribute("id"));
        foreach (CharacterDefinition kind in content.All<CharacterDefinition>())
        {
            foreach (string mistake in FindMistakes(kind)) content.Report(kind, mistake);
            if (Resources.Load<SceneObject>(kind.shopFigurePath)?.GetComponent<Model>()?.Paints is not { } paints) continue;
            // The lookup gives an empty sequence for a name without a symbol, so such a slot adds
            // no report; symbols that share an id are all checked.
            foreach (XElement repaint in kind.repaintSlots.SelectMany(slot => repaints[slot.name]))
                if (FindMistake(repaint, paints.Count) is { } mistake)
                    new ContentPlace(Repaints, ((IXmlLineInfo)repaint).LineNumber).Report($"{kind.characterName} {mistake}");
        }
    }

    /// <summary>A repaint must have one stripe for each paint of the figure, and the stripes must fill the swatch.</summary>
    static string? FindMistake(XElement repaint, int paints)
    {
        int stripes = repaint.Descendants().Count(shape => shape.Attribute("fill") is not null);
        // 3 paints give "scale(13.33 40)" and 4 give "scale(10 40)". The sheet is compared as
        // text, so rounding and spaces must match too.
        string scale = FormattableString.Invariant($"scale({SwatchSize / paints:0.##} {SwatchSize})");
        if (stripes != paints) return $"has {paints} paints, and this repaint {stripes} stripes";
        return repaint.Descendants().Any(group => (string?)group.Attribute("transform") == scale) ? null
            : $"has {paints} paints, so the stripes need transform=\"{scale}\"";
    }

    public static IEnumerable<string> FindMistakes(CharacterDefinition kind)
    {
        // Without a level table no number of prices is asked for, but those that are there must
        // still be above 0.
        int levels = kind.levelTable?.maxLevel ?? 0;
        if (LacksPrices(kind.shopFigureCosts, levels)) yield return $"shopFigureCosts needs a price for each of {levels} levels";
        if (LacksPrices(kind.shopFigureTicketCosts, levels))
            yield return $"shopFigureTicketCosts needs a price for each of {levels} levels";
    }

    static bool LacksPrices(int[] prices, int levels) => prices.Length < levels || prices.Any(price => price <= 0);
}
