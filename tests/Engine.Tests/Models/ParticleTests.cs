/*
 * Checks particle systems from the outside: each test builds a small prefab in memory, loads a
 * copy of it and steps the world by hand. The template in Content fixes life at one second, speed
 * at two and spread at none, so a count or a place can be worked out from the time that has
 * passed. Start returns a system that is already 0.1 seconds old, and every later Run adds to that
 * age.
 */
namespace Figwick.Engine.Tests;

public class ParticleTests
{
    static ContentFolder Content(string attributes) => new(
        ("Sprites/fx.svg", """<svg xmlns="http://www.w3.org/2000/svg"><symbol id="star" viewBox="0 0 8 8" /></svg>"""),
        ("Prefabs/Stars.xml", $"""<Object><ParticleSystem sprites="fx/star" life="1 1" speed="2 2" spread="0" {attributes} /></Object>"""));

    static ParticleSystem Start(ContentFolder content)
    {
        ParticleSystem stars = Resources.Load<SceneObject>("Prefabs/Stars")!.Copy().GetComponent<ParticleSystem>()!;
        Run(content, 0.1);
        return stars;
    }

    static void Run(ContentFolder content, double seconds)
    {
        // Rounding keeps a product such as 0.1 * 60 from losing a step when it falls just short of
        // a whole number; 0.1 seconds are six steps.
        for (int i = 0; i < Math.Round(seconds * 60); i++) content.World.Step(1 / 60.0);
    }

    [Fact]
    public void A_burst_comes_at_once_up_to_the_limit_and_switches_its_object_off_when_the_last_is_gone()
    {
        using ContentFolder content = Content("""burst="30" mostParticles="20" duration="0.5" hidesAtEnd="true" """);
        ParticleSystem stars = Start(content);
        Assert.Equal(20, stars.Count);
        // The burst lives for one second. At about 0.9 it is still there although the duration of
        // 0.5 is over, and at 1.1 it is gone.
        Run(content, 0.8);
        Assert.True(stars.Object.IsActive);
        Run(content, 0.2);
        Assert.Equal((0, false), (stars.Count, stars.Object.IsActive));

        stars.Object.SetActive(true);
        Run(content, 0.1);
        Assert.Equal(20, stars.Count);
    }

    [Fact]
    public void Switched_off_it_makes_no_more_but_lets_the_others_live()
    {
        using ContentFolder content = Content("""rate="60" loop="true" """);
        ParticleSystem stars = Start(content);
        int alive = stars.Count;
        Assert.InRange(alive, 5, 7);
        stars.Emits = false;
        Run(content, 0.5);
        Assert.Equal(alive, stars.Count);
        // The youngest is about 0.5 old here, and 0.2 seconds at fourfold speed add 0.8, which
        // takes it past its life of 1.
        stars.PlaybackSpeed = 4;
        Run(content, 0.2);
        Assert.Equal(0, stars.Count);
    }

    [Theory]
    [InlineData("true", 0)]
    [InlineData("false", 5)]
    public void Particles_stay_behind_in_the_world_or_go_along(string inWorld, float x)
    {
        using ContentFolder content = Content($"""burst="1" inWorld="{inWorld}" """);
        ParticleSystem stars = Start(content);
        // No step follows, so the bounds must take the new place into account by themselves. The
        // height is still 0.1 seconds at speed 2, about 0.2.
        stars.Object.LocalPosition = new(5, 0, 0);
        Assert.Equal(x, stars.Bounds.Center.X, 3);
        Assert.InRange(stars.Bounds.Center.Y, 0.1f, 0.3f);
    }

    [Fact]
    public void Others_may_move_the_live_ones_and_take_some_away()
    {
        using ContentFolder content = Content("""burst="3" """);
        ParticleSystem stars = Start(content);
        var held = new Particle[stars.MostParticles];
        Assert.Equal(3, stars.Read(held));
        held[0].Position = new(7, 0, 0);
        // The length of the span becomes the new count, so writing one of three drops the other
        // two.
        stars.Write(held.AsSpan(0, 1));
        Assert.Equal((1, 7f), (stars.Count, stars.Bounds.Center.X));
    }
}
