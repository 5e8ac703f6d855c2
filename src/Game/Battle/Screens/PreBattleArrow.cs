namespace Figwick.Battle;

/// <summary>A place for a figure on the handheld console.</summary>
public sealed class PreBattleArrow : Component
{
    public InterfaceItem uiItem;
    /// <summary>Points at the place while it could take a figure.</summary>
    public SceneObject sprite;
    /// <summary>Lit while a figure stands there.</summary>
    public Renderer effect;

    [NotContent] public SceneObject figurePosition { get; set; }
    [NotContent] public ShopFigureModel? figureModel { get; set; }
    [NotContent] public Character? character { get; set; }
}
