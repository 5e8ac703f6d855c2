namespace Figwick.Battle;

public sealed class AbilityScript_Kiss : AbilityScript
{
    public override IEnumerator<Wait> Play()
    {
        PlayOwnState(otherwise: "nuhuh");
        yield break;
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        (string what, string argument) = Split(evt);
        if (what != "hit") return;
        ProcessAbility();
        if (argument == "shake") ShakeCamera(evt.Number);
    }
}
