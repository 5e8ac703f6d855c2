namespace Figwick.Collection;

/// <summary>A figure as a toy, to look at.</summary>
public sealed class ShopFigureModel : Component
{
    public Character? character { get; set; }

    /// <summary>A toy in its box doesn't move.</summary>
    [NotContent]
    public bool isAlive
    {
        get;
        set
        {
            field = value;
            foreach (Animator animator in Object.GetComponentsBelow<Animator>(inactiveToo: true)) animator.Speed = value ? 1 : 0;
        }
    } = true;

    /// <summary>A kind in its own colours, on the holder's place and layer. None when there is no model of it.</summary>
    public static ShopFigureModel? Show(CharacterDefinition kind, SceneObject holder)
    {
        if (Resources.Load<SceneObject>(kind.shopFigurePath)?.Copy(holder) is not { } toy) return null;
        toy.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        toy.SetLayer(holder.Layer, withDescendants: true);
        return toy.AddComponent<ShopFigureModel>();
    }

    /// <summary>In the colours that the player has painted the figure. None when there is no model of its kind.</summary>
    public static ShopFigureModel? Make(Character character, SceneObject? parent = null) =>
        Resources.Load<SceneObject>(character.characterDefinition.shopFigurePath)?.Copy(parent) is { } toy ? Dress(toy, character) : null;

    /// <summary>Lets a model of its kind stand for the figure.</summary>
    public static ShopFigureModel Dress(SceneObject toy, Character character)
    {
        ShopFigureModel model = toy.GetComponent<ShopFigureModel>() ?? toy.AddComponent<ShopFigureModel>();
        model.character = character;
        model.Repaint();
        return model;
    }

    public void Repaint()
    {
        // A toy from the pool may still wear the paint of the figure that it stood for before.
        foreach (Model part in Object.GetComponentsBelow<Model>(inactiveToo: true)) part.UseSharedMaterial();
        int color = Player.instance.GetRepaintColorPreferenceForCharacterUID(character!.uid);
        if (color > 0 && character.characterDefinition.GetRepaintColorSlotForID(color) is { } slot) Paint(slot);
    }

    public void Cheer()
    {
        isAlive = true;
        Object.GetComponentBelow<Animator>()?.Play("cheer", 0);
    }

    public void Paint(RepaintColorSlot slot)
    {
        if (Resources.Load<Texture>(slot.texturePathScaled) is { } texture) UpdateTexture(texture);
    }

    /// <summary>Paints body and face. What has paints of its own, like a stand, keeps them.</summary>
    public void UpdateTexture(Texture texture)
    {
        foreach (Model part in Object.GetComponentsBelow<Model>(inactiveToo: true))
            if (part.Object == Object || part.Paints is null) part.OwnMaterial.MainTexture = texture;
    }
}
