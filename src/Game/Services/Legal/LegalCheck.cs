namespace Figwick.Services;

/// <summary>Checks that the terms and the privacy policy are there in every language, so that players can read what they accept.</summary>
public sealed class LegalCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach (Language language in Enum.GetValues<Language>())
            foreach (string page in (string[])["terms", "privacy"])
            {
                string path = language == Language.EN ? $"Legal/{page}" : $"Legal/{language}/{page}";
                if (Resources.Load<HtmlFile>(path) is null) new ContentPlace($"{path}.html", 1).Report("there is no such page");
            }
    }
}
