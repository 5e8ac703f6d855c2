/*
 * Tries the hands, bubbles, popups and highlights that lessons use, without any lesson, in a small
 * scene of buttons. Each test gets its own GameDriver, as xUnit builds the class anew for each
 * test and disposes of it afterwards. Pointers come from the object pool through Take, or from a
 * Loan where they have to follow a button; the game is then run on for a moment before their state
 * is read.
 */
using Figwick.Core;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>What lessons can point and speak with, also what none of them needs today.</summary>
public sealed class PointerTests : IDisposable
{
    readonly GameDriver _game = new(typeof(TutorialHands).Assembly);

    public PointerTests() => _game.Load("Test/Buttons");

    public void Dispose() => _game.Dispose();

    static T Take<T>(string path) where T : Component => ObjectPool.GetObjectFromResource<T>($"Prefabs/GUI/{path}")!;

    [Fact]
    public void A_hand_shows_one_gesture_at_a_time()
    {
        TutorialHand hand = Take<TutorialHand>("Tutorial/Tutorial_Hands");
        AssertShows(hand, hand.PlaySwipeHandDown, "SwipeHand", "Swipe Down");
        AssertShows(hand, hand.PlayTapHand, "TapHand", "Tap Loop");
        AssertShows(hand, hand.PlayArrowBounce, "Arrow");
        TutorialHands hands = Take<TutorialHands>("Tutorial/Tutorial_Hands_Battle");
        AssertShows(hands, () => hands.ShowSideSwipe(Vector3.UnitX), "SwipeHand", "Swipe Side");
        AssertShows(hands, () => hands.ShowArrow(Vector3.UnitX, TutorialArrowDirection.Up), "Arrow");
        AssertShows(hands, () => hands.ShowDownSwipe(Vector3.UnitY), "SwipeHand", "Swipe Down");
        AssertShows(hands, () => hands.ShowFlick(Vector3.UnitY), "SwipeHand", "Flick");
        // ShowSideSwipe and ShowArrow were given UnitX, so the hands have moved to where the last
        // gesture was asked for.
        Assert.Equal(Vector3.UnitY, hands.Object.Position);
    }

    void AssertShows(Component pointer, Action gesture, string part, string? state = null)
    {
        gesture();
        _game.Step();
        // Fails on two active children as well as on none, so each gesture has to put away the one
        // before it. The arrow is checked without a state, by its name alone.
        SceneObject shown = Assert.Single(pointer.Object.Children, child => child.IsActive);
        Assert.Equal(part, shown.Name);
        if (state is not null) Assert.True(shown.GetComponent<Animator>()!.IsName(state));
    }

    [Fact]
    public void A_bubble_says_one_thing_after_the_other_and_leaves()
    {
        var said = new List<string>();
        PopUpBubble bubble = Take<PopUpBubble>("PopUpBubble");
        GUICamera.instance!.StartRoutine(Talk());
        _game.RunUntil(() => said.Contains("gone"), atMost: 3);
        // The second entry is noted right after the second Init and still has the old words: a
        // bubble on show changes its text and type only by the time the next intro is complete. At
        // y = 270 it then hangs upside down.
        Assert.Equal(["Here Normal", "Here Normal", "Up there UpsideDown", "gone"], said);

        IEnumerator<Wait> Talk()
        {
            bubble.Init("Here", Vector3.Zero);
            yield return bubble.WaitUntilIntroComplete();
            Note();
            bubble.Init("Up there", new(0, 270, 0));
            Note();
            yield return bubble.WaitUntilIntroComplete();
            Note();
            bubble.OutroBubble();
            yield return bubble.WaitUntilOutroComplete();
            said.Add("gone");
        }

        void Note() => said.Add($"{bubble.bubbleTextMesh.Text} {bubble.bubbleType}");
    }

    [Fact]
    public void Words_shrink_away()
    {
        TutorialPopup words = Take<TutorialPopup>("Tutorial/Tutorial_PopUp_Battle");
        words.IntroPopup();
        _game.Run(0.4f);
        words.OutroPopup();
        _game.Run(0.4f);
        Assert.Equal(0, words.animator.Object.LocalScale.X, 0.01f);
    }

    /// <summary>Otherwise the words could come to lie on the button that they are about.</summary>
    [Fact]
    public void Hands_and_words_stay_with_their_button_when_the_window_is_resized()
    {
        var button = new SceneObject("Button", GUICamera.instance!.anchorLowerLeft);
        Vector3 before = button.Position;
        using Loan loan = new("test");
        // Hands and words are both given code that reads the button's position, not a fixed point,
        // so that the place can be worked out again after the resize.
        TutorialHands hands = loan.TakeHands(hands => hands.ShowTap(button.Position));
        TutorialPopup words = loan.ShowPopup("TUTORIAL_BATTLE_5", () => button.Position);
        _game.Resize(1280, 720);
        _game.Run(0.1f);
        // The button hangs on the lower left anchor and must really have moved, or the two
        // comparisons below would prove nothing.
        Assert.NotEqual(before, button.Position);
        Assert.Equal(button.Position.AsVector2(), hands.Object.Position.AsVector2());
        Assert.Equal(button.Position.AsVector2(), words.Object.Position.AsVector2());
    }

    [Fact]
    public void What_is_highlighted_stays_in_its_place_above_a_dark_screen()
    {
        // The overlay has to be in the scene before CoreGameTutorialManager.instance is used.
        Resources.Load<SceneObject>("Prefabs/GUI/Tutorial/TutorialOverlay")!.Copy();
        SceneObject dark = CoreGameTutorialManager.instance!.blackFade.Object;
        SceneObject first = SceneObject.Find("Big")!, second = SceneObject.Find("Blue")!;
        Vector3 place = first.Position;
        // The first one is highlighted twice. That must not overwrite its remembered layer and
        // place, and a single UnHighlight has to undo both.
        foreach (SceneObject one in (SceneObject[])[first, second, first]) CoreGameTutorialManager.Highlight(one);
        CoreGameTutorialManager.UnHighlight(second);
        _game.Run(0.3f);
        // The dark stays as long as one object is still highlighted, and goes with the last.
        Assert.Equal((Layer.Tutorial_FitVisible, Layer.UI, true), (first.Layer, second.Layer, dark.IsActive));
        // A smaller Z than the dark's puts the object in front of it; a shift of less than 0.1 is
        // allowed meanwhile, but none once it is released.
        Assert.True(Vector3.Distance(place, first.Position) < 0.1f && first.Position.Z < dark.Position.Z);

        CoreGameTutorialManager.UnHighlight(first);
        _game.Run(0.3f);
        Assert.Equal((Layer.UI, place, false), (first.Layer, first.Position, dark.IsActive));
    }
}
