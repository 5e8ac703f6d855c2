/*
 * Runs the ability at the animation's "hit", and shakes the camera too if that event's argument is
 * "shake".
 */
namespace Figwick.Battle;

public sealed class AbilityScript_Kiss : AbilityScript
{
    protected override string usualState => "nuhuh";

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        (string what, string argument) = Split(evt);
        if (what != "hit") return;
        ProcessAbility();
        if (argument == "shake") ShakeCamera(evt.Number);
    }
}
