namespace Figwick.Ui;

// The two films of the intro, once more.
public sealed partial class TitleScreenController
{
    /// <summary>Seconds after the films in which a late tap on them doesn't reach the menu.</summary>
    const float AfterFilms = 0.1f;

    public FilmScreen films;
    /// <summary>Of films in Videos.</summary>
    public string cinematicPart1Clip = "", cinematicPart2Clip = "";

    public void ReplayIntroPressed() => StartRoutine(ReplayIntro());

    IEnumerator<Wait> ReplayIntro()
    {
        GiveScreenToFilms(true);
        mainMenuTouchBlocker.SetActive(true);
        yield return StartRoutine(films.Play(cinematicPart1Clip));
        yield return StartRoutine(films.Play(cinematicPart2Clip));
        GiveScreenToFilms(false);
        yield return Wait.Seconds(AfterFilms);
        mainMenuTouchBlocker.SetActive(false);
    }

    /// <summary>Nothing of this is stored, so a game that is closed in the middle of a film has its music at the next start.</summary>
    void GiveScreenToFilms(bool give)
    {
        City.SilenceMusic(give);
        films.Object.SetActive(give);
        GUICamera.instance!.camera.Enabled = GameUI.instance!.guiCamera2.Enabled = City.pinchZoomer.thisCamera.Enabled = !give;
    }
}
