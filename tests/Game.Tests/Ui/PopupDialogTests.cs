/*
 * Checks a pooled dialog through a whole loan: borrowed while inactive, prepared, shown, answered
 * and handed out again. Borrow and Show are separate so that a test can change the dialog before
 * it appears. Show subscribes anew each time, and the answers gather in one list, which reveals
 * handlers that outlive their showing.
 */
using Figwick.Core;
using Figwick.Ui;

namespace Figwick.Game.Tests.Ui;

public sealed class PopupDialogTests : IDisposable
{
    readonly GameDriver _game = new(typeof(PopupDialog).Assembly);
    readonly List<string> _answers = [];

    public PopupDialogTests() => _game.Load("Test/Empty");

    public void Dispose() => _game.Dispose();

    PopupDialog Borrow()
    {
        var dialog = ObjectPool.GetObjectFromResource<PopupDialog>("Prefabs/GUI/PopUP_Window_Coins", isActive: false)!;
        dialog.Object.SetParent(GUICamera.instance!.anchorMiddleCenter, keepWorldPlace: false);
        dialog.Object.LocalPosition = new(0, 0, -200);
        return dialog;
    }

    void Show(PopupDialog dialog)
    {
        dialog.Object.SetActive(true);
        dialog.Confirmed += () => _answers.Add("yes");
        dialog.Canceled += () => _answers.Add("no");
        _game.Run(0.5f);
    }

    [Theory]
    [InlineData("Confirm", "yes")]
    [InlineData("Cancel", "no")]
    [InlineData("Tint", null)]
    public void Answers_once_when_it_has_closed_and_forgets_who_asked(string tapped, string? answer)
    {
        PopupDialog dialog = Borrow();
        for (int showing = 1; showing <= 2; showing++)
        {
            Show(dialog);
            Vector2 place = tapped == "Tint" ? new(0, 250) : _game.Find(tapped);
            _game.Tap(place);
            // The tap alone brings no answer yet; it arrives after the dialog has closed. The
            // second tap at the same place falls into that gap and must not count.
            Assert.Equal(showing - 1, _answers.Count);
            _game.Tap(place);
            _game.Run(0.5f);
            Assert.Equal(answer is null, dialog.Object.IsActive);
            Assert.Equal(answer == "yes", dialog.isConfirmed);
            if (answer is null) return;
            // If the handlers of the first showing were kept, the second round would add two
            // answers and the list would hold three instead of two.
            Assert.Equal(Enumerable.Repeat(answer, showing), _answers);
        }
    }

    [Fact]
    public void The_next_asker_gets_it_as_new()
    {
        PopupDialog dialog = Borrow();
        dialog.headerText.Text = "Only now";
        dialog.UpdateWithAmount(25);
        Assert.Equal("25", dialog.amountText!.Text);
        dialog.LayoutOnlyConfirmButton();
        dialog.DisableConfirmButton();
        dialog.Object.SetLayer(Layer.UI3, withDescendants: true);
        Show(dialog);
        Assert.Throws<GameFailure>(() => _game.Tap("Confirm"));
        Assert.Throws<GameFailure>(() => _game.Tap("Cancel"));
        ObjectPool.PoolObject(dialog.Object);
        _game.Step();

        // The pool returns the very same object, so what follows tests its reset and not a fresh
        // copy.
        Assert.Same(dialog, Borrow());
        Show(dialog);
        Assert.Equal(Texts.Get("WARNING"), dialog.headerText.Text);
        Assert.Equal(Layer.UI, dialog.confirmButton.Object.Layer);
        Assert.True(_game.Find("Cancel").X < 0 && _game.Find("Confirm").X > 0);
    }

    [Fact]
    public void Closes_while_time_stands_still()
    {
        PopupDialog dialog = Borrow();
        Show(dialog);
        // Time is held before the tap, so the closing must not depend on the game's clock.
        Time.Hold("pause");
        _game.Tap("Confirm");
        _game.RunUntil(() => !dialog.Object.IsActive, atMost: 1);
    }
}
