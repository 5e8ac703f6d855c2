namespace Figwick.City;

// Music on two channels, so that one theme can fade into the next; and who is speaking, so that nobody speaks over them.
public sealed partial class CityController
{
    const float MusicVolumeInPause = 0.25f;
    const float CrossFadeTime = 1.5f;

    /// <summary>The two channels for music. Only one of their objects is active, except during a cross-fade.</summary>
    public AudioSource cityTheme;
    public AudioSource cityTheme2;

    readonly List<(AudioSource Source, AudioClip? Line)> _voices = [];
    float _musicVolume = 1;
    bool _isMusicSilent;
    AudioClip? _theme;
    Routine? _crossFade;

    /// <summary>
    /// False while the title, a flash sale or a film has music of its own. Each of them starts the street's music again when it ends.
    /// </summary>
    public static bool isStreetHeard =>
        TitleScreenController.instance is not { hasMusic: true } && !FlashSaleController.IsOn && !CityFilm.isStreetSilent;

    (AudioSource Playing, AudioSource Spare) Channels => cityTheme.Object.IsActive ? (cityTheme, cityTheme2) : (cityTheme2, cityTheme);

    public void PlayMusic(AudioClip? clip, bool crossFade)
    {
        if (clip is null || clip == _theme) return;
        _theme = clip;
        _crossFade?.Stop();
        (AudioSource old, AudioSource next) = Channels;
        Tween.Kill(next);
        next.Object.SetActive(true);
        // The spare channel still holds an older theme, which is released unless it is wanted again. The theme that ends now stays in
        // memory, since the hero may turn back at the corner.
        if (next.Clip != clip) next.Clip?.Release();
        next.Clip = clip;
        next.Volume = crossFade ? 0 : _musicVolume;
        next.Play();
        if (crossFade) _crossFade = StartRoutine(CrossFade(old, next));
        else old.Object.SetActive(false);
    }

    public void PlayCurrentLocationMusic(bool crossFade)
    {
        if (!isStreetHeard) return;
        bool isDay = Communicator.instance?.isDayTime ?? true;
        // Indoors the music plays that belongs to no district.
        CityLocation place = isInterior ? CityLocation.None : currentLocation;
        PlayMusic(GameManager.instance.cityLocationMusicDatabase.GetCityLocationMusic(place, isDay), crossFade);
    }

    public void StopMusic()
    {
        _theme = null;
        cityTheme.Stop();
        cityTheme2.Stop();
    }

    /// <summary>Makes the music inaudible while it plays on. Unlike the player's own setting, this ends with the scene.</summary>
    public void SilenceMusic(bool isSilent)
    {
        _isMusicSilent = isSilent;
        RefreshMusicVolume();
    }

    public void FadeOutMusic(float fadeDuration)
    {
        _theme = null;
        _crossFade?.Stop();
        foreach (AudioSource channel in new[] { cityTheme, cityTheme2 })
            Tween.To(() => channel.Volume, volume => channel.Volume = volume, 0f, fadeDuration).Of(channel).OnDone(channel.Stop);
    }

    public void RegisterCityVO(AudioSource? voSource)
    {
        ForgetEndedVoices();
        if (voSource) _voices.Add((voSource, voSource.Clip));
    }

    public bool IsCityVOPlaying()
    {
        ForgetEndedVoices();
        return _voices.Count > 0;
    }

    public void StopAllCityVO()
    {
        // A source whose line is over may be playing something else for somebody else by now.
        ForgetEndedVoices();
        foreach ((AudioSource source, _) in _voices) source.Stop();
        _voices.Clear();
    }

    void ForgetEndedVoices() =>
        _voices.RemoveAll(static voice => !voice.Source || !voice.Source.IsPlaying || voice.Source.Clip != voice.Line);

    void HandleTimeChange() => PlayCurrentLocationMusic(crossFade: true);

    void RefreshMusicVolume() =>
        cityTheme.Volume = cityTheme2.Volume = _musicVolume = _isMusicSilent ? 0 : IsPaused ? MusicVolumeInPause : 1;

    IEnumerator<Wait> CrossFade(AudioSource old, AudioSource next)
    {
        float oldVolume = old.Volume;
        for (float fade = 0; fade < 1;)
        {
            fade = Math.Min(1, fade + Time.RealDelta / CrossFadeTime);
            old.Volume = Math.Min(oldVolume, _musicVolume) * (1 - fade);
            next.Volume = _musicVolume * fade;
            yield return Wait.Frame;
        }
        old.Object.SetActive(false);
    }
}
