namespace Figwick.Collection;

// The one toy that stands on the turntable. Pages hand it on to each other, so it is the turntable's and not theirs.
public sealed partial class ModelViewer
{
    /// <summary>Where a toy's feet are, so that it turns about its middle.</summary>
    public static readonly Vector3 ToyPlace = new(0, -0.86f, 0);

    /// <summary>The widest toy just fits into half of the screen.</summary>
    const float ToyScale = 0.57f;

    /// <summary>Also the turntable's first child.</summary>
    public ShopFigureModel? toy { get; private set; }

    /// <summary>Puts up a toy in place of the one before. None when there is no model of the kind.</summary>
    /// <param name="figure">Whose colours and chip it wears.</param>
    public ShopFigureModel? ShowToy(CharacterDefinition kind, Character? figure = null)
    {
        RemoveToy();
        toy = ShopFigureModel.Take(kind, Object);
        if (!toy) return null;
        toy.Object.SiblingIndex = 0;
        toy.Object.SetLocalPlace(ToyPlace, Quaternion.Identity, new(ToyScale));
        if (figure is null) return toy;
        toy.Init(figure);
        toy.Repaint();
        return toy;
    }

    public void RemoveToy()
    {
        toy?.Return();
        toy = null;
    }
}
