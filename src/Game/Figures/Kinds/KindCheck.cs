namespace Figwick.Figures;

/// <summary>Any figure may end up in a box, at the pawn counter or in the library, so its kind has what these ask for.</summary>
public sealed class KindCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        HashSet<int> repaints = [];
        Dictionary<int, CharacterDefinition> pages = [];
        foreach (CharacterDefinition kind in content.All<CharacterDefinition>())
        {
            foreach (string mistake in FindMistakes(kind)) content.Report(kind, mistake);
            if (kind.characterClass == CharacterClass.None) content.Report(kind, "a figure needs \"characterClass\"");
            if (!pages.TryAdd(kind.libraryNumber, kind))
                content.Report(kind, $"{pages[kind.libraryNumber].characterName} has the libraryNumber {kind.libraryNumber} too");
            if (!kind.repaintSlots.Select(slot => slot.rare).SequenceEqual([false, true]))
                content.Report(kind, "it needs two repaints: a plain one, then a rare one");
            // Players gather them by this number, whatever the kind.
            foreach (RepaintColorSlot slot in kind.repaintSlots)
                if (!repaints.Add(slot.id)) content.Report(slot, $"another repaint has the id {slot.id}");
        }
    }

    public static IEnumerable<string> FindMistakes(CharacterDefinition kind)
    {
        int levels = kind.levelTable?.maxLevel ?? 0;
        if (LacksPrices(kind.shopFigureCosts, levels)) yield return $"shopFigureCosts needs a price for each of {levels} levels";
        if (LacksPrices(kind.shopFigureTicketCosts, levels))
            yield return $"shopFigureTicketCosts needs a price for each of {levels} levels";
        if (kind.libraryDescriptionKey == "") yield return "it has no tale for the library: libraryDescriptionKey";
        if (kind.shopRevealNameSoundPath == "") yield return "it can't say its name: shopRevealNameSoundPath";
    }

    static bool LacksPrices(int[] prices, int levels) => prices.Length < levels || prices.Any(price => price <= 0);
}
