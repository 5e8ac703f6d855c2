namespace Figwick.Figures;

/// <summary>A badge with the colours of a repaint; a rare one has a golden rim.</summary>
public sealed class RepaintColorSlotGUI : Component
{
    public SpriteRenderer backingSprite;
    public SpriteRenderer colorSprite;

    public RepaintColorSlot? colorSlot { get; private set; }

    public void Init(RepaintColorSlot? slot)
    {
        colorSlot = slot;
        backingSprite.SpriteName = slot is { rare: true } ? "gui_reward_repaint_limitededition_iconbg" : "gui_reward_repaint_iconbg";
        colorSprite.SpriteName = slot?.colorSprite ?? "";
    }
}
