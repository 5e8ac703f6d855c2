/*
 * Checks the sound manager through a running game: who may play when, which sources are used
 * again, and how ids and groups are paused, ducked, faded and muted. Sounds are started from
 * resource paths or preloaded clips, and the driver then runs the clock so that clips end and
 * fades proceed. Later tests cover the components that start sounds by themselves, the music of
 * each shop and scene, and the mute switch, whose setting must outlive a restart.
 */
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Spare;
using Figwick.Tutorial;
using Figwick.Versus;

namespace Figwick.Game.Tests.Core;

public sealed class WXAudioManagerTests : IDisposable
{
    const string Press = "Audio/SFX/sfx_gui_button_press", Music = "Audio/Music/music_resultsupgrades";

    readonly GameDriver _game = new(typeof(WXAudioManager).Assembly);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Looked up at each use instead of being kept, because the last test starts further games and
    /// has to reach the manager of the one that is running.
    /// </summary>
    static WXAudioManager Sounds => WXAudioManager.instance!;

    /// <summary>
    /// What counts is the time between the planned starts, delays included. In the third case the
    /// first clip is due at 1 second and the second would start at 0.5, before it, and is refused.
    /// In the fourth it is due at 0.05 + 0.2 = 0.25 and may play.
    /// </summary>
    [Theory]
    [InlineData(0, 0.05f, 0, false)]
    [InlineData(0, 0.1f, 0, true)]
    [InlineData(1, 0.5f, 0, false)]
    [InlineData(0, 0.05f, 0.2f, true)]
    public void The_same_clip_is_refused_within_a_tenth_of_a_second(float firstDelay, float pause, float secondDelay, bool plays)
    {
        Assert.NotNull(Sounds.PlayClipFromResources(Press, delay: firstDelay));
        _game.Run(pause);
        Assert.Equal(plays, Sounds.PlayClipFromResources(Press, delay: secondDelay) is not null);
        // This flag gets past the limit in each of the cases, even directly after another start.
        Assert.NotNull(Sounds.PlayClipFromResources(Press, ignoreLastPlayTime: true));
    }

    [Fact]
    public void A_sixth_sound_makes_a_sixth_source_and_all_are_used_again()
    {
        string[] NamesOfSix() =>
            [.. Enumerable.Range(0, 6).Select(_ => Sounds.PlayClipFromResources(Press, ignoreLastPlayTime: true)!.Object.Name).Order()];

        string[] names = NamesOfSix();
        // Sources are numbered from 0, so the sixth has the number 5.
        Assert.Equal("AudioSource_5", names[^1]);
        // A second is enough for the clips to end and their sources to become free; the same six
        // names afterwards show that no new source was made.
        _game.Run(1);
        Assert.Equal(names, NamesOfSix());
    }

    [Fact]
    public void Sounds_wait_until_both_the_lesson_and_the_box_that_silenced_them_are_gone()
    {
        AudioSource sound = Sounds.PlayClipFromResources(Press, WXAudioManager.SFX_GROUP)!;
        // Two independent holders silence the sounds, the loan and the ducking flag. Giving back
        // one must not resume them while the other still holds.
        IDisposable silence = new Loan("lesson").StopSounds();
        Sounds.isDucked = true;
        silence.Dispose();
        Assert.False(sound.IsPlaying);
        Sounds.isDucked = false;
        Assert.True(sound.IsPlaying);
    }

    [Fact]
    public void Paused_sounds_keep_their_sources()
    {
        Sounds.PlayClipFromResources(Press, WXAudioManager.SFX_GROUP, "alone");
        AudioSource? grouped = Sounds.PlayClipFromResources("Audio/SFX/sfx_menus_tooltips", WXAudioManager.VOICEOVER_GROUP, "grouped");
        Sounds.Pause("alone");
        Sounds.PauseGroup(WXAudioManager.VOICEOVER_GROUP);
        // Far longer than the clips last, yet paused sounds still count as playing, so their
        // sources aren't handed to others. After the pause one second is enough for both to end.
        _game.Run(5);
        Assert.True(Sounds.IsPlaying("alone") && Sounds.IsPlaying("grouped"));

        Sounds.UnPause("alone");
        Sounds.UnPauseGroup(WXAudioManager.VOICEOVER_GROUP);
        Assert.True(grouped!.IsPlaying);
        _game.Run(1);
        Assert.False(Sounds.IsPlaying("alone") || Sounds.IsPlaying("grouped"));
    }

    [Fact]
    public void A_fade_ends_with_its_sound_and_spares_the_next_one()
    {
        AudioSource? faded = Sounds.PlayClipFromResources(Music, id: "music");
        Sounds.FadeOut("music", 1);
        _game.Run(0.5f);
        Assert.InRange(faded!.Volume, 0.4f, 0.6f);
        // Stops the sound halfway through its fade. The source goes straight to the next sound,
        // and a fade left running on it would silence that one within the two seconds below.
        Sounds.StopById("music");

        Assert.Same(faded, Sounds.PlayClipFromResources(Music, id: "next"));
        _game.Run(2);
        Assert.True(Sounds.IsPlaying("next"));
        // The half-faded volume must not stick to the source when it is used again.
        Assert.Equal(1, faded.Volume);
    }

    [Fact]
    public void A_thing_with_a_sound_is_heard_whenever_it_wakes_up()
    {
        var bell = new SceneObject("Bell");
        // The object sleeps while the component gets its path and id, so that both are known when
        // it first wakes up.
        bell.SetActive(false);
        WXSoundItem sound = bell.AddComponent<WXSoundItem>();
        (sound.soundPath, sound.soundID) = (Press, "bell");
        for (int round = 0; round < 2; round++)
        {
            Assert.False(Sounds.IsPlaying("bell"));
            bell.SetActive(true);
            Assert.True(Sounds.IsPlaying("bell") && Sounds.IsGroupPlaying(WXAudioManager.SFX_GROUP));
            bell.SetActive(false);
            // Lets the clip run out, since the next round starts by checking that nothing is heard
            // under this id.
            _game.Run(1);
        }
    }

    [Fact]
    public void An_animation_can_leave_it_to_the_dice_which_of_several_sounds_is_played()
    {
        var listener = new SceneObject("Feet").AddComponent<AnimatorEventListener>();
        HashSet<string> heard = [];
        for (int step = 0; step < 40; step++)
        {
            // The number is cut to 1, not rounded to 2, and is the first suffix; the whole number
            // 4 is the last. Forty even draws miss one of the four only about once in 25,000 runs.
            listener.PlayRandomSound(new() { Text = "Audio/SFX/sfx_controls_tap_sand_", Number = 1.9f, Whole = 4 });
            heard.UnionWith(SceneObject.FindComponents<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name));
            // The pause also keeps a clip that is drawn twice in a row from being refused as too
            // soon.
            _game.Run(0.1f);
        }
        Assert.Equal(["sfx_controls_tap_sand_1", "sfx_controls_tap_sand_2", "sfx_controls_tap_sand_3", "sfx_controls_tap_sand_4"], heard.Order());
    }

    [Fact]
    public void A_clip_answers_to_the_name_that_it_was_given_in_a_group_of_its_own_and_can_be_turned_down()
    {
        Sounds.AddPreloadedClip(Resources.Load<AudioClip>(Music)!, "tune");
        Sounds.AddSoundGroup("radio", initialVolume: 0.5f);
        AudioSource source = Sounds.PlayClip("tune", "set", group: "radio")!;
        Assert.Equal(0.5f, Sounds.GetGroupVolume("radio"));
        Sounds.FadeTo("set", 0.1f, 1);
        _game.Run(1.1f);
        // The fade's target is the final volume of the source itself; it isn't multiplied by the
        // group's 0.5, which would give 0.05.
        Assert.Equal(0.1f, source.Volume, 0.001f);
    }

    [Fact]
    public void A_faded_group_is_silent_in_time_and_keeps_its_volume()
    {
        Sounds.SetGroupVolume(WXAudioManager.MUSIC_GROUP, 0.8f);
        // A looping clip doesn't end by itself, so its silence below can only come from the fade.
        Sounds.PlayClipFromResources(Music, WXAudioManager.MUSIC_GROUP, "music", loop: true);
        Sounds.FadeOutGroup(WXAudioManager.MUSIC_GROUP, 1);
        _game.Run(1.1f);
        Assert.False(Sounds.IsPlaying("music"));
        // The fade works on the sounds, not on the group's setting, so later music starts at 0.8
        // again.
        Assert.Equal(0.8f, Sounds.GetGroupVolume(WXAudioManager.MUSIC_GROUP));
    }

    [Fact]
    public void Each_place_has_a_tune()
    {
        foreach (ShopDefinition shop in GameManager.instance.shopDatabase.shops)
        {
            _game.OpenShop(shop.uid);
            AwaitTune(shop.shopType);
        }
        foreach (string scene in (string[])
            ["Challenge", "Tournament", "CharacterElevator", VorlanTowerController.SceneName, RepaintController.SceneName, MorvaskController.SceneName])
        {
            _game.Load(scene);
            AwaitTune(scene);
        }

        // Waits until exactly one music source is playing, so a place without a tune fails, and so
        // does one where the previous tune never stops.
        void AwaitTune(object place) => _game.RunUntil(
            () => SceneObject.FindComponents<AudioSource>().Count(source => source.IsPlaying && source.Clip!.Name.StartsWith("music_")) == 1,
            what: $"the tune of {place}");
    }

    [Fact]
    public void A_switch_silences_its_sounds_and_is_remembered_by_the_next_start()
    {
        string folder = Directory.CreateTempSubdirectory("figwick").FullName;
        // Both games below share this folder, the only way for the second to learn what was
        // switched in the first.
        var settings = new WorldSettings { Game = [typeof(WXAudioManager).Assembly], DataFolder = folder };
        using (var game = new GameDriver(settings))
        {
            AudioSource? playing = Sounds.PlayClipFromResources(Music, WXAudioManager.MUSIC_GROUP);
            var placed = new SceneObject("Radio").AddComponent<AudioSource>();
            // The placed source doesn't come from the manager; this component makes it follow the
            // switch too.
            placed.Object.AddComponent<MutableAudioSource>();
            ToggleSound toggle = Resources.Load<SceneObject>("Prefabs/GUI/ToggleSound")!.Copy().GetComponent<ToggleSound>()!;
            game.Step();

            toggle.ToggleMute();
            Assert.True(playing!.Muted && placed.Muted);
            Assert.Equal(0.5f, toggle.iconSprite.Color.R);
        }
        using (var game = new GameDriver(settings))
        {
            Assert.True(Sounds.PlayClipFromResources(Music, WXAudioManager.MUSIC_GROUP)!.Muted);
            Assert.False(Sounds.PlayClipFromResources(Press, WXAudioManager.SFX_GROUP)!.Muted);
            // A muted group reports volume 0, and its former 1 is back as soon as it is unmuted.
            Assert.Equal(0, Sounds.GetGroupVolume(WXAudioManager.MUSIC_GROUP));
            AudioSource shopTune = Resources.Load<SceneObject>("Prefabs/Shop/Rooms/PembrysRoom")!.Copy().GetComponent<AudioSource>()!;
            // The room's own tune must run although muted, so that it can be heard once the switch
            // is turned.
            Assert.True(shopTune is { IsPlaying: true, Muted: true });
            Sounds.MuteGroup(WXAudioManager.MUSIC_GROUP, false);
            Assert.Equal(1, Sounds.GetGroupVolume(WXAudioManager.MUSIC_GROUP));
        }
        Directory.Delete(folder, recursive: true);
    }
}
