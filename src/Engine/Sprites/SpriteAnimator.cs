namespace Figwick.Engine;

/// <summary>
/// Plays clips on the <see cref="SpriteRenderer"/> beside it. The clip "spark" is the sprites "spark.1", "spark.2" and so on of
/// that one's collection; the first names the speed and whether it repeats: <c>data-rate="12" data-loop="true"</c>.
/// </summary>
public sealed class SpriteAnimator : Component
{
    SpriteClip? _playing;
    float _frame;

    /// <summary>Plays by itself whenever the object wakes up.</summary>
    public string Clip { get; set; } = "";

    /// <summary>A clip that doesn't repeat is over; its last frame stays.</summary>
    public event Action<SpriteAnimator>? Ended;

    public void Play(string clip)
    {
        _playing = GetComponent<SpriteRenderer>()?.Collection?.FindClip(clip);
        if (_playing is null) Log.Error($"There are no sprites for the clip \"{clip}\"", this);
        _frame = 0;
        Show();
    }

    public void Stop() => _playing = null;

    protected internal override void OnEnabled()
    {
        if (Clip.Length > 0) Play(Clip);
    }

    protected internal override void OnStep()
    {
        if (_playing is null) return;
        _frame += World.Current.Clock.Delta * _playing.Rate;
        bool isOver = _frame >= _playing.Frames.Length && !_playing.Loops;
        if (isOver) _frame = _playing.Frames.Length - 1;
        Show();
        if (!isOver) return;
        _playing = null;
        Ended?.Invoke(this);
    }

    void Show()
    {
        if (_playing is not null) GetComponent<SpriteRenderer>()!.Sprite = _playing.Frames[(int)_frame % _playing.Frames.Length];
    }
}
