namespace Figwick.Services;

/// <summary>Players accept the terms and the privacy policy, so they get them in the language that they play in.</summary>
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
