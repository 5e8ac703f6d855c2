using Figwick.Core;

namespace Figwick.Game.Tests;

/// <summary>Plays in the real window; for the game it is always as if the machine showed 30 frames a second.</summary>
sealed class WindowDriver : GameDriver
{
    public WindowDriver() : base(typeof(GameManager).Assembly) => Window = new(this);

    public TestWindow Window { get; }

    protected override double FrameTime => 1 / 30.0;

    public override void Dispose()
    {
        Window.Dispose();
        base.Dispose();
    }

    protected override void PlayFrame() => Window.Step(FrameTime);
    protected override void MovePointer(Vector2 pixel) => Window.MovePointer(pixel);
    protected override void PressPointer() => Window.SetButton(true);
    protected override void ReleasePointer() => Window.SetButton(false);
}
