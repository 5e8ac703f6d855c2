namespace Figwick.Ui;

/// <summary>Lets pictures race by, until it is stopped at one of them.</summary>
public sealed class ToolkitSpriteRoulette : Component
{
    int _index;
    Routine? _spin;

    /// <summary>The one beside it, if not set.</summary>
    public SpriteRenderer? sprite;
    /// <summary>Of the sprite's collection.</summary>
    public List<string> spriteNames = [];
    /// <summary>Seconds that each one stays.</summary>
    public float delay = 0.08f;

    public void StartRoulette()
    {
        if (sprite && _spin is not { IsRunning: true }) _spin = StartRoutine(Spin(sprite));
    }

    public void StopRoulette() => _spin?.Stop();

    protected override void OnCreated() => sprite ??= GetComponent<SpriteRenderer>();

    IEnumerator<Wait> Spin(SpriteRenderer sprite)
    {
        while (true)
        {
            yield return Wait.Seconds(delay);
            // The list of pictures may be filled after the roulette has begun to turn.
            while (spriteNames.Count == 0) yield return Wait.Frame;
            _index = (_index + 1) % spriteNames.Count;
            sprite.SpriteName = spriteNames[_index];
        }
    }
}
