namespace Figwick.Battle;

/// <summary>Lets a figure's weapon shine in a colour that suits its repaint.</summary>
public sealed class ValquiraExtrasRepaintHelper : Component
{
    const int NoRepaint = -1;

    public BattleCharacter battleCharacter;
    /// <summary>Among the figure's extras, which have materials of their own.</summary>
    public Model gunRenderer;
    /// <summary>For a repaint that isn't listed the colour stays.</summary>
    public List<IntColor> gunFresnalColors = [];
    public float rim = 0.8f;

    protected override void OnCreated() => battleCharacter.Repainted += HandleRepainted;
    protected override void OnDestroyed() => battleCharacter.Repainted -= HandleRepainted;

    void HandleRepainted(RepaintColorSlot? slot)
    {
        if (gunFresnalColors.Find(one => one.intValue == (slot?.id ?? NoRepaint)) is not { } suiting) return;
        Material gun = gunRenderer.OwnMaterial;
        gun.Shader = Material.ToonWithRim;
        gun.Rim = rim;
        gun.RimColor = suiting.color;
    }

    public sealed class IntColor
    {
        /// <summary>The repaint's id; -1 for the kind's own colours.</summary>
        public int intValue { get; init; }
        public Color color { get; init; }
    }
}
