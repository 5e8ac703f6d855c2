/*
 * Tests a challenge's rule in a battle of its own: BeginBattleUnder starts one with the given rule
 * and a held opponent, and the test then sets the meter and watches the potato change sides.
 */
using Figwick.Battle;
using Figwick.Modes;

namespace Figwick.Game.Tests;

// The rules of challenges.
public sealed partial class WindowTests
{
    [WindowFact]
    public void A_full_bar_passes_the_potato_on()
    {
        BeginBattleUnder(ChallengeModeType.HotPotato);
        _game.RunUntil(() => SceneObject.FindComponent<HotPotato>() is { isMoving: false });
        HotPotato potato = SceneObject.FindComponent<HotPotato>()!;
        BattleSide first = potato.holder!;
        // Nearly full, so that the bar fills by itself well within the 2 s allowed below.
        first.meter.progress = 0.95f;
        _game.RunUntil(() => potato.holder == first.other, 2);
        _game.Run(0.1f);
        Photograph("potato");
        _game.RunUntil(() => !potato.isMoving, 1);
        Assert.Equal(first.other.meter.barEnd.Position, potato.Object.Position);
    }

    void BeginBattleUnder(ChallengeModeType rule)
    {
        _game.Load("Test/Empty");
        Scenes.Load("Battle");
        // It is there at the end of a frame, and starts in the next.
        _game.RunUntil(() => BattleController.instance);
        Battle.testChallengeMode = rule;
        _game.RunUntil(() => Battle.battleStarted);
        // Nobody keeps the key of this hold, so the opponent stays held for the rest of the test.
        Battle.enemyActionMeter.GetComponent<PlayerAI>()!.Hold(new object());
    }
}
