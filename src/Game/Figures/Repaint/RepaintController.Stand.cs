namespace Figwick.Figures;

// A figure comes onto the turntable, by a tap or carried there, and is turned by dragging.
public sealed partial class RepaintController
{
    const float DropTime = 0.3f;

    /// <summary>Stays on the turntable while the next one is carried there.</summary>
    ShopFigureModel? _prevFigure;
    bool _isCarried;
    /// <summary>The pointer's x in the last frame; none unless it turns the figure.</summary>
    float? _turnedAt;
    /// <summary>Degrees of the last frame, which fade once the figure is let go.</summary>
    float _rotateBy;

    public SceneObject figureRepaintPosition;
    /// <summary>Draws a figure that is carried or shown off, over the interface.</summary>
    public Camera upperPerspectiveCamera;
    public Vector3 defaultFigureRotation;
    /// <summary>Degrees for each inch of a drag.</summary>
    public float dragRotateSpeed = 150;
    public float rotationDampening = 5;
    public AudioClip sfxOnDrag, sfxOnPlace;
    public bool isDragEnabled = true;

    /// <summary>On the turntable, or on its way there.</summary>
    public ShopFigureModel? dragFigure { get; private set; }
    /// <summary>The figure stands on the turntable, and its colours are on offer.</summary>
    public bool figurePlacedSettled { get; private set; }

    Character Figure => dragFigure!.character!;

    void MySquadOnCharacterSelected(Character figure)
    {
        if (!TakeFromBar(figure)) return;
        PutDown();
        DropComplete();
    }

    void PickUp(Character? figure)
    {
        if (!isDragEnabled || figure is null || !TakeFromBar(figure)) return;
        _isCarried = true;
        SetFigureLayer(Layer.Character);
        WXAudioManager.PlaySound(sfxOnDrag);
    }

    /// <summary>False if the figure is out already, or can't come now.</summary>
    bool TakeFromBar(Character figure)
    {
        if (showingOff || figure == dragFigure?.character) return false;
        if (ShopFigureModel.Take(figure.characterDefinition, figureRepaintPosition) is not { } toy) return false;
        // A figure that is still bouncing lands now, or its landing would count for the new one.
        if (dragFigure) Tween.Complete(dragFigure.Object);
        _prevFigure?.Return();
        _prevFigure = dragFigure;
        dragFigure = toy;
        toy.Init(figure);
        toy.Repaint();
        toy.Object.LocalEuler = defaultFigureRotation;
        figurePlacedSettled = false;
        _rotateBy = 0;
        _turnedAt = null;
        HideOffer();
        return true;
    }

    void Carry()
    {
        SceneObject toy = dragFigure!.Object;
        Ray ray = upperPerspectiveCamera.ScreenRay(Pointer.Position);
        // The pointer holds the toy by its middle.
        toy.Position = ray.At(ray.DistanceTo(new(Vector3.UnitZ, -figureRepaintPosition.Position.Z))) - HalfHeight * Vector3.UnitY;
        if (Pointer.Held) return;
        PutDown();
        toy.MoveLocalTo(Vector3.Zero, DropTime).Ease(Ease.OutBounce).OnDone(DropComplete);
    }

    float HalfHeight => dragFigure!.GetComponent<Model>()!.Bounds.Size.Y / 2;

    void PutDown()
    {
        _prevFigure?.Return();
        _prevFigure = null;
        _isCarried = false;
        WXAudioManager.PlaySound(sfxOnPlace);
    }

    void DropComplete()
    {
        figurePlacedSettled = true;
        SetFigureLayer(Layer.Default);
        OfferColors();
    }

    void ClearStand()
    {
        _prevFigure?.Return();
        dragFigure?.Return();
        _prevFigure = dragFigure = null;
        _isCarried = figurePlacedSettled = false;
        repaintButtonSelector.SetActive(false);
        HideOffer();
    }

    void Turn()
    {
        if (!Pointer.Held) _turnedAt = null;
        else if (Pointer.Pressed && !InterfaceItem.PressedNow) _turnedAt = Pointer.Position.X;
        if (_turnedAt is { } last)
        {
            _rotateBy = (last - Pointer.Position.X) / Screen.Density * dragRotateSpeed;
            _turnedAt = Pointer.Position.X;
        }

        SceneObject toy = dragFigure!.Object;
        toy.LocalRotation = Quaternion.Normalize(toy.LocalRotation * Maths.FromEuler(new(0, _rotateBy, 0)));
        _rotateBy *= Math.Max(0, 1 - Time.Delta * rotationDampening);
    }

    void SetFigureLayer(Layer layer) => dragFigure!.Object.SetLayer(layer, withDescendants: true);
}
