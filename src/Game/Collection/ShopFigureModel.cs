namespace Figwick.Collection;

/// <summary>
/// A figure as a toy, to look at: on a stand, with its chip underneath. Its feet stay on the origin and the stand reaches below. The
/// same prefab fights without either, so this is added to a copy when that is first shown as a toy.
/// </summary>
public sealed class ShopFigureModel : Component, IPoolable
{
    const string StandPath = "Prefabs/Shop/ToyStand", ChipPath = "Prefabs/Shop/CircuvaShop";
    /// <summary>The largest scale at which a shadow doesn't hang over the stand's edge.</summary>
    const float ShadowScale = 0.027f;
    static readonly string[] _faceJoints = ["Eyes", "Brows", "Mouth"];

    /// <summary>Body, glass and stand.</summary>
    List<Model> _parts;
    SceneObject _socket;
    Character? _character;

    public SceneObject figureBase { get; private set; }
    public ModChipSelectPortrait? modChipModel { get; private set; }

    /// <summary>The owned figure that it stands for, and whose chip it shows.</summary>
    [NotContent]
    public Character? character
    {
        get => _character;
        set => Init(value);
    }

    /// <summary>A kind in its own colours, on the holder's place and layer. None when there is no model of it.</summary>
    public static ShopFigureModel? Show(CharacterDefinition kind, SceneObject holder) =>
        Place(Resources.Load<SceneObject>(kind.shopFigurePath)?.Copy(holder), holder);

    /// <summary>Like <see cref="Show"/>, but lent by the pool until <see cref="Return"/>.</summary>
    public static ShopFigureModel? Take(CharacterDefinition kind, SceneObject holder) =>
        Place(ObjectPool.GetObjectFromResourceBelow(kind.shopFigurePath, holder), holder);

    /// <summary>In the colours that the player has painted the figure. None when there is no model of its kind.</summary>
    public static ShopFigureModel? Make(Character character, SceneObject? parent = null) =>
        Resources.Load<SceneObject>(character.characterDefinition.shopFigurePath)?.Copy(parent) is { } toy ? Dress(toy, character) : null;

    /// <summary>Lets a model of its kind stand for the figure.</summary>
    public static ShopFigureModel Dress(SceneObject toy, Character character)
    {
        ShopFigureModel model = Of(toy);
        model.Init(character);
        model.Repaint();
        return model;
    }

    public void Init(Character? figure)
    {
        if (figure == _character) return;
        _character?.Updated -= HandleCharacterUpdated;
        _character = figure;
        _character?.Updated += HandleCharacterUpdated;
        HandleCharacterUpdated();
    }

    /// <summary>Gives it back to the pool, at once, so that the next toy never stands beside it.</summary>
    public void Return()
    {
        Tween.Kill(Object);
        ObjectPool.PoolObject(Object, instant: true);
    }

    /// <summary>Whoever borrows it next gets it as it was made.</summary>
    public void ResetObject()
    {
        Init(null);
        foreach (Model part in _parts) part.UseSharedMaterial();
        ShowFace(true);
        figureBase.SetActive(true);
        Object.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
    }

    /// <summary>For good, as a toy in a box does.</summary>
    public void StandStill()
    {
        foreach (Animator animator in Object.GetComponentsBelow<Animator>(inactiveToo: true)) animator.Speed = 0;
    }

    /// <summary>Black and without a face, until it goes back to the pool.</summary>
    public void ShowAsSilhouette()
    {
        foreach (Model part in _parts) part.OwnMaterial.Color = Color.Black;
        ShowFace(false);
    }

    /// <summary>Puts on the colours that the player has chosen for its figure.</summary>
    public void Repaint()
    {
        UpdateTextureToOriginalTexture();
        if (character is null) return;
        int color = Player.instance.GetRepaintColorPreferenceForCharacterUID(character.uid);
        if (color > 0 && character.characterDefinition.GetRepaintColorSlotForID(color) is { } slot) Paint(slot);
    }

    public void Paint(RepaintColorSlot slot)
    {
        if (Resources.Load<Texture>(slot.texturePathScaled) is { } texture) UpdateTexture(texture);
    }

    /// <summary>Paints body and face. What has paints of its own, like the stand, keeps them.</summary>
    public void UpdateTexture(Texture texture)
    {
        foreach (Model part in PaintedParts) part.OwnMaterial.MainTexture = texture;
    }

    public void UpdateTextureToOriginalTexture()
    {
        foreach (Model part in PaintedParts) part.Material.MainTexture = part.SharedMaterial.MainTexture;
    }

    protected override void OnDestroyed() => _character?.Updated -= HandleCharacterUpdated;

    IEnumerable<Model> PaintedParts => _parts.Where(part => part.Object == Object || part.Paints is null);

    static ShopFigureModel? Place(SceneObject? toy, SceneObject holder)
    {
        if (!toy) return null;
        ShopFigureModel model = Of(toy);
        toy.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        toy.SetLayer(holder.Layer, withDescendants: true);
        return model;
    }

    static ShopFigureModel Of(SceneObject toy)
    {
        if (toy.GetComponent<ShopFigureModel>() is { } known) return known;
        ShopFigureModel model = toy.AddComponent<ShopFigureModel>();
        model.PutOnStand();
        return model;
    }

    void PutOnStand()
    {
        figureBase = Resources.Load<SceneObject>(StandPath)!.Copy(Object);
        figureBase.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        figureBase.SetLayer(Object.Layer, withDescendants: true);
        _socket = figureBase.FindChild("Socket")!;
        _parts = Object.GetComponentsBelow<Model>(inactiveToo: true);
        if (Object.FindChild("Shadow") is { } shadow) shadow.LocalScale = Vector3.Min(shadow.LocalScale, new(ShadowScale, ShadowScale, 1));
    }

    void ShowFace(bool isShown)
    {
        foreach (string joint in _faceJoints) Object.FindDescendant(joint)?.SetActive(isShown);
    }

    void HandleCharacterUpdated()
    {
        if (character?.modChip is not { } chip)
        {
            ObjectPool.PoolObject(modChipModel?.Object, instant: true);
            modChipModel = null;
            return;
        }
        modChipModel ??= ObjectPool.GetObjectFromResourceBelow(ChipPath, _socket)?.GetComponent<ModChipSelectPortrait>();
        modChipModel?.Object.SetLayer(Object.Layer, withDescendants: true);
        modChipModel?.Init(chip);
    }
}
