/*
 * Puts a seat's frames and pointer through a TestWindow, while TwoGames still decides when a frame
 * is due and how long it lasts, so both games keep to one clock.
 */
namespace Figwick.Game.Tests;

/// <summary>One of two games, played in the real window.</summary>
sealed class WindowSeat : TwoGames.Seat
{
    internal WindowSeat(TwoGames both, string playerID) : base(both, playerID) => Window = new(this);

    public TestWindow Window { get; }

    public override void Dispose()
    {
        Window.Dispose();
        base.Dispose();
    }

    protected override void PlayWorld(double seconds) => Window.Step(seconds);
    protected override void MovePointer(Vector2 pixel) => Window.MovePointer(pixel);
    protected override void PressPointer() => Window.SetButton(true);
    protected override void ReleasePointer() => Window.SetButton(false);
}
