namespace Figwick.Battle;

/// <summary>Its blows are seen in front of it.</summary>
public sealed class AccessoryBattleItemKandrel : AccessoryTickItem
{
    /// <summary>It shows one of its blows as it comes in.</summary>
    public bool spawnTickEffectOnIntro = true;

    protected override bool IsStart(string text) => text == "hit" || text == "introTick" && spawnTickEffectOnIntro;
    protected override bool IsEnd(string text) => text == "complete" || text == "introComplete" && spawnTickEffectOnIntro;
}
