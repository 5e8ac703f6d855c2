namespace Figwick.Ui;

/// <summary>One of the two black bars that make a scene look like a film.</summary>
public sealed class CinemaBars : Component
{
    const float OnScreenY = 80;

    Vector3 _idle, _onScreen;
    SpriteRenderer _bar;
    Routine? _slide;

    /// <summary>The upper one: it comes from above.</summary>
    public bool movingUpOrDown;

    /// <param name="t">Real seconds.</param>
    public void ShowCinemaBars(float t) => Slide(t, 0, isIn: true);

    /// <param name="delay">In game seconds.</param>
    public void HideCinemaBars(float t, float delay) => Slide(t, delay, isIn: false);

    protected override void OnCreated()
    {
        _bar = GetComponent<SpriteRenderer>()!;
        _idle = Object.LocalPosition;
        _onScreen = _idle with { Y = movingUpOrDown ? -OnScreenY : OnScreenY };
    }

    void Slide(float seconds, float delay, bool isIn)
    {
        _slide?.Stop();
        // The scene may be ending in the middle of a film.
        if (IsActiveAndEnabled) _slide = StartRoutine(Steps(seconds, delay, isIn));
    }

    IEnumerator<Wait> Steps(float seconds, float delay, bool isIn)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        // It may still be on its way out of the film before.
        (Vector3 from, Vector3 to) = (Object.LocalPosition, isIn ? _onScreen : _idle);
        if (Object.LocalPosition == to && _bar.Visible == isIn) yield break;
        _bar.Visible = true;
        for (float time = 0; time < seconds; time += Time.RealDelta)
        {
            float part = time / seconds;
            Object.LocalPosition = Vector3.Lerp(from, to, part * part * (3 - 2 * part));
            yield return Wait.Frame;
        }
        Object.LocalPosition = to;
        _bar.Visible = isIn;
    }
}
