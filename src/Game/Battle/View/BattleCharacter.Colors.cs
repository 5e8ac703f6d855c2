namespace Figwick.Battle;

// Every model has materials of its own: a hit must not flash on its twin.
public sealed partial class BattleCharacter
{
    /// <summary>Those that hits don't tint, each with the texture that it came with.</summary>
    readonly List<(Material Material, Texture? Texture)> _otherMaterials = [];
    Texture? _originalMainTexture;

    /// <summary>What hits tint by "_TintColor".</summary>
    public Material sharedMat { get; private set; }

    /// <summary>An id without a slot brings the kind's own colours back.</summary>
    public void RepaintCharacter(int repaintColorID)
    {
        RepaintColorSlot? slot = characterDefinition?.GetRepaintColorSlotForID(repaintColorID);
        if (slot is null) Paint(_originalMainTexture);
        else if (Resources.Load<Texture>(slot.texturePathScaled) is { } repaint) Paint(repaint);
        Repainted?.Invoke(slot);
    }

    /// <summary>Parts that have other colours than the body keep them.</summary>
    void Paint(Texture? texture)
    {
        sharedMat.MainTexture = texture;
        foreach ((Material material, Texture? own) in _otherMaterials) material.MainTexture = own == _originalMainTexture ? texture : own;
    }

    void TakeOwnMaterials()
    {
        List<Model> extras = extrasAnimator?.Object.GetComponentsBelow<Model>(inactiveToo: true) ?? [];
        List<Model> body = [.. Object.GetComponentsBelow<Model>(inactiveToo: true).Except(extras)];
        Material common = body[0].SharedMaterial;
        sharedMat = common.Copy();
        foreach (Model one in body) one.Material = one.SharedMaterial == common ? sharedMat : CopyOf(one);
        foreach (Model one in extras) one.Material = CopyOf(one);
        _originalMainTexture = sharedMat.MainTexture;
    }

    Material CopyOf(Model one)
    {
        Material copy = one.SharedMaterial.Copy();
        _otherMaterials.Add((copy, copy.MainTexture));
        return copy;
    }
}
