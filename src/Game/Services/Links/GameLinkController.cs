namespace Figwick.Services;

/// <summary>
/// Gives the secret figure that a link names, once, as soon as the player is free in a city. It is on the same object as the
/// <see cref="URLSchemeHandler"/>.
/// </summary>
public sealed class GameLinkController : Component
{
    const float Breath = 0.5f;

    static readonly Dictionary<string, int> _figures = new() { ["grevane"] = 80, ["mr_tobbin"] = 81 };

    static URLSchemeHandler? Handler => URLSchemeHandler.Instance;

    public static bool CanShowPopup() =>
        !LoadingScreenCover.isActive && !Screening.isAny && Scenes.ActiveName is not ("Transition" or "Init" or "InitTwo");

    public static bool IsPlayerAvailableInCity() =>
        CityController.instance is { } city && city.IsStreetFree()
        && CoreGameTutorial.IsTutorialStepComplete(CoreGameTutorial.Step.CityTutorialViewMapStart);

    public void UnlockFig(string name)
    {
        if (_figures.TryGetValue(name, out int uid)) StartRoutine(UnlockFigSequence(uid));
    }

    protected override void OnEnabled() => Handler?.OpenedWithURL += HandleOpenedWithURL;
    protected override void OnDisabled() => Handler?.OpenedWithURL -= HandleOpenedWithURL;

    static IEnumerator<Wait> UnlockFigSequence(int uid)
    {
        if (GameManager.instance.characterDatabase.GetCharacter(uid) is not { } kind)
        {
            Log.Error($"[GameLinkController] - A figure with UID {uid} does not exist in the current character database.");
            yield break;
        }
        string trigger = $"secret_figure_unlocked_{uid}";
        bool IsClaimed() => Player.instance.HasAcquiredCharacter(kind) || Player.instance.HasTriggered(trigger);

        yield return Wait.Until(CanShowPopup);
        if (IsClaimed())
        {
            Tell("ALREADYCLAIMED");
            yield break;
        }
        if (!IsPlayerAvailableInCity())
        {
            Tell("UNLOCKED");
            yield return Wait.Until(() => !GameLinkPopupDialog.Instance);
            yield return Wait.Seconds(Breath);
            yield return Wait.Until(IsPlayerAvailableInCity);
        }
        // Another link may have waited for the same figure.
        if (IsClaimed()) yield break;
        CityReward.instance!.ShowFigureReward([new(uid)]);
        Player.instance.SetTrigger(trigger);
        Player.instance.Save();
    }

    static void Tell(string news)
    {
        // The notice takes all taps, and neither an enemy nor a sale's clock would wait until it is read.
        if (BattleController.instance || FlashSaleController.IsOnOrNear) PauseManager.instance?.Pause();
        string key = $"GAMELINK_POPUP_{news}";
        GameLinkPopupDialog.Show(Texts.Get($"{key}_HEADER"), Texts.Get($"{key}_MESSAGE"), Texts.Get($"{key}_BUTTON"));
    }

    void HandleOpenedWithURL(Dictionary<string, string> parameters)
    {
        if (parameters.TryGetValue("unlockfig", out string? name)) UnlockFig(name);
    }
}
