namespace Figwick.Battle;

/// <summary>The camera goes along with a blow that comes from far above.</summary>
public sealed class AbilityScript_StaffAttack : AbilityScript_Default
{
    const float MoveTime = 0.5f;

    public override IEnumerator<Wait> Play()
    {
        IEnumerator<Wait> play = base.Play();
        while (play.MoveNext()) yield return play.Current;

        SceneObject offset = casterSide.camera.offset;
        Tween.Kill(offset);
        offset.MoveLocalTo(casterSide.isPlayer ? new(0, 0.49f, 0.22f) : new(0, -0.71f, -0.21f), MoveTime).Ease(Ease.InOutSine);
        offset.RotateLocalTo(Vector3.Zero, MoveTime).Ease(Ease.InOutSine);
    }
}
