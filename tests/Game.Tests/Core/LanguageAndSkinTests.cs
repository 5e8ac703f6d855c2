using Figwick.Core;
using Figwick.Spare;

namespace Figwick.Game.Tests.Core;

public sealed class LanguageAndSkinTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_change_of_language_shows_at_once_and_leaves_nothing_behind()
    {
        var sign = new SceneObject("Sign");
        Label label = sign.AddComponent<Label>();
        label.LargestSize = 30;
        LocalizedText text = sign.AddComponent<LocalizedText>();
        text.key = "PLAY";
        text.textMeshSettingsOverride.Add(new() { language = Language.ES, maxSize = 12, faceDilate = 0.1f });
        _game.Step();
        Assert.Equal(("Play!", 30), (label.Text, label.LargestSize));

        Texts.Language = Language.ES;
        Assert.Equal(("¡A jugar!", 12, 0.1f), (label.Text, label.LargestSize, label.Style.Thickening));
        Texts.Language = Language.EN;
        Assert.Equal(("Play!", 30, 0), (label.Text, label.LargestSize, label.Style.Thickening));
    }

    [Theory]
    [InlineData(Language.EN, true)]
    [InlineData(Language.JA, true)]
    [InlineData(Language.ES, false)]
    public void A_picture_of_words_gives_way_to_a_label_where_it_cannot_be_read(Language language, bool isPicture)
    {
        SceneObject host = new("Go"), picture = new("Picture"), words = new("Words");
        host.SetActive(false);
        LocalizedObjToText text = host.AddComponent<LocalizedObjToText>();
        (text.key, text.baseGameObject, text.textMesh) = ("GO", picture, words.AddComponent<Label>());
        LocalizedSpriteToText onSprite = host.AddComponent<LocalizedSpriteToText>();
        (onSprite.key, onSprite.baseENSprite, onSprite.textMesh) = ("GO", host.AddComponent<SpriteRenderer>(), text.textMesh);
        host.SetActive(true);
        _game.Step();
        Texts.Language = language;
        Assert.Equal((isPicture, isPicture, !isPicture), (picture.IsActive, onSprite.baseENSprite.Visible, words.IsActive));
        Assert.Equal(Texts.Get("GO"), text.textMesh.Text);
    }

    [Fact]
    public void A_picture_gives_way_to_the_one_that_was_made_for_the_language()
    {
        const string Drawing = "<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 8 8\"><symbol id=\"title\" viewBox=\"0 0 8 8\"><path d=\"M0 0H8V8Z\" /></symbol></svg>";
        string content = Path.Combine(_game.World.Settings.DataFolder, "content");
        foreach (string path in (string[])["Scenes/None.xml", "Sprites/signs.svg", "Sprites/ES_SpriteCollection.svg", "Textures/Poster.svg", "Textures/ES/Poster.svg"])
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(content, path))!);
            File.WriteAllText(Path.Combine(content, path), Drawing);
        }
        using var game = new Engine.GameDriver(new WorldSettings { ContentFolder = content, DataFolder = content });
        Texts.Language = Language.ES;
        var sign = new SceneObject("Sign").AddComponent<SpriteRenderer>();
        sign.Sprite = Sprite.Find("signs/title");
        sign.Object.AddComponent<LocalizedSprite>();
        SceneObject wall = new("Wall");
        wall.SetActive(false);
        Poster poster = wall.AddComponent<Poster>();
        poster.Material = new() { MainTexture = Resources.Load<Texture>("Textures/Poster") };
        wall.AddComponent<LocalizedAsset>().localizeTarget = poster;
        wall.SetActive(true);
        game.Step();
        Assert.Equal("ES_SpriteCollection/title", sign.Sprite!.ToString());
        Assert.Same(Resources.Load<Texture>("Textures/ES/Poster"), poster.Material.MainTexture);
    }

    [Fact]
    public void A_change_of_skin_dresses_what_is_awake_at_once_and_the_rest_when_it_wakes()
    {
        GameManager.instance.gameSkinDatabase.skinData.Add(new()
        {
            spriteName = "heart",
            gameSkinSpriteData = { new() { skinKey = "VESSIN", spriteName = "star", offsetLocalPosition = new(5, 0, 0) } },
        });
        SceneObject awake = AddHeart(), asleep = AddHeart();
        asleep.SetActive(false);
        Assert.Equal("DOVREL", GameSkinManager.instance!.CurrentSkinName);

        GameSkinManager.instance.ChangeGameSkin("VESSIN");
        Assert.Equal(("star", 15), Look(awake));
        Assert.Equal(("heart", 10), Look(asleep));
        asleep.SetActive(true);
        Assert.Equal(("star", 15), Look(asleep));

        static SceneObject AddHeart()
        {
            var heart = new SceneObject("Heart") { LocalPosition = new(10, 0, 0) };
            heart.AddComponent<SpriteRenderer>().Sprite = Sprite.Find("gui/heart");
            heart.AddComponent<GameSkinSprite>();
            return heart;
        }

        static (string, float) Look(SceneObject o) => (o.GetComponent<SpriteRenderer>()!.SpriteName, o.LocalPosition.X);
    }
}
