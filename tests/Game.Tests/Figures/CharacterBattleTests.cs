/*
 * Checks what a Character reports, and in which order, when it is hit, healed, cleansed or buffed.
 * The constructor makes a victim and an attacker in a fresh FigureWorld and subscribes to their
 * events, each handler adding a word to one shared list. Tests act through Hit or the figure's own
 * methods and compare that list, along with health and bonuses. xUnit makes a new instance for
 * each test, so no words or wounds carry over.
 */
using Figwick.Battle;
using Figwick.Figures;

namespace Figwick.Game.Tests.Figures;

public sealed class CharacterBattleTests : IDisposable
{
    readonly FigureWorld _world = new();
    readonly Character _figure, _attacker;
    readonly List<string> _told = [];

    /// <summary>
    /// These handlers are attached before those that a test adds, so a hit is written down before a
    /// test's own handler changes it.
    /// </summary>
    public CharacterBattleTests()
    {
        (_figure, _attacker) = (_world.NewFigure(1), _world.NewFigure(2));
        _figure.IncomingDamage += _ => _told.Add("incoming");
        _figure.Hurt += () => _told.Add("hurt");
        _figure.Healed += () => _told.Add("healed");
        _figure.StatusEffectRemoved += effect => _told.Add($"lost {effect.GetType().Name}");
        _figure.Death += () => _told.Add("death");
        _figure.DeathCharacter += dead => _told.Add(dead == _figure ? "death of it" : "?");
        _figure.Dodged += _ => _told.Add("dodged");
        _figure.InterruptReceived += _ => _told.Add("interrupted");
        _figure.DamageReceived += _ => _told.Add("received");
        _attacker.OutgoingDamage += _ => _told.Add("outgoing");
        _attacker.DamageDealt += _ => _told.Add("dealt");
    }

    public void Dispose() => _world.Dispose();

    /// <summary>
    /// Naming the attacker is what makes the attacker's own events, outgoing and dealt, part of the
    /// list.
    /// </summary>
    void Hit(int damage) => _figure.DoDamage(new(_attacker, _figure) { damage = damage });

    class Bruise() : StatusEffect(null)
    {
        public override StatusEffectType type => StatusEffectType.Debuff;
    }

    /// <summary>
    /// Derives from Bruise so that the tests can tell whether a lookup by type also finds
    /// subclasses.
    /// </summary>
    sealed class Curse : Bruise
    {
        public override bool isCleansable => false;
    }

    [Fact]
    public void A_figure_dies_once()
    {
        _figure.AddStatusEffect(new Bruise());
        _figure.AddStatusEffect(new Curse());
        _figure.hitPoints = 5;
        // Clears whatever the setup reported, so that the list holds the blow alone.
        _told.Clear();

        Hit(10);
        // Death strips all effects, the one that resists cleansing included, starting with the one
        // added last. The attacker's events enclose the whole: its outgoing comes first and its
        // dealt last.
        Assert.Equal(
            ["outgoing", "incoming", "hurt", "lost Curse", "lost Bruise", "death", "death of it", "interrupted", "received", "dealt"],
            _told);
        Assert.Equal(0, _figure.hitPoints);

        _told.Clear();
        Hit(10);
        // A dead figure can still be hit and reports the blow, but it is not hurt and does not die
        // again.
        Assert.Equal(["outgoing", "incoming", "interrupted", "received", "dealt"], _told);
    }

    [Fact]
    public void A_wound_that_opens_another_kills_once_too()
    {
        // The figure has 30 health: neither 12 nor 20 kills it, but together they do, with the
        // second loss nested in the first. Only one death may be told.
        _figure.Hurt += () => _figure.hitPoints -= 20;
        Hit(12);
        Assert.Single(_told, "death");

        // Health above zero makes the figure mortal again, so the next drop to zero counts as a
        // second death.
        _figure.hitPoints = 1;
        _figure.hitPoints = 0;
        Assert.Equal(2, _told.Count(one => one == "death"));
    }

    [Fact]
    public void Whoever_hears_of_a_hit_in_time_may_turn_it_aside()
    {
        _figure.IncomingDamage += hit => hit.isDodged = true;
        Hit(10);
        Assert.Equal(["outgoing", "incoming", "dodged", "received", "dealt"], _told);
        Assert.Equal(30, _figure.hitPoints);
    }

    [Theory]
    [InlineData(true, 30), InlineData(false, 45)]
    public void Health_is_capped_where_the_settings_say_so(bool isCapped, int health)
    {
        // The handler raises the heal from 20 to 25, so 20 health becomes 45 without the cap and
        // stops at the maximum of 30 with it.
        using var world = new FigureWorld($"healthCapEnabled=\"{isCapped}\"");
        Character figure = world.NewFigure();
        figure.hitPoints = 20;
        figure.IncomingHeal += heal => heal.amount += 5;
        figure.DoHeal(new(20));
        Assert.Equal(health, figure.hitPoints);
    }

    [Fact]
    public void A_cleanse_spares_what_cannot_be_cleansed()
    {
        _figure.AddStatusEffect(new Curse());
        _figure.AddStatusEffect(new Bruise());
        // Asks for the wrong kind first: no buff is present, so neither debuff may go.
        _figure.RemoveAllStatusEffectsByType(StatusEffectType.Buff);
        _figure.RemoveAllStatusEffectsByType(StatusEffectType.Debuff, isCleanse: true);
        Assert.Equal(["lost Bruise"], _told);
        // The Curse is still there although it derives from Bruise, so the generic lookup goes by
        // the exact type.
        Assert.False(_figure.HasStatusEffect<Bruise>());
        Assert.True(_figure.HasStatusEffect(StatusEffectType.Debuff));
    }

    [Fact]
    public void A_buff_and_its_opposite_leave_nothing()
    {
        int updates = 0;
        _figure.Updated += () => updates++;
        _figure.DoBuff(new(CharacterStatType.Dodge, 4, null, _figure, display: false));
        _figure.DoBuff(new(0.5f, CharacterStatType.Attack, null, _figure, display: false));
        // A buff of zero changes nothing and raises no update, which is why only two are counted.
        _figure.DoBuff(new(CharacterStatType.Attack, 0, null, _figure, display: false));
        Assert.Equal((4, 1.5f, 2), (_figure.tempDodgeBonus, _figure.attackModifier, updates));

        // Buffs add up, so an equal negative one brings dodge back to 0 and the attack modifier
        // from 1.5 to 1.
        _figure.DoBuff(new(CharacterStatType.Dodge, -4, null, _figure, display: false));
        _figure.DoBuff(new(-0.5f, CharacterStatType.Attack, null, _figure, display: false));
        Assert.Equal((0, 1f), (_figure.tempDodgeBonus, _figure.attackModifier));
    }
}
