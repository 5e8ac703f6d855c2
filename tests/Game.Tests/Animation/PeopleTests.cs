using Figwick.Animation;
using Figwick.City;
using Figwick.Core;

namespace Figwick.Game.Tests.Animation;

public sealed class PeopleTests : IDisposable
{
    readonly GameDriver _game = new(typeof(GameManager).Assembly);

    public PeopleTests() => _game.Load("Test/Empty");

    public void Dispose() => _game.Dispose();

    static List<NPCDefinition> Everybody => Resources.Load<NPCDatabase>("Data/NPC/NPCDatabase")!.npcs;

    static T Make<T>(string prefab) where T : class =>
        Resources.Load<SceneObject>("Prefabs/Characters/" + prefab)!.Copy().GetComponentBelow<T>()!;

    static SpriteRenderer Slot(LayeredAnimator puppet, string name) => ((LayeredSpriteKit)puppet.GetSpriteByName(name)!).sprite;

    static string Worn(LayeredAnimator puppet) => string.Join(' ', puppet.sprites.Cast<LayeredSpriteKit>()
        .Select(one => one.sprite).Where(one => one.Visible).Select(one => $"{one.Sprite}{one.Color}"));

    [Fact]
    public void Nobody_and_no_face_looks_like_another()
    {
        var portrait = Make<PersonPortrait>("PersonPortrait");
        _game.Step();
        HashSet<string> seen = [];
        foreach (NPCDefinition person in Everybody)
        {
            Assert.True(person.HasFace("cross"), $"{person.guid} has no look");
            foreach (string face in Puppet.Faces)
            {
                portrait.Show(person, face);
                Assert.True(seen.Add(Worn(portrait.puppet)), $"{person.guid}, {face}");
            }
        }
        portrait.Show(null);
        Assert.Empty(Worn(portrait.puppet));
    }

    // Baking reports a curve that names no slot.
    [Theory]
    [InlineData("CityVorlans/Kolvira")]
    [InlineData("Folk/FolkGrevane")]
    [InlineData("PersonPortrait")]
    public void Every_clip_moves_and_has_no_parents_left(string prefab)
    {
        foreach (LayeredClip clip in Make<LayeredController>(prefab).clips)
        {
            Assert.All(clip.animation!.composition.footage, layer => Assert.Equal(0, layer.parent));
            Assert.Contains(clip.animation.composition.footage, layer => layer.frames.Skip(1).Any(frame => !frame.isNothingChanged));
        }
        _game.Step();
    }

    [Fact]
    public void A_hero_looks_left_shows_his_nape_when_he_runs_away_and_keeps_his_paints_under_the_night_tint()
    {
        var hero = Make<LayeredControllerKit>("CityVorlans/Dovrel");
        hero.Play("run_back");
        _game.Run(0.1f);
        LayeredAnimator puppet = hero.animator;
        Assert.True(puppet.isPlaying && Slot(puppet, "Nape").Visible && !Slot(puppet, "Eyes").Visible);

        hero.Play("idle");
        Assert.True(!Slot(puppet, "Nape").Visible && Slot(puppet, "Eyes").Visible);
        Assert.True(Slot(puppet, "Mouth").Object.Position.X < 0);
        (Color day, Color night) = (Slot(puppet, "Body").Color, new(0.8f, 0.8f, 1));
        puppet.SetColor(night);
        hero.Play("run_side");
        Assert.Equal(day * night, Slot(puppet, "Body").Color);
        Assert.NotEqual(Color.White, day);
    }

    [Fact]
    public void A_portrait_speaks_while_time_is_held()
    {
        var portrait = Make<PersonPortrait>("PersonPortrait");
        portrait.Show(Everybody[0], "sad");
        portrait.isSpeaking = true;
        Time.Hold("talk");
        _game.Step();
        _game.RunUntil(() => Slot(portrait.puppet, "Mouth").SpriteName == "mouth.open");
        _game.RunUntil(() => portrait.puppet.currentFrame > 20);
        portrait.isSpeaking = false;
        _game.Step();
        Assert.Equal("mouth.sad", Slot(portrait.puppet, "Mouth").SpriteName);
    }
}
