/*
 * Shows one tutorial pop-up twice with a delay of one second and checks its tail, its place and
 * when it vanishes.
 */
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class TutorialPopUpTests : IDisposable
{
    readonly GameDriver _game = new(typeof(TutorialPopUp).Assembly);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Its_tail_follows_the_target_until_its_time_is_up_and_new_words_start_the_time_again()
    {
        _game.Load("Test/Buttons");
        TutorialPopUp popUp = Resources.Load<SceneObject>("Prefabs/GUI/TutorialPopUp")!.Copy().GetComponent<TutorialPopUp>()!;
        var target = new SceneObject("Target") { Layer = Layer.UI };
        Say(TutorialPopUp.TailType.BottomLeft);
        _game.Run(1.05f);

        // The second call comes just after the first delay has run out. Being still visible 0.9
        // seconds later proves that the time was started again.
        Say(TutorialPopUp.TailType.TopRight);
        target.Position = new(40, 70, 0);
        _game.Run(0.9f);
        Assert.Equal((true, false, true), (popUp.IsActive, popUp.tailBottomLeft.IsActive, popUp.tailTopRight.IsActive));
        // The target was moved after the call, so the tail must follow it: (40, 70) plus the
        // offset (0, -10) gives (40, 60).
        Assert.InRange(Vector2.Distance(new(40, 60), popUp.tailTopRight.Position.AsVector2()), 0, 0.5f);
        _game.RunUntil(() => !popUp.IsActive, atMost: 1);

        void Say(TutorialPopUp.TailType tail) => popUp.SetUpPopUp(
            "Here", tail, target, GUICamera.instance!.camera, disableAfterDelay: true, delay: 1, offset: new(0, -10, 0));
    }
}
