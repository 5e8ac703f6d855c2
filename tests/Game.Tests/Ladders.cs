using Figwick.Modes;

namespace Figwick.Game.Tests;

/// <summary>For tests that are about what a won tournament brings.</summary>
static class Ladders
{
    /// <summary>Above the buttons and the squad bar, where a tap only means "go on".</summary>
    static readonly Vector2 _openSpace = new(0, 100);

    extension(GameDriver game)
    {
        /// <summary>The next move up the ladder; false when none is on the screen. The battles are for <see cref="Fights"/>.</summary>
        public bool ClimbLadder()
        {
            if (TournamentController.instance is not { } ladder) return false;
            (SceneObject? reached, Vector2 point) =
                AwaitedButton(ladder) is { } button ? game.FindAll().Find(one => one.Target == button.Object) : default;
            game.Tap(reached ? point : _openSpace);
            return true;
        }
    }

    static InterfaceItem? AwaitedButton(TournamentController ladder) =>
        Array.Find([ladder.nextButton, ladder.figureReveal.nextButton], button => button.IsActiveAndEnabled)
        // Tofu goes to whoever needs it most. Only what revives helps the fallen, and then nobody else is offered.
        ?? ladder.mySquad.slots.Where(slot => slot.arrowGrp.IsActive)
            .MaxBy(slot => (!slot.character!.isDead, slot.character.maxHitPoints - slot.character.hitPoints))?.uiItem;
}
