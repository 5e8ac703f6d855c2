/*
 * Reports each chip whose face is missing or already taken by an earlier chip, or whose
 * restrictions lack a text, and leaves the chip's effects unexamined.
 */
namespace Figwick.Figures;

/// <summary>A chip has a face that no other has, and can tell a figure why it doesn't fit.</summary>
public sealed class ChipRule : CrossFileRule
{
    const string FacesPath = "Sprites/chips";

    public override void Check(CheckedContent content)
    {
        HashSet<int> faces = [];
        foreach (ModChipDefinition chip in content.All<ModChipDefinition>())
        {
            // Add runs only if the face was found, so a missing one doesn't count as taken.
            if (Resources.Load<SpriteCollection>(FacesPath)?.Find(chip.faceNumber) is null || !faces.Add(chip.faceNumber))
                content.Report(chip, $"iconRow and iconColumn must lead to a face of its own in {FacesPath}");
            if (!ExplainsItsRestrictions(chip)) content.Report(chip, "one of its restrictions has no text that could tell the player");
        }
    }

    public static bool ExplainsItsRestrictions(ModChipDefinition chip) =>
        chip.classRestrictions.TrueForAll(one => IsText(ModChipDefinition.classRestrictionKeys.GetValueOrDefault(one)))
        && (chip.abilityTypeRestriction == AbilityType.None
            || IsText(ModChipDefinition.abilityRestrictionKeys.GetValueOrDefault(chip.abilityTypeRestriction)))
        && (!chip.castingRestriction || IsText(ModChipDefinition.CastingRestrictionKey));

    /// <summary>
    /// Stricter than a mere look for the key, as only the sheets in InterfaceSheets count.
    /// </summary>
    static bool IsText(string? key) => key is not null && Texts.Has(key, Texts.InterfaceSheets);
}
