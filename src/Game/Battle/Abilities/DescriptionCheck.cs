namespace Figwick.Battle;

/// <summary>In every language, each place like "{0}" in the description of an ability, a chip or an accessory gets a value.</summary>
public sealed class DescriptionCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        var anybody = new Character(1, GameManager.instance.characterDatabase.characters[0]);
        Language own = Texts.Language;
        foreach (Language language in Enum.GetValues<Language>())
        {
            Texts.Language = language;
            foreach (AbilityData ability in content.All<AbilityData>())
                Report(ability, VYGParseHelper.EffectOf(ability, anybody, slotPosition: 50), VYGParseHelper.ShineOf(ability, anybody));
            foreach (ModChipDefinition chip in content.All<ModChipDefinition>()) Report(chip, VYGParseHelper.WordingOf(chip));
            foreach (AccessoryItemDefinition accessory in content.All<AccessoryItemDefinition>())
                Report(accessory, VYGParseHelper.WordingOf(accessory));
        }
        Texts.Language = own;

        void Report(object described, params Wording[] wordings)
        {
            foreach (string place in wordings.SelectMany(wording => wording.EmptyPlaces).Distinct())
                content.Report(described, $"its description has no value for {place}");
        }
    }
}
