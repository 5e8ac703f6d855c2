namespace Figwick.Ui;

// The two films of the intro, once more.
public sealed partial class TitleScreenController
{
    /// <summary>Seconds after the films in which a late tap on them doesn't reach the menu.</summary>
    const float AfterFilms = 0.1f;

    public FilmScreen films;
    /// <summary>The names of two films in the folder Videos.</summary>
    public string cinematicPart1Clip = "", cinematicPart2Clip = "";

    public void ReplayIntroPressed() => StartRoutine(ReplayIntro());

    IEnumerator<Wait> ReplayIntro()
    {
        mainMenuTouchBlocker.SetActive(true);
        using (new Screening(films))
        {
            yield return StartRoutine(films.Play(cinematicPart1Clip));
            yield return StartRoutine(films.Play(cinematicPart2Clip));
        }
        yield return Wait.Seconds(AfterFilms);
        mainMenuTouchBlocker.SetActive(false);
    }
}
