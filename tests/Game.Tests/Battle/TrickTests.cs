/*
 * Runs scripted abilities in small duels and checks both their numbers and what they leave behind:
 * models, props, camera and animation state. Press and Use work on a BattleSide, so the same
 * ability can be tried by the player and by the enemy; tests with made-up ability data press
 * through the duel itself. Some tests send animation events by hand to reach a single step of a
 * script. Every test owns its duel through a using declaration.
 */
using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

/// <summary>Abilities with scripts and props of their own.</summary>
public sealed class TrickTests
{
    const int Rockets = 41, OpenUp = 45, PullTogether = 46, PackageTour = 50, FastForward = 83;

    /// <summary>
    /// Fills the bar first, so that the cost cannot stand in the way, and checks at once that the
    /// press was accepted: the battle waits while an ability runs.
    /// </summary>
    static void Press(Duel duel, BattleSide side, int abilityUID)
    {
        side.meter.progress = 1;
        side.meter.GetAbilityButton(abilityUID)!.Press();
        Assert.True(duel.Battle.waiting);
    }

    /// <summary>
    /// A channelled ability can go on after the battle has stopped waiting, so both must be over.
    /// The 2 extra seconds let the animation and camera come to rest.
    /// </summary>
    static void Use(Duel duel, BattleSide side, int abilityUID)
    {
        Press(duel, side, abilityUID);
        duel.Game.RunUntil(() => !duel.Battle.waiting && !side.meter.isChanneling);
        duel.Game.Run(2);
    }

    [Theory]
    [InlineData(40), InlineData(41), InlineData(42), InlineData(43), InlineData(44), InlineData(47), InlineData(48), InlineData(50)]
    [InlineData(51), InlineData(52), InlineData(54)]
    public void A_show_piece_hurts_from_either_side_and_leaves_the_arena_as_it_was(int abilityUID)
    {
        using var duel = new Duel(1, abilityUID);
        foreach (BattleSide side in new[] { duel.Battle.playerSide, duel.Battle.enemySide })
        {
            // Removes what the player's turn left on the meter before the enemy takes its own.
            side.meter.RemoveAllStatusEffects();
            Character target = side.other.character.character!;
            int health = target.hitPoints;
            Use(duel, side, abilityUID);

            // Hurt but not killed: a fall would bring other changes to the arena than the
            // ability's own.
            Assert.InRange(target.hitPoints, 1, health - 1);
            Assert.Equal("idle", side.character.animator.CurrentState);
            Assert.Empty(side.character.extrasAnimator?.Object.GetComponentsBelow<Renderer>() ?? []);
            Assert.Equal(Vector3.Zero, side.other.character.Object.LocalPosition);
            Assert.InRange(Vector3.Distance(side.camera.targetOffsetPosition, side.camera.offset.LocalPosition), 0, 0.001f);
        }
    }

    [Fact]
    public void An_animation_can_hang_things_on_the_caster_switch_its_props_and_show_a_hit()
    {
        using var duel = new Duel(1, Rockets);
        BattleCharacter caster = duel.Battle.playerCharacter;
        Press(duel, duel.Battle.playerSide, FastForward);
        duel.Game.RunUntil(() => caster.animator.IsName("fast forward"));
        SceneObject template = Resources.Load<SceneObject>("Prefabs/Battle/Props/TossBoot")!, prop = caster.Object.FindDescendant("Rocket1")!;

        // An event's text is a command and, after the colon, the name of the object below the
        // caster that it is meant for. Template is the thing to hang there.
        caster.animatorEventListener.HandleEvent(new() { Text = "addObjectTo:Top", Template = template });
        SceneObject added = Assert.Single(caster.Object.FindDescendant("Top")!.Children, child => child.Name == template.Name);
        foreach (string text in (string[])["enable", "disable"])
        {
            caster.extrasAnimatorEventListener!.HandleEvent(new() { Text = $"{text}:Rocket1" });
            Assert.Equal(text == "enable", prop.IsActive);
        }
        caster.animatorEventListener.HandleEvent(new() { Text = "playHit" });
        caster.animator.Apply();
        Assert.Equal("hit", caster.animator.CurrentState);

        duel.FinishAbility();
        duel.Game.Step();
        // What an event has added must not outlive the ability.
        Assert.False(added.ActiveInHierarchy);
    }

    [Fact]
    public void Smoke_from_the_pool_smokes_again()
    {
        using var duel = new Duel(1, Rockets);
        BattleSide side = duel.Battle.playerSide;
        Use(duel, side, Rockets);
        Press(duel, side, Rockets);
        // The second use is stopped halfway, in the state rockets2, where the smoke should be
        // showing. It has already played once in the first use, so it must have been started
        // afresh to have particles now.
        duel.Game.Run(1.3f);

        Assert.Equal("rockets2", side.character.animator.CurrentState);
        Assert.True(side.character.Object.FindDescendant("Rocket1")!.GetComponentBelow<ParticleSystem>()!.Count > 0);
    }

    [Fact]
    public void Nobody_stays_in_the_hole_when_the_caster_is_torn_out_of_it()
    {
        using var duel = new Duel(1, PackageTour);
        Press(duel, duel.Battle.playerSide, PackageTour);
        SceneObject target = duel.Battle.enemyCharacter.Object;
        duel.Game.RunUntil(() => target.LocalPosition.Y < -1);
        // The hit breaks off the caster's animation while the target is still below the ground, so
        // the way back up cannot depend on that animation reaching its end.
        duel.Battle.playerCharacter.PlayHit();
        duel.FinishAbility();
        Assert.Equal(0, target.LocalPosition.Y);
    }

    /// <summary>
    /// A hit takes 40 and gives back 40 * 0.25 = 10, so 50 becomes 60. A dodged one takes nothing
    /// but still heals by intValue2, so 50 becomes 55.
    /// </summary>
    [Theory]
    [InlineData(0, 60, 60), InlineData(100, 100, 55)]
    public void Life_steal_heals_a_quarter_of_forty_and_the_least_when_dodged(int dodge, int enemyHealth, int ownHealth)
    {
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9600, targetType = TargetType.Enemy, targetCount = TargetCount.Single, scriptName = "AbilityScript_MindControl",
            rangedIntValue1 = new(40, 40), floatValue1 = 0.25f, intValue2 = 5,
        });
        (duel.Figure.hitPoints, duel.Enemy.tempDodgeBonus) = (50, dodge);
        duel.Press(1);
        duel.FinishAbility();
        Assert.Equal((enemyHealth, ownHealth), (duel.Enemy.hitPoints, duel.Figure.hitPoints));
    }

    [Fact]
    public void Life_is_stolen_from_each_of_a_team()
    {
        using var duel = new Duel(3, new AbilityData
        {
            uid = 9600, targetType = TargetType.Enemy, targetCount = TargetCount.All, scriptName = "AbilityScript_MindControl",
            rangedIntValue1 = new(40, 40), floatValue1 = 0.5f, intValue2 = 2,
        });
        (duel.Battle.enemyParty[1].hitPoints, duel.Battle.enemyParty[2].hitPoints) = (8, 0);
        List<int> heals = [];
        duel.Figure.HealReceived += heal => heals.Add(heal.amount);
        duel.Press(1);
        duel.Game.RunUntil(() => duel.Enemy.hitPoints < 100);
        // Each event brings one heal, so they are sent only after the blow has landed and there is
        // something to share out.
        foreach (string text in new[] { "heal1", "heal2", "heal3" })
            duel.Battle.playerCharacter.animatorEventListener.HandleEvent(new() { Text = text });
        duel.FinishAbility();
        // The first heal is 10, not the 20 that half of a full 40 would give. The second is half
        // of the 8 health that target had left, and the third, from a target with none, is the
        // least of 2.
        Assert.Equal([10, 4, 2], heals);
    }

    /// <summary>
    /// With a range from 0 to 1 the bar ends where it stood at the press: 0.5 gives 0.5 and 1 gives
    /// 1. The health cost of 9 is paid in both cases.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f), InlineData(1, 1)]
    public void Health_buys_a_part_of_the_bar(float before, float after)
    {
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9600, type = AbilityType.ActionMeter, scriptName = "AbilityScript_BatteryDrain", healthCost = 9,
            rangedFloatValue1 = new(0, 1),
        });
        duel.Press(1, before);
        duel.FinishAbility();
        Assert.Equal(after, duel.Meter.progress, 0.01f);
        Assert.Equal(91, duel.Figure.hitPoints);
    }

    /// <summary>The ability's own damage of 3 only counts when it has nothing to throw.</summary>
    [Theory]
    [InlineData(new[] { 0, 7, 0 }, 20), InlineData(new[] { 0, -5, 1 }, 30), InlineData(new[] { 0, 0 }, 10), InlineData(new int[0], 3)]
    public void A_toss_hurts_by_what_was_drawn_which_its_button_does_not_tell(int[] weights, int damage)
    {
        // The object at index i hurts by 10 * (i + 1). Weights 0, 7, 0 leave only index 1, so 20;
        // in 0, -5, 1 the negative one is passed over, so 30. If no weight is above 0 the first
        // object is thrown, for 10.
        using var duel = new Duel(1, new AbilityData
        {
            uid = 9600, targetType = TargetType.Enemy, targetCount = TargetCount.Single, scriptName = "AbilityScript_BurpSurprise",
            damageType = DamageType.TossObject, rangedIntValue1 = new(3, 3), healthCost = 2,
            tossObjects = [.. weights.Select((weight, i) => new TossObjectData
            {
                path = "Prefabs/Battle/Props/TossBoot", weight = weight, damageRange = new(10 * (i + 1), 10 * (i + 1)),
            })],
        });
        Assert.Equal("?", duel.Meter.abilityButtons[0].abilityButtonNumber.mainNumberText.Text);
        duel.Press(1);
        duel.FinishAbility();
        duel.Game.Step();

        Assert.Equal((100 - damage, 98), (duel.Enemy.hitPoints, duel.Figure.hitPoints));
        Assert.False(SceneObject.FindComponent<ObjectTosser>() is { IsActiveAndEnabled: true });
    }

    /// <summary>
    /// The other form is a second model for the same Character: the old model is switched off, not
    /// given up. The team has two, so that a fall at the end brings in the next figure.
    /// </summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_figure_takes_another_form_with_other_abilities_and_comes_back(bool isPlayer)
    {
        using var duel = new Duel(2, OpenUp);
        BattleSide side = isPlayer ? duel.Battle.playerSide : duel.Battle.enemySide;
        Character figure = side.character.character!;
        BattleCharacter rock = side.character;

        Use(duel, side, OpenUp);
        Assert.Equal(("BattleRokkaGeode", figure, false), (side.character.Object.Name, side.character.character, rock.Object.IsActive));
        Assert.Equal(side.modelScale, side.character.Object.LocalScale);
        // The camera comes nearer to the smaller form.
        duel.Game.Run(1);
        Assert.True(Vector3.Distance(side.camera.targetOffsetPosition, side.camera.offset.LocalPosition) < 0.01f);
        Use(duel, side, PullTogether);
        Assert.Equal(("BattleRokka", null), (side.character.Object.Name, figure.activeTransformation));

        // The battle still notices when the figure that has changed back falls.
        figure.DoDamage(new(999, ImpactType.Normal, isKillingBlow: true));
        duel.FinishAbility();
        Assert.Same(side.party[1], side.character.character);
    }

    [Theory]
    [InlineData(0.8f), InlineData(1.6f)]
    public void Leaving_in_the_middle_of_it_leaves_one_model_and_the_figures_own_abilities(float seconds)
    {
        using var duel = new Duel(1, OpenUp);
        Character figure = duel.Figure;
        Press(duel, duel.Battle.playerSide, OpenUp);
        // The two times break off the change at different moments; neither may leave a second
        // model or the other form's abilities on the figure.
        duel.Game.Run(seconds);
        duel.GoHome();
        duel.Game.Run(0.1f);

        Assert.Single(SceneObject.FindComponents<BattleCharacter>(), model => model.character == figure);
        Assert.Null(figure.activeTransformation);
        Assert.Contains(figure.abilities, ability => ability.uid == OpenUp);
    }
}
