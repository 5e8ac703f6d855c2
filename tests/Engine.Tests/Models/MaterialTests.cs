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
        Assert.Equal((true, false), (copy.HasColor("_TintColor"), copy.HasColor("_NoSuchColor")));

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
    public void A_repaint_gives_the_paints_new_colours_in_their_order()
    {
        Palette paints = Palette.Parse("suit #0000FF, skin #FFCC99");
        var repaint = new Texture(4, 2) { Pixels = new(new SkiaSharp.SKImageInfo(4, 2, SkiaSharp.SKColorType.Rgba8888)) };
        for (int x = 0; x < 4; x++)
            for (int y = 0; y < 2; y++) repaint.Pixels.SetPixel(x, y, x < 2 ? SkiaSharp.SKColors.Red : SkiaSharp.SKColors.Lime);

        Assert.Equal([new(1, 0, 0), new(0, 1, 0)], paints.ColorsOf(repaint));
        Assert.Equal(new Color(0, 0, 1), paints.ColorsOf(paints.Texture)[0]);
    }
}
