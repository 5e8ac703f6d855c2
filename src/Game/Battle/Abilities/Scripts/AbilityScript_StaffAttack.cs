/*
 * Plays the default animation to its end, then moves and turns the caster's side's camera offset,
 * by a different distance for each side.
 */
namespace Figwick.Battle;

/// <summary>The camera goes along with a blow that comes from far above.</summary>
public sealed class AbilityScript_StaffAttack : AbilityScript_Default
{
    const float MoveTime = 0.5f;

    public override bool movesCamera => true;

    public override IEnumerator<Wait> Play()
    {
        IEnumerator<Wait> play = base.Play();
        while (play.MoveNext()) yield return play.Current;

        BattleCamera camera = casterSide.camera;
        Vector3 along = casterSide.isPlayer ? new(0, 0.49f, 0.22f) : new(0, -0.71f, -0.21f);
        // Ends tweens still running on the offset, which would pull against the two new ones.
        Tween.Kill(camera.offset);
        camera.offset.MoveLocalTo(camera.targetOffsetPosition + along, MoveTime).Ease(Ease.InOutSine);
        camera.offset.RotateLocalTo(camera.targetOffsetRotation, MoveTime).Ease(Ease.InOutSine);
    }
}
