namespace Figwick.Battle;

/// <summary>What one sees of an <see cref="AttackMinion"/>, of either type.</summary>
public sealed class DarkMinion : Component
{
    const float ProjectileTime = 0.2f;

    public Animator animator;
    public AnimatorEventListener animatorEventListener;
    /// <summary>What it throws at "hit". Without it the blow lands then.</summary>
    public SceneObject? projectileObj;
    public SceneObject? projectileSpawnPoint;
    /// <summary>A state that sends "hit", and leads back to the one at rest.</summary>
    public string attackAnim = "attack";
    // States that end with "outroComplete": when its time is up, and when it has been struck.
    public string outroAnim = "swap out";
    public string deathOutroAnim = "death";

    Routine? _attack;
    bool _hasHit;

    public bool isAttacking => animator.IsName(attackAnim) && animator.NormalizedTime < 1;

    /// <returns>Runs until the blow reaches the victim.</returns>
    public Routine PlayAttack(BattleCharacter victim) => _attack = StartRoutine(Attack(victim));

    public void PlayOutro() => Leave(outroAnim);
    public void PlayDeathOutro() => Leave(deathOutroAnim);

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEventTriggered;
    protected override void OnDisabled() => animatorEventListener.EventTriggered -= HandleEventTriggered;

    IEnumerator<Wait> Attack(BattleCharacter victim)
    {
        _hasHit = false;
        animator.Play(attackAnim, 0);
        animator.Apply();
        yield return Wait.Until(() => _hasHit || !isAttacking);
        SceneObject? projectile = projectileObj;
        if (!projectile) yield break;
        projectile.Position = (projectileSpawnPoint ?? Object).Position;
        projectile.SetActive(true);
        try
        {
            // Slow at both ends, since no camera sees the way between them.
            yield return projectile.MoveTo((victim.center ?? victim.model).Position, ProjectileTime).Ease(Ease.InOutCubic);
        }
        finally
        {
            Tween.Kill(projectile);
            projectile.SetActive(false);
        }
    }

    void Leave(string state)
    {
        _attack?.Stop();
        animator.Play(state);
    }

    void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "hit") _hasHit = true;
        else if (evt.Text == "outroComplete") ObjectPool.PoolObject(Object);
    }
}
