using System.Text.Json;

namespace Figwick.Services;

/// <summary>The publisher's document of legal dates, which are seconds since 1970.</summary>
sealed record LegalClass(LegalInfo? legal);
sealed record LegalInfo(int privacyUpdate, int touUpdate);

/// <summary>Lets nobody into the game who hasn't accepted the current terms. It stays for the run, with the legal pages.</summary>
public sealed class ConsentGate : MonoSingleton<ConsentGate>
{
    /// <summary>Where the program begins.</summary>
    public const string SceneName = "Agreement";

    const string AcceptedPreference = "AgreementAccepted";

    /// <summary>Hides the agreement until it is known whether the player must see it.</summary>
    public SceneObject? LoadingScreen;
    /// <summary>Empty for a gate that checks nothing, and only carries the legal pages.</summary>
    public string nextSceneName = "";

    public static bool IsAccepted
    {
        get => Preferences.GetInt(AcceptedPreference) == 1;
        set => Preferences.SetInt(AcceptedPreference, value ? 1 : 0);
    }

    public LegalText Terms { get; private set; }
    public LegalText Privacy { get; private set; }

    public void ShowLoadingScreen(bool show)
    {
        if (LoadingScreen) LoadingScreen.SetActive(show);
        else Log.Error("You need to assign a LoadingScreen");
    }

    public void SkipToNextScene()
    {
        if (IsAccepted) Scenes.Load(nextSceneName);
        else ShowLoadingScreen(false);
    }

    public void Reprompt()
    {
        Log.Info("reprompting because there is something new");
        IsAccepted = false;
        ShowLoadingScreen(false);
    }

    public void CacheDates()
    {
        Terms.StoreDate();
        Privacy.StoreDate();
    }

    protected override void OnCreated()
    {
        Object.KeepAcrossScenes();
        Terms = new("terms", "TermsHTML", "TermsUpdate");
        Privacy = new("privacy", "PrivacyHTML", "PrivacyUpdate");
        if (nextSceneName.Length > 0) StartRoutine(AskForNewDates());
        CacheText();
    }

    void CacheText()
    {
        StartRoutine(Privacy.Download());
        StartRoutine(Terms.Download());
    }

    /// <summary>Whatever goes wrong with the request, a player who has accepted gets through.</summary>
    IEnumerator<Wait> AskForNewDates()
    {
        string address = PublisherSettings.Instance.legalDatesAddress;
        WebRequest? request = address.Length > 0 ? Web.Get(address) : null;
        // Waits a frame at least: the loading screen is yet to be put up, and would stay if it were hidden first.
        yield return request ?? Wait.Frame;
        if (request is not null && ReadDates(request) is { } dates && LearnDates(dates)) Reprompt();
        else SkipToNextScene();
    }

    /// <summary>True when there is something new to accept.</summary>
    bool LearnDates(LegalInfo dates)
    {
        bool isPrivacyNewer = Privacy.LearnDate(dates.privacyUpdate), areTermsNewer = Terms.LearnDate(dates.touUpdate);
        if (isPrivacyNewer || areTermsNewer) return true;
        Log.Info("PP and TOU up to date on device");
        return false;
    }

    static LegalInfo? ReadDates(WebRequest request)
    {
        if (request.Error is not null)
        {
            Log.Info($"ERROR: {request.Error}");
            return null;
        }
        try
        {
            return JsonSerializer.Deserialize<LegalClass>(request.Text)?.legal;
        }
        catch (JsonException error)
        {
            Log.Error($"LegalClass exception: {error.Message}");
            return null;
        }
    }
}
