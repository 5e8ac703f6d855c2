namespace Figwick.Services;

/// <summary>The terms of use, or the privacy policy: its words, and the date of the version that the player has accepted.</summary>
public sealed class LegalText(string name, string pagePreference, string datePreference)
{
    string? _downloaded = Preferences.HasKey(pagePreference) ? Preferences.GetString(pagePreference) : null;
    int _newestDate = Preferences.GetInt(datePreference);

    /// <summary>Also the anchor at which it begins on the publisher's page.</summary>
    public string Name => name;
    /// <summary>Empty when the publisher has no page.</summary>
    public string Address => PublisherSettings.Instance.legalPageAddress is { Length: > 0 } page ? $"{page}#{name}" : "";
    /// <summary>The page that was last downloaded, else the one that came with the game.</summary>
    public string Html => _downloaded ?? Packaged(name);

    public static string Packaged(string name) =>
        (Resources.Load<HtmlFile>($"Legal/{Texts.Language}/{name}") ?? Resources.Load<HtmlFile>($"Legal/{name}"))!.Text;

    /// <summary>Notes the publisher's date, in seconds since 1970. True when the player has only accepted an older version.</summary>
    public bool LearnDate(int date)
    {
        _newestDate = Math.Max(_newestDate, date);
        return date > Preferences.GetInt(datePreference);
    }

    public void StoreDate() => Preferences.SetInt(datePreference, _newestDate);

    /// <summary>An error page or a blank one never takes the place of the text.</summary>
    public IEnumerator<Wait> Download()
    {
        if (Address.Length == 0) yield break;
        WebRequest request = Web.Get(Address);
        yield return request;
        if (request.Error is not null || string.IsNullOrWhiteSpace(request.Text))
        {
            Log.Error(request.Error ?? $"The page \"{name}\" is empty");
            yield break;
        }
        _downloaded = request.Text;
        Preferences.SetString(pagePreference, _downloaded);
        Log.Info($"cached new {name} ");
    }
}
