/*
 * Tests small scenery components one at a time, on bare objects built in code rather than on
 * prefabs. Each test sets an object up, runs a few frames or a short time, changes what the
 * component reacts to and compares the outcome.
 */
using Figwick.City;
using Figwick.Spare;

namespace Figwick.Game.Tests.City;

/// <summary>The small components that dress a town.</summary>
public sealed class PropTests : HeroTest
{
    [Theory]
    [InlineData("", 0.5f, 0)]
    [InlineData("", 0.7f, 0.7f)]
    [InlineData("", 1.4f, 1)]
    [InlineData(nameof(Clamp.ScaleDownHide), 1.4f, 0)]
    [InlineData(nameof(Clamp.ForceScale), 0.2f, 0.35f)]
    [InlineData(nameof(Clamp.ForceScale), 0.3f, 0.3f)]
    public void A_clamp_has_the_last_word_on_a_scale(string setting, float scale, float width)
    {
        // Without a setting 0.5 collapses to 0, 0.7 is kept and 1.4 is cut to 1. ScaleDownHide
        // turns 1.4 into 0, while ForceScale raises 0.2 to 0.35 but leaves 0.3 alone.
        var prop = new SceneObject("Prop") { LocalScale = new(scale, scale, 1) };
        var clamp = prop.AddComponent<Clamp>();
        (clamp.ForceScale, clamp.ScaleDownHide) = (setting == nameof(Clamp.ForceScale), setting == nameof(Clamp.ScaleDownHide));
        Game.Step(2);
        Assert.Equal(width, prop.LocalScale.X);
    }

    [Fact]
    public void Animators_and_sliding_pictures_rest_out_of_view()
    {
        SceneObject belt = new("Belt") { Position = At(6, 0) }, river = new("River") { Position = At(6, 0) };
        (Poster beltPoster, Poster riverPoster) = (belt.AddComponent<Poster>(), river.AddComponent<Poster>());
        // Both posters start from one material, yet their offsets must differ afterwards: moving
        // the river's picture must not move the belt's.
        riverPoster.Material = beltPoster.Material;
        Animator animator = belt.AddComponent<Animator>();
        belt.AddComponent<AnimatorDisabler>();
        belt.AddComponent<AnimatedMaterial>().offsetX = 0.25f;
        river.AddComponent<AnimatedUVMaterial>().offsetY = 0.5f;
        Game.Run(2);
        Assert.Equal((false, Vector2.Zero), (animator.Enabled, beltPoster.Material.MainOffset));
        Assert.Equal(new(0, 0.5f), riverPoster.Material.MainOffset);

        // Brings the hero, and with him the view, to the belt, which must wake its animator and
        // its picture.
        Hero.SetPosition(Node(6, 0));
        Game.Run(2);
        Assert.Equal((true, new Vector2(0.25f, 0)), (animator.Enabled, beltPoster.Material.MainOffset));
    }

    [Fact]
    public void A_link_to_a_helper_turns_out_of_view_too_but_only_when_its_target_does()
    {
        SceneObject vane = new("Vane") { Position = At(30, 0) }, wind = new("Wind");
        TransformLink link = vane.AddComponent<TransformLink>();
        wind.AddComponent<TransformLinkHelper>().trackRotation = true;
        link.LinkTo = wind;
        vane.LocalEuler = new(0, 10, 0);
        Game.Step(3);
        // Linking alone must not turn the vane. Only when the wind itself turns does the vane take
        // over its 40 degrees, which replace its own 10 and aren't added to them.
        Assert.Equal(10, vane.LocalEuler.Y, 0.01f);
        wind.LocalEuler = new(0, 40, 0);
        Game.Step(2);
        Assert.Equal(40, vane.LocalEuler.Y, 0.01f);
    }

    [Fact]
    public void A_base_fades_while_it_is_seen_from_below_and_turns_back_from_where_it_stood()
    {
        new SceneObject("Floor") { Position = At(0, 0) }.AddComponent<SolidCollider>().Size = new(5, 0.1f, 5);
        var plinth = new SceneObject("Plinth") { LocalEuler = new(180, 0, 0) };
        Model model = plinth.AddComponent<Model>();
        plinth.AddComponent<BaseHider>();
        Game.Run(0.2f);
        Assert.Equal(0.6f, model.Material.Color.A, 0.05f);
        plinth.LocalEuler = Vector3.Zero;
        // Fading took 0.2 seconds from 1 to 0.6, a rate of 2 a second. Coming back from 0.6 at
        // that rate takes another 0.2, so 0.22 is enough; from 0 it would take half a second.
        Game.Run(0.22f);
        Assert.Equal(1, model.Material.Color.A);
    }
}
