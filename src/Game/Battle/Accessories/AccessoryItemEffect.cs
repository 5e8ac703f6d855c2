namespace Figwick.Battle;

public sealed class AccessoryItemEffect : ModChipEffect;
