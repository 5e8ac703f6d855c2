namespace Figwick.Tutorial;

// Hands, bubbles and pop-ups come from the pool, and go back there.
public sealed partial class Loan
{
    const string BubblePath = "Prefabs/GUI/PopUpBubble";
    const string HandsPath = "Prefabs/GUI/Tutorial/Tutorial_Hands_Battle";
    const string PopupPath = "Prefabs/GUI/Tutorial/Tutorial_PopUp_Battle";

    readonly Dictionary<Component, IDisposable> _lent = [];

    /// <summary>It says nothing yet: <see cref="PopUpBubble.Init"/> does that.</summary>
    public PopUpBubble TakeBubble(Layer layer = Layer.UI)
    {
        var bubble = ObjectPool.GetObjectFromResource<PopUpBubble>(BubblePath)!;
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

    public TutorialHands TakeHands(Layer layer = Layer.UI) => TakePooled<TutorialHands>(HandsPath, layer);

    /// <param name="textKey">In the sheet "TUTORIALS".</param>
    public TutorialPopup ShowPopup(string textKey, Vector3 position, Layer layer = Layer.UI)
    {
        TutorialPopup popup = TakePooled<TutorialPopup>(PopupPath, layer);
        popup.SetMessage(Texts.Get(textKey, Sheets.Tutorials));
        popup.Object.Position = position;
        popup.IntroPopup();
        return popup;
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
