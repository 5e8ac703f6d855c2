/*
 * Sends attack drones at the enemy side and checks how their damage is split over time and how
 * their models move. Send puts an AttackDrone effect on the enemy's meter, with or without a model
 * taken through Take, and the constructor records each blow that reaches an enemy in _blows. The
 * tests then run the game and compare that list with the animation.
 */
using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

public sealed class DroneTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 2, new AbilityData { uid = 9700 });
    readonly List<int> _blows = [];

    public DroneTests()
    {
        // Listens to the whole party and not just the figure in front, so a blow that lands on the
        // bench would show up as well.
        _duel.Battle.enemyParty.ForEach(figure => figure.DamageReceived += hit => _blows.Add(hit.totalDamage));
    }

    public void Dispose() => _duel.Dispose();

    [Theory]
    [InlineData(4, 20, 0.5f, 8, 2)]
    [InlineData(4, 5, 0.5f, 8, 1)]
    // Too short for a blow.
    [InlineData(1, 7, 2, 1, 7), InlineData(0, 7, 2, 1, 7)]
    // For ever.
    [InlineData(-1, 7, 2, 4, 7)]
    public void Its_damage_is_shared_among_its_blows_even_with_nobody_behind_it_and_nothing_to_see(
        float duration, int damage, float interval, int blows, int each)
    {
        AttackDrone effect = Send(null, duration, damage, interval);
        // Nine seconds outlast each limited case. The endless one strikes every 2 seconds, so four
        // blows fit in, each with the full 7.
        _duel.Game.Run(9);
        // The number of blows is duration / interval, at least one. 4 / 0.5 gives eight: 20 / 8 =
        // 2.5 becomes 2, and 5 / 8 becomes 1.
        Assert.Equal(Enumerable.Repeat(each, blows), _blows);
        Assert.Equal(duration >= 0, effect.isRemoved);
    }

    [Theory]
    [InlineData("PlugDrone"), InlineData("CackrelTeeth"), InlineData("TopDrone")]
    public void It_flies_over_and_leaves_with_one_bang(string prefab)
    {
        Drone drone = Take<Drone>(prefab);
        Send(drone, duration: 3, damage: 6, interval: 1.5f);
        _duel.Game.Run(2);
        // Two seconds in, the drone has to hover near the enemy, but not inside the model.
        Assert.InRange(Vector3.Distance(drone.explosionPosition!.Position, _duel.Battle.enemyCharacter.model.Position), 0.5f, 3);
        _duel.Game.RunUntil(() => !drone.Object.IsActive, 3);
        Assert.Single(SceneObject.FindComponents<ParticleSystem>(), one => one.Object is { Name: "OmniExplosion", IsActive: true });
        // 3 / 1.5 makes two blows that share the 6. The explosion as it leaves adds none.
        Assert.Equal([3, 3], _blows);
    }

    [Fact]
    public void Lightning_leads_into_each_blow()
    {
        var drone = Take<RoboBuddy>("PlugDrone");
        SceneObject lightning = drone.lightningAnimator.Object;
        Send(drone, duration: 4, damage: 6, interval: 2);
        for (int blows = 0; blows < 2; blows++)
        {
            _duel.Game.RunUntil(() => lightning.IsActive);
            // Stops 0.05 seconds before the blow is due and looks again 0.05 after, so lightning
            // and damage may drift apart by no more than that.
            _duel.Game.Run(drone.playAttackOffset - 0.05f);
            Assert.Equal(blows, _blows.Count);
            _duel.Game.Run(0.1f);
            Assert.Equal((blows + 1, true), (_blows.Count, lightning.IsActive));
            _duel.Game.RunUntil(() => !lightning.IsActive, 1);
        }
    }

    [Fact]
    public void Teeth_go_round_once_they_have_landed_and_begin_straight_the_next_time()
    {
        var teeth = Take<CackrelTeeth>("CackrelTeeth");
        _duel.Game.RunUntil(() => teeth.animator.IsName("idle"));
        Assert.Equal(0, teeth.rotationGroup.LocalEuler.Y, 0.1f);
        _duel.Game.Run(2);
        // The turn starts when the idle animation does, so two seconds later it is twice
        // rotationSpeed, give or take 2 degrees.
        Assert.Equal(2 * teeth.rotationSpeed, teeth.rotationGroup.LocalEuler.Y, 2f);
        teeth.PlayOutro();
        _duel.Game.Run(1);
        // Teeth taken after the outro must not keep the turn of the last flight.
        Assert.Equal(Quaternion.Identity, Take<CackrelTeeth>("CackrelTeeth").rotationGroup.LocalRotation);
    }

    T Take<T>(string prefab) where T : Drone => _duel.Battle.playerCharacter.TakeBeside<T>($"Prefabs/FX/{prefab}")!;

    AttackDrone Send(Drone? drone, float duration, int damage, float interval)
    {
        var effect = new AttackDrone(drone, _duel.Battle.enemyActionMeter, null, duration, damage, interval, null);
        StatusEffectManager.instance.AddActionMeterStatusEffect(_duel.Battle.enemyActionMeter, effect);
        // Handed back so that a test can read isRemoved once the time is up.
        return effect;
    }
}
