namespace Figwick.City;

/// <summary>The city's cameras and music rest while films are shown over it, until this is disposed of.</summary>
public sealed class Screening : IDisposable
{
    static readonly WorldValue<int> _running = new();

    readonly FilmScreen _films;

    public Screening(FilmScreen films)
    {
        _films = films;
        _running.Value++;
        films.Object.SetActive(true);
        PauseManager.instance?.Paused += films.SetPaused;
        LetCityRest(true);
    }

    public static bool isAny => _running.Value > 0;

    public void Dispose()
    {
        _running.Value--;
        PauseManager.instance?.Paused -= _films.SetPaused;
        // If the scene is gone, there is nothing to put back.
        if (!_films || CityController.instance is not { IsActiveAndEnabled: true }) return;
        _films.Object.SetActive(false);
        LetCityRest(false);
    }

    /// <summary>Nothing of this is stored, so a game that is closed in the middle of a film has its music at the next start.</summary>
    static void LetCityRest(bool rests)
    {
        CityController city = CityController.instance!;
        city.SilenceMusic(rests);
        // In the films the sun shines.
        if (DayNightCard.instance is { } town) town.PaintTown(dayTime: rests || town.isDayTime);
        GUICamera.instance!.camera.Enabled = GameUI.instance!.guiCamera2.Enabled = city.pinchZoomer.thisCamera.Enabled = !rests;
    }
}
