namespace Figwick.Ui;

/// <summary>
/// A mark by which a screen says something about itself, so that nobody has to list the screens of which that is true. It holds while any
/// object with the mark is active.
/// </summary>
public abstract class ScreenMark<TMark> : Component where TMark : ScreenMark<TMark>
{
    static readonly WorldValue<int> _count = new();

    public static bool Any => _count.Value > 0;

    protected sealed override void OnEnabled() => _count.Value++;
    protected sealed override void OnDisabled() => _count.Value--;
}
