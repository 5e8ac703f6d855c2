/*
 * Checks how an AudioSource keeps time and what the mixer makes of its clips. The constructor
 * builds a game on a small content folder and gives the source the coin clip. Tests of timing run
 * the driver and read IsPlaying. Tests of sound open the mixer without a card, start a clip, await
 * its samples and draw them with Mix. Those draws move the playback on, so the order and length of
 * the calls matter.
 */
namespace Figwick.Engine.Tests;

public sealed class AudioSourceTests : IDisposable
{
    readonly ContentFolder _content = new(("Audio/SFX/all.xml", """
        <Sounds>
          <Sound name="coin">bell B5 .2s</Sound>
          <Sound name="hit">sine 200>100 .2s</Sound>
          <Music name="tune" tempo="60" play="A"><Pattern name="A"><Track voice="sine .1s" notes="A4 . . ." /></Pattern></Music>
          <Music name="drone" tempo="60" play="A"><Pattern name="A"><Track voice="sine hold" notes="A4 - - - - - - -" /></Pattern></Music>
        </Sounds>
        """));
    readonly GameDriver _game;
    readonly AudioSource _source;

    public AudioSourceTests()
    {
        _game = new GameDriver(_content.Settings);
        _source = new SceneObject("Source").AddComponent<AudioSource>();
        _source.Clip = Resources.Load<AudioClip>("Audio/SFX/coin");
    }

    public void Dispose()
    {
        // The game goes first, because it was built on the folder's settings.
        _game.Dispose();
        _content.Dispose();
    }

    [Fact]
    public void Plays_in_real_time_from_its_delay_to_the_clips_end()
    {
        Time.Hold("pause");
        // The sound ends at .1 + .2 = .3 s. After .25 s it still plays, and the pause keeps the
        // last .05 s for Resume, so a further .1 s ends it.
        _source.Play(delay: 0.1f);
        _game.Run(0.25f);
        Assert.True(_source.IsPlaying);
        _source.Pause();
        _game.Run(1);
        Assert.False(_source.IsPlaying);
        _source.Resume();
        Assert.True(_source.IsPlaying);
        _game.Run(0.1f);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void A_loop_that_is_switched_off_ends_with_its_present_round()
    {
        _source.Loop = true;
        _source.Play();
        // Half a second lies in the third round, from .4 to .6 s, and another .15 s leads just
        // past its end.
        _game.Run(0.5f);
        _source.Loop = false;
        Assert.True(_source.IsPlaying);
        _game.Run(0.15f);
        Assert.False(_source.IsPlaying);

        // Switching the loop on again must not wake a sound that has ended.
        _source.Loop = true;
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void A_stopped_sound_dies_away_within_a_moment_since_a_cut_would_click()
    {
        PlayAloud("Audio/SFX/coin");
        var heard = new float[Synthesizer.Rate / 10];
        _game.World.Mixer.Mix(heard.AsSpan(..1000));
        _source.Stop();
        _game.World.Mixer.Mix(heard.AsSpan(1000..));
        // Just behind the stop something must still be heard, while the last 200 samples must be
        // almost nothing.
        Assert.Contains(heard[1000..1200], static sample => Math.Abs(sample) > 0.01f);
        Assert.DoesNotContain(heard[^200..], static sample => Math.Abs(sample) > 0.001f);
    }

    [Fact]
    public void Stopped_music_fades_since_a_scene_may_end_in_the_middle_of_a_bar()
    {
        PlayAloud("Audio/SFX/drone");
        float before = Hear(0.5f);
        _source.Stop();
        Assert.InRange(Hear(0.1f), before / 2, before * 2);
        Assert.InRange(Hear(0.1f), before / 4, before);
        // Drawn only to let the fade run out; the level is measured in the next stretch.
        Hear(1);
        Assert.InRange(Hear(0.1f), 0, before / 50);
    }

    [Fact]
    public void A_window_out_of_sight_is_silent_and_its_sounds_play_on()
    {
        PlayAloud("Audio/SFX/drone");
        float before = Hear(0.5f);
        _game.World.IsMinimized = true;
        // Skips the change itself, so that the next draw measures the settled level.
        Hear(0.1f);
        Assert.InRange(Hear(0.1f), 0, before / 50);
        _game.World.IsMinimized = false;
        Hear(0.1f);
        Assert.InRange(Hear(0.1f), before / 2, before * 2);
    }

    [Theory]
    [InlineData("Audio/SFX/hit", false)]
    [InlineData("Audio/SFX/coin", true)]
    public void Each_hit_sounds_a_little_different_but_what_is_in_notes_stays_in_tune(string clip, bool isAlike)
    {
        _game.World.Mixer.OpenWithoutCard();
        _source.Clip = Resources.Load<AudioClip>(clip);
        // Two plays are compared sample by sample. The hit is given as a sweep of pitches and must
        // differ; the coin names a note and must not.
        Assert.Equal(isAlike, Hear().Zip(Hear(), static (first, second) => Math.Abs(first - second)).Max() < 0.001f);

        float[] Hear()
        {
            _source.Play();
            _game.World.Mixer.AwaitSamples();
            var heard = new float[Synthesizer.Rate / 4];
            _game.World.Mixer.Mix(heard);
            return heard;
        }
    }

    [Theory]
    [InlineData("Audio/SFX/hit", false)]
    [InlineData("Audio/SFX/tune", true)]
    public void Music_rings_on_in_a_room_with_a_left_and_a_right(string clip, bool rings)
    {
        PlayAloud(clip);
        float[] middle = new float[Synthesizer.Rate / 2], side = new float[middle.Length];
        _game.World.Mixer.Mix(middle, side);
        // The second half begins at .25 s, when the hit of .2 s and the tune's note of .1 s are
        // over. What is left there can only be the room.
        Assert.Equal(rings, middle[(middle.Length / 2)..].Max() > 0.001f);
        Assert.Equal(rings, side.Max() > 0.001f);
    }

    void PlayAloud(string clip)
    {
        _game.World.Mixer.OpenWithoutCard();
        _source.Clip = Resources.Load<AudioClip>(clip);
        _source.Play();
        _game.World.Mixer.AwaitSamples();
    }

    /// <summary>The loudest moment of so many seconds.</summary>
    float Hear(float seconds)
    {
        var heard = new float[(int)(Synthesizer.Rate * seconds)];
        _game.World.Mixer.Mix(heard);
        return heard.Max();
    }
}
