/*
 * Puts a model of the repaint's kind on a holder, paints it with the won slot, and words the
 * header and message to match. Init does all of this, and compares its arguments with what is on
 * show, so that only what has changed is set up again. ShowKind owns the model and replaces it,
 * while OnStep keeps it turning.
 */
namespace Figwick.Economy;

/// <summary>Shows a repaint that the player has won on a turning figure, and tells where it can be put on.</summary>
public sealed class RepaintReveal : Component
{
    const string TowerIcon = "<sprite name=\"icon_notifier_vorlanTower\">", ShopIcon = "<sprite name=\"icon_notifier_prismond\">";

    public SceneObject figureHolder;
    public RepaintColorSlotGUI colorSlotGUI;
    public Label header;
    public Label message;
    public Color normalHeaderColor = Color.White;
    public Color rareHeaderColor = Color.White;
    /// <summary>Degrees a second.</summary>
    public Vector3 figureRotationSpeed;

    ShopFigureModel? _figureModel;

    public CharacterDefinition? charDef { get; private set; }
    public RepaintColorSlot? colorSlot => colorSlotGUI.colorSlot;

    /// <summary>Without a kind and a slot it shows nothing.</summary>
    public void Init(CharacterDefinition? kind, RepaintColorSlot? slot)
    {
        // The kind goes first, since the painting and WhereToApply below read the model and
        // charDef that it sets. A null kind destroys the model.
        if (kind != charDef) ShowKind(kind);
        if (slot == colorSlot) return;
        colorSlotGUI.Init(slot);
        if (slot is null) return;
        header.Key = slot.rare ? "REPAINT_REVEAL_HEADER_SURPRISE_LE" : "REPAINT_REVEAL_HEADER_SURPRISE";
        header.OwnStyle.FaceColor = slot.rare ? rareHeaderColor : normalHeaderColor;
        message.Text = WhereToApply();
        if (_figureModel) _figureModel.Paint(slot);
    }

    protected override void OnStep()
    {
        // Scaled by the step's length: 90 degrees a second over a step of 0.02 seconds turns it by
        // 1.8 degrees.
        if (_figureModel) _figureModel.Object.LocalRotation *= Maths.FromEuler(figureRotationSpeed * Time.Delta);
    }

    void ShowKind(CharacterDefinition? kind)
    {
        if (_figureModel) _figureModel.Object.Destroy();
        charDef = kind;
        _figureModel = kind is null ? null : ShopFigureModel.Show(kind, figureHolder);
        _figureModel?.Object.LocalEuler = new(0, -45, 0);
    }

    string WhereToApply()
    {
        if (Scenes.ActiveName != "RepaintShop")
            return Texts.Get("REPAINT_REVEAL_MESSAGE_VISIT_TO_APPLY_1", Texts.InterfaceSheets, ShopIcon, TowerIcon);
        // In the shop, one figure of this kind in the active party is enough to be asked to
        // choose.
        return Player.instance.activeParty.Exists(figure => figure.characterDefinition == charDef)
            ? Texts.Get("REPAINT_REVEAL_MESSAGE_CHOOSE_FIGURE")
            : Texts.Get("REPAINT_REVEAL_MESSAGE_VISIT_TO_APPLY_2", Texts.InterfaceSheets, TowerIcon, ShopIcon);
    }
}
