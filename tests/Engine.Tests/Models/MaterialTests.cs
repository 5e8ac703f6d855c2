namespace Figwick.Engine.Tests;

public class MaterialTests
{
    const string Toy = """
        <Object>
          <Model paints="suit #0000FF, skin #FFCC99" />
          <Sphere color="suit" />
          <Object name="Face"><Model /><Sphere color="skin" /></Object>
          <Object name="Stand"><Model paints="wood #804000" /><Sphere color="wood" /></Object>
        </Object>
        """;

    [Fact]
    public void A_model_shares_its_material_until_it_takes_its_own_copy_and_finds_the_way_back()
    {
        using var content = new ContentFolder(("Prefabs/Toy.xml", Toy));
        SceneObject toy = Resources.Load<SceneObject>("Prefabs/Toy")!.Copy();
        Model body = toy.GetComponent<Model>()!, face = toy.FindChild("Face")!.GetComponent<Model>()!, stand = toy.FindChild("Stand")!.GetComponent<Model>()!;
        Assert.Same(body.Material, face.Material);
        Assert.NotSame(body.Material, stand.Material);
        Assert.Same(body.Material.MainTexture, Resources.Load<SceneObject>("Prefabs/Toy")!.Copy().GetComponent<Model>()!.Material.MainTexture);

        Material copy = body.OwnMaterial;
        copy.SetColor("_TintColor", Color.White);
        copy.SetColor("_NoSuchColor", Color.White);
        Assert.Same(copy, body.OwnMaterial);
        Assert.Equal((1f, 0f), (body.Material.GetColor("_TintColor").A, face.Material.GetColor("_TintColor").A));
        Assert.Equal(Color.Clear, copy.GetColor("_NoSuchColor"));

        face.Material = copy;
        Assert.Same(body.Material, face.Material);
        body.UseSharedMaterial();
        Assert.Same(body.SharedMaterial, body.Material);
    }

    [Fact]
    public void The_content_check_finds_a_paint_that_the_model_lacks()
    {
        using var content = new ContentFolder(("Prefabs/Toy.xml", Toy.Replace("color=\"skin\"", "color=\"skim\"")));
        Assert.Equal(["Prefabs/Toy.xml(4): its model has no paint \"skim\""], ContentCheck.Run(content.Settings));
    }

    [Fact]
    public void The_content_check_tries_every_coat()
    {
        string toy = Toy.Replace("#FFCC99\"", "#FFCC99\" coats=\"suit suit skim, skin skin suit\"");
        using var content = new ContentFolder(("Prefabs/Toy.xml", toy));
        Assert.Equal(["Prefabs/Toy.xml(2): its model has no paint \"skim\""], ContentCheck.Run(content.Settings));
    }

    [Fact]
    public void A_repaint_gives_the_paints_new_colours_in_their_order()
    {
        using var content = new ContentFolder(("Textures/Red.svg", """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 2 1" width="2" height="1">
              <path fill="#ff0000" d="M0 0h1v1H0z" /><path fill="#00ff00" d="M1 0h1v1H1z" />
            </svg>
            """));
        Palette paints = Palette.Parse("suit #0000FF, skin #FFCC99");

        Assert.Equal([new(1, 0, 0), new(0, 1, 0)], paints.ColorsOf(Resources.Load<Texture>("Textures/Red-2x"), isNight: false));
        Assert.Equal(new Color(0, 0, 1), paints.ColorsOf(paints.Texture, isNight: false)[0]);
    }
}
