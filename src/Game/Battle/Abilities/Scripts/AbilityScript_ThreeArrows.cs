/*
 * Runs the ability at the caster's "hit", while each "addExplosion" of the extras shows an
 * explosion at the named arrow, if found, and shakes the camera.
 */
namespace Figwick.Battle;

/// <summary>Arrows that explode where they strike, one after the other.</summary>
public sealed class AbilityScript_ThreeArrows : AbilityScript
{
    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        if (evt.Text == "hit") ProcessAbility();
    }

    protected override void HandleExtrasEventTriggered(AnimationEvent evt)
    {
        (string what, string arrow) = Split(evt);
        if (what != "addExplosion") return;
        if (FindExtra(arrow) is { } at) OmniExplosion.At(at.Position);
        ShakeCamera(0.4f);
    }
}
