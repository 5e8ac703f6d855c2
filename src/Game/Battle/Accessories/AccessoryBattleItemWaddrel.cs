namespace Figwick.Battle;

/// <summary>It blows frost into the air.</summary>
public sealed class AccessoryBattleItemWaddrel : AccessoryOverlayItem
{
    public ParticleSystem frostParticleSystem;

    protected override SceneObject Effect => frostParticleSystem.Object;
    protected override bool IsEffectRunning => frostParticleSystem.Count > 0;

    protected override bool IsStart(string text) => text == "particleOn";
    protected override bool IsEnd(string text) => text == "complete";

    protected override void StartEffect()
    {
        Effect.Position = itemSpawnPosition.Position;
        frostParticleSystem.Clear();
        frostParticleSystem.Play();
    }
}
