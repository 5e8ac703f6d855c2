/*
 * Cycles through its strings on a timer; the subclass decides where each one is shown.
 */
namespace Figwick.Ui;

/// <summary>Shows several texts in turn: "Loading.", "Loading..".</summary>
public abstract class SequentialText : Component
{
    int _index;
    float _timer;

    /// <summary>Seconds that each one stays.</summary>
    public float delay = 0.5f;
    public string[] strings = [];

    protected abstract void UpdateText(string text);

    protected override void OnCreated()
    {
        _timer = delay;
        UpdateText(strings[0]);
    }

    protected override void OnStep()
    {
        _timer -= Time.Delta;
        if (_timer > 0) return;
        // Adding rather than resetting carries the overshoot over: from -0.02 the next wait is
        // 0.48 seconds.
        _timer += delay;
        _index = (_index + 1) % strings.Length;
        UpdateText(strings[_index]);
    }
}
