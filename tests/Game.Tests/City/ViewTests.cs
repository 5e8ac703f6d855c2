/*
 * Checks what the city's view does around the hero: houses that fade before him, nightfall, the
 * header of a district, and props that rest while out of sight. Tests place objects relative to
 * the hero or the camera, let a measured time pass and look at the result, often just before and
 * just after the moment of a change. The times given to Game.Run are therefore part of what is
 * tested.
 */
using Figwick.City;
using Figwick.Spare;

namespace Figwick.Game.Tests.City;

public sealed class ViewTests : HeroTest
{
    /// <summary>A house on the line from the camera to the hero, so far before him.</summary>
    /// <param name="aside">How far from its collider's middle its walls are.</param>
    static Model House(float before, float aside = 0)
    {
        // The camera's forward runs towards the hero, so subtracting it puts a positive distance
        // between the two and a negative one behind him: House(1) is in the way, House(-1) isn't.
        var house = new SceneObject("House") { Position = Hero.Object.Position - Zoomer.Object.Forward * before, Layer = Layer.Buildings };
        house.AddComponent<SolidCollider>().Size = new(0.6f);
        var model = house.AddComponent<Model>();
        var walls = new SceneObject("Walls", house) { LocalPosition = new(aside, 0, 0) };
        walls.AddComponent<Box>();
        return model;
    }

    /// <summary>
    /// A faded model has a material of its own, while an untouched one still uses the shared one.
    /// Assert.Same therefore tells that a house never faded or has come back completely.
    /// </summary>
    [Fact]
    public void A_house_before_him_fades_whatever_other_targets_see_and_comes_back()
    {
        Model before = House(1), behind = House(-1);
        Model wheel = new SceneObject("Wheel", before.Object).AddComponent<Model>();
        // A second target in another direction, which has a free view, must not call off the
        // fading for the hero.
        City.viewDeobstructer!.AddTarget(Node(5, 0).Object);
        Game.Run(0.5f);
        Assert.Equal(0.1f, before.Material.Color.A, 0.001f);
        Assert.Equal(0.1f, wheel.Material.Color.A, 0.001f);
        Assert.Same(behind.SharedMaterial, behind.Material);
        Assert.True(before.GetComponent<Collider>()!.IsSeeThrough);

        Hero.SetPosition(Node(0, 5));
        Game.Run(0.55f);
        Assert.Same(before.SharedMaterial, before.Material);
        Assert.Same(wheel.SharedMaterial, wheel.Material);
        Assert.False(before.GetComponent<Collider>()!.IsSeeThrough);
    }

    [Fact]
    public void A_house_that_only_stands_near_the_line_to_him_stays()
    {
        // The collider lies on the line to him but the walls are 2 beside it, so a test of the
        // collider alone would fade this house wrongly.
        Model near = House(1, aside: 2);
        Game.Run(0.5f);
        Assert.Same(near.SharedMaterial, near.Material);
    }

    [Fact]
    public void Night_falls_behind_its_card_and_stops_him()
    {
        DayNightCard card = DayNightCard.instance!;
        Hero.MoveToNode(Node(9, 0, Home));
        card.ShowNightCard();
        // The change of light falls between 0.45 and 0.55 seconds. Before it everything has its
        // daytime colours, although he has already been stopped.
        Game.Run(0.45f);
        Assert.Equal((false, false, Color.White), (Hero.IsMoving, card.materials[0].IsNight, Hero.animator!.animator.color));
        Game.Run(0.1f);
        Assert.Equal((true, card.nightCharacterColor), (card.materials[0].IsNight, Hero.animator.animator.color));
        Assert.True(card.isActive);
        Game.RunUntil(() => !card.isActive, atMost: 2);
        Assert.False(card.card.Object.IsActive || City.viewDeobstructer!.paused);

        // Who comes later is tinted too.
        Hero.SwitchToCharacter(CityCharacterType.Tarnex);
        Assert.Equal(card.nightCharacterColor, Hero.animator.animator.color);
    }

    [Fact]
    public void The_header_names_a_district_after_half_a_second_and_goes()
    {
        CityHeader header = SceneObject.FindComponent<CityHeader>()!;
        header.HandleCityLocationChanged(CityLocation.Beach);
        Game.Run(0.45f);
        Assert.False(header.animator.Object.IsActive);
        Game.Run(0.1f);
        Assert.Equal((true, "Basin Beach"), (header.animator.Object.IsActive, header.headerText.Text));
        Assert.Equal("city_header_thebeach", header.headerSprite.SpriteName);
        Game.RunUntil(() => !header.animator.Object.IsActive, atMost: 4);
    }

    /// <summary>
    /// The prop is linked to the camera's rotation. Out of view it keeps the old pitch of 36 while
    /// the camera turns to 50, and it takes over the 50 once the hero, and the view with him, has
    /// moved there.
    /// </summary>
    [Fact]
    public void What_is_out_of_view_rests_and_catches_up_when_it_is_seen()
    {
        var prop = new SceneObject("Prop") { Position = At(6, 0) };
        var detail = new SceneObject("Detail");
        prop.AddComponent<ObjectDisabler>().objectToDisable = detail;
        prop.AddComponent<TransformLink>().LinkTo = Zoomer.Object;
        Game.Run(1.5f);
        Zoomer.HomeRotation = new(50, -30, 0);
        Game.Run(1.5f);
        Assert.False(detail.IsActive);
        Assert.Equal(36, prop.LocalEuler.X, 0.01f);

        Hero.SetPosition(Node(6, 0));
        Game.Run(1.5f);
        Assert.True(detail.IsActive);
        Assert.Equal(50, prop.LocalEuler.X, 0.01f);
    }
}
