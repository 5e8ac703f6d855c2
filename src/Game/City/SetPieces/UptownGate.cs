/*
 * Opens the gate in a short film at its event, then returns to the hero for a talk. With no next
 * mission set, SetPiece remembers it before Play begins, so a film that was cut off isn't repeated
 * and the gate is open on the next start.
 */
namespace Figwick.City;

/// <summary>The gate that keeps the hero out of uptown until he has its code.</summary>
public sealed class UptownGate : SetPiece
{
    const string Opening = "uptownGate_open";
    const float BarsTime = 0.8f;

    public Animator animator;
    public SceneObject gateZoomTarget;

    public override string eventName => "OpenUptownGateAnimation";
    protected override int missionUID => 19;

    /// <summary>
    /// Play runs this same state from 0; from 1 it is already at its end.
    /// </summary>
    protected override void ShowEnd() => animator.Play(Opening, from: 1);

    protected override IEnumerator<Wait> Play()
    {
        using var film = new CityFilm();
        yield return film.Begin();
        yield return Wait.Seconds(1);

        GameUI.instance?.ShowCinemaBars(BarsTime);
        film.Watch(gateZoomTarget, approach: 2);
        yield return Wait.Seconds(BarsTime);

        animator.Play(Opening, from: 0);
        yield return Wait.Seconds(1.8f);

        GameUI.instance?.HideCinemaBars(BarsTime);
        yield return Wait.Seconds(BarsTime);

        film.ReturnToHero();
        yield return film.Talk("CONVO_DOVREL_UPTOWNGATECODE2");
    }
}
