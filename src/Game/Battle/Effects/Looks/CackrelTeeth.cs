namespace Figwick.Battle;

/// <summary>A drone that goes round and round its victim, and bites.</summary>
public sealed class CackrelTeeth : Drone, IPoolable
{
    public SceneObject rotationGroup;
    /// <summary>In degrees a second.</summary>
    public float rotationSpeed = 10;

    public override void PlayAttack()
    {
        base.PlayAttack();
        animator.Play("attack");
    }

    public void ResetObject() => rotationGroup.LocalRotation = Quaternion.Identity;

    protected override void OnStep()
    {
        if (!animator.IsName("intro")) rotationGroup.LocalEuler += new Vector3(0, rotationSpeed * Time.Delta, 0);
    }
}
