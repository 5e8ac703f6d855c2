/*
 * Adds to the default script a handler that makes the target's incoming damage count as a small
 * impact until CleanUp.
 */
namespace Figwick.Battle;

/// <summary>Strikes through a hole in the ground, and whoever is knocked out falls in.</summary>
public sealed class AbilityScript_Portal : AbilityScript_Default
{
    Character? _softened;

    public override IEnumerator<Wait> Play()
    {
        IEnumerator<Wait> play = base.Play();
        while (play.MoveNext()) yield return play.Current;
        _softened = target.character;
        _softened?.IncomingDamage += HandleIncomingDamage;
    }

    public override void CleanUp()
    {
        base.CleanUp();
        // Uses the character remembered by Play, so the handler leaves the one it was added to.
        _softened?.IncomingDamage -= HandleIncomingDamage;
    }

    protected override void HandleEventTriggered(AnimationEvent evt)
    {
        // The base comes first, since its hit may be what knocks the target out.
        base.HandleEventTriggered(evt);
        if (evt.Text == "hit" && target.character is { isAlive: true } struck && struck.HasStatusEffect<KnockedOut>())
            target.Object.MoveLocalYTo(-2.5f, 0.75f).Ease(Ease.InCubic);
    }

    static void HandleIncomingDamage(DamageResult hit) => hit.impactType = ImpactType.Small;
}
