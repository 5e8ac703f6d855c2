namespace Figwick.Battle;

/// <summary>How fast the chosen team is, against how strong.</summary>
public sealed class BarSpeedGUI : Component
{
    // They share the bar: what isn't speed is power.
    public ClippedSprite speedFill;
    public ClippedSprite powerFill;

    /// <summary>From 0 to 10; -1 without a team.</summary>
    [NotContent]
    public int speedLevel
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = -1;

    public void Refresh()
    {
        speedFill.Color = powerFill.Color = Color.White.WithAlpha(speedLevel < 0 ? 0 : 1);
        if (speedLevel < 0) return;
        float speed = speedLevel / 10f;
        speedFill.Clip = speedFill.Clip with { Width = speed };
        powerFill.Clip = speedFill.Clip with { Width = 1 - speed };
    }

    protected override void OnStart() => Refresh();
}
