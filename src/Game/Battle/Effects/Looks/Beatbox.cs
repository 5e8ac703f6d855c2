namespace Figwick.Battle;

/// <summary>What one sees of a <see cref="BuffDropper"/>.</summary>
public sealed class Beatbox : Component
{
    public Animator animator;
    /// <summary>Where its gifts come out.</summary>
    public SceneObject spawner;

    /// <param name="path">Empty for the usual one.</param>
    public static Beatbox? TakeBeside(BattleCharacter figure, string path) =>
        figure.TakeBeside<Beatbox>(path == "" ? "Prefabs/FX/BeatBox" : path);

    public void PlayDrop() => animator.Play("drop", 0);

    public void PlayOutro()
    {
        OmniExplosion.At(spawner.Position);
        ObjectPool.PoolObject(Object);
    }
}
