namespace Figwick.Tutorial;

// Hands, bubbles and pop-ups come from the pool, and go back there.
public sealed partial class Loan
{
    const string BubblePath = "Prefabs/GUI/PopUpBubble";

    /// <summary>Before whatever else is on the layer of a bubble or a pop-up.</summary>
    static readonly Vector3 _foremost = new(0, 0, -400);

    const float HeaderHeight = 234, HeaderFade = 0.3f;

    readonly Dictionary<Component, IDisposable> _lent = [];

    /// <summary>It says nothing yet: <see cref="PopUpBubble.Init"/> does that.</summary>
    public PopUpBubble TakeBubble(Layer layer = Layer.UI)
    {
        var bubble = ObjectPool.GetObjectFromResource<PopUpBubble>(BubblePath, _foremost)!;
        bubble.Object.LocalScale = Vector3.One;
        bubble.SetLayer(layer);
        return Lend(bubble, () => bubble.OutroBubble());
    }

    /// <summary>A bubble beside something that any of the scene's cameras shows.</summary>
    /// <param name="textKey">In the sheet "TUTORIALS".</param>
    public PopUpBubble ShowBubble(
        string textKey, SceneObject anchor, Vector3 offset = default, Layer layer = Layer.UI,
        PopUpBubble.BubbleType type = PopUpBubble.BubbleType.None, bool flipTailX = false)
    {
        PopUpBubble bubble = TakeBubble(layer);
        bubble.Init(Texts.Get(textKey, Sheets.Tutorials), anchor, offset, null, type, flipTailX);
        return bubble;
    }

    /// <summary>Shows a bubble until the player has read it, and clicks anywhere. A click on it presses nothing that lies behind.</summary>
    public IEnumerator<Wait> Say(
        string textKey, SceneObject anchor, Vector3 offset = default, Layer layer = Layer.UI,
        PopUpBubble.BubbleType type = PopUpBubble.BubbleType.None, bool flipTailX = false)
    {
        PopUpBubble bubble = ShowBubble(textKey, anchor, offset, layer, type, flipTailX);
        Collider surface = bubble.bubbleGroupObj.GetComponent<Collider>()!;
        using IDisposable covering = Set(() => surface.Enabled, on => surface.Enabled = on, true);
        yield return bubble.WaitUntilIntroComplete();
        yield return Wait.ForTap();
        Return(bubble);
    }

    /// <summary>It shows nothing yet.</summary>
    public TutorialHand TakeHand(Layer layer = Layer.UI2)
    {
        SceneObject hand = Resources.Load<SceneObject>(TutorialHand.Path)!.Copy();
        hand.SetLayer(layer, withDescendants: true);
        return Lend(hand.GetComponent<TutorialHand>()!, () => hand.Destroy());
    }

    /// <summary>A hand that moves with something. It shows nothing yet.</summary>
    /// <param name="turn">In degrees.</param>
    public TutorialHand HangHand(SceneObject target, float turn)
    {
        TutorialHand hand = TakeHand();
        hand.Object.SetParent(target, keepWorldPlace: false);
        hand.Object.LocalEuler = new(0, 0, turn);
        return hand;
    }

    /// <summary>Hangs a tapping hand on the one thing that is to be clicked.</summary>
    /// <param name="turn">See <see cref="TutorialHand.FromRight"/>.</param>
    public TutorialHand TapAt(SceneObject target, float turn = 0)
    {
        TutorialHand hand = HangHand(target, turn);
        hand.PlayTapHand();
        return hand;
    }

    public TutorialHands TakeHands(Layer layer = Layer.UI) => TakePooled<TutorialHands>(TutorialHands.Path, layer);

    /// <param name="point">Has them show something, and is called again when the window's size changes.</param>
    public TutorialHands TakeHands(Action<TutorialHands> point, Layer layer = Layer.UI)
    {
        TutorialHands hands = TakeHands(layer);
        hands.KeepPointing(() => point(hands));
        return hands;
    }

    /// <param name="textKey">In the sheet "TUTORIALS".</param>
    /// <param name="place">Where the tail's tip goes. It is asked again when the window's size changes.</param>
    public TutorialPopup ShowPopup(string textKey, Func<Vector3> place, Layer layer = Layer.UI)
    {
        TutorialPopup popup = TakePooled<TutorialPopup>(TutorialPopup.Path, layer);
        popup.SetMessage(Texts.Get(textKey, Sheets.Tutorials));
        popup.KeepPointing(() => popup.Object.Position = place() with { Z = _foremost.Z });
        popup.IntroPopup();
        return popup;
    }

    /// <summary>A pop-up above everything else in the scene.</summary>
    public IDisposable PointAt(string textKey, SceneObject target, TutorialPopup.TailPosition tail, Vector3 offset)
    {
        CoreGameTutorialManager.ShowPopup(Texts.Get(textKey, Sheets.Tutorials), target, tail, offset);
        return OnEnd(static () =>
        {
            CoreGameTutorialManager.RemoveAllPopups();
            CoreGameTutorialManager.RemoveArrow();
            CoreGameTutorialManager.RemoveTutorialHands();
        });
    }

    /// <summary>One text after the other at the top of a dimmed screen, each until the player clicks.</summary>
    public IEnumerator<Wait> Announce(params string[] textKeys) => Announce(HeaderHeight, textKeys);

    /// <inheritdoc cref="Announce(string[])"/>
    /// <param name="height">How far the words stand above the middle of the view.</param>
    public IEnumerator<Wait> Announce(float height, params string[] textKeys)
    {
        using IDisposable screen = OnEnd(static () =>
        {
            CoreGameTutorialManager.RemoveBlackFade();
            CoreGameTutorialManager.RemoveHeader();
        });
        CoreGameTutorialManager.ShowBlackFade(HeaderFade);
        foreach (string textKey in textKeys)
        {
            CoreGameTutorialManager.ShowHeader(Texts.Get(textKey, Sheets.Tutorials), height);
            yield return Wait.ForTap();
        }
    }

    /// <summary>Gives a hand, a bubble or a pop-up back before the lesson is over. A bubble closes first.</summary>
    public void Return(Component lent)
    {
        if (_lent.Remove(lent, out IDisposable? taken)) taken.Dispose();
    }

    T TakePooled<T>(string path, Layer layer) where T : Component
    {
        T taken = ObjectPool.GetObjectFromResource<T>(path)!;
        taken.Object.SetLayer(layer, withDescendants: true);
        return Lend(taken, () => ObjectPool.PoolObject(taken.Object));
    }

    T Lend<T>(T lent, Action giveBack) where T : Component
    {
        _lent[lent] = OnEnd(giveBack);
        return lent;
    }
}
