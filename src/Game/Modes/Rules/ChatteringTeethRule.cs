namespace Figwick.Modes;

/// <summary>In waves, each side sends wind-up teeth at the other. Their bites break casts off, so it pays to count the waves.</summary>
public sealed class ChatteringTeethRule : ChallengeRule
{
    const string TeethPath = "Prefabs/FX/CackrelTeeth";

    protected override void OnStart() => Repeat(values => values.timer, SendWave);

    void SendWave(ChallengeModeValues values)
    {
        if (sides.Any(side => side.character.character is null)) return;
        (float duration, float biteInterval) = (values.floatValue1, values.floatValue2);
        // AttackDrone wants the damage of all bites together.
        int damage = values.intValue1 * Math.Max(1, (int)(duration / biteInterval));
        foreach (BattleSide side in sides)
        {
            Drone? teeth = side.character.TakeBeside<Drone>(TeethPath);
            ActionMeter victim = side.other.meter;
            AddEffect(victim, new AttackDrone(teeth, victim, caster: null, duration, damage, biteInterval, casterAccessory: null));
        }
    }
}
