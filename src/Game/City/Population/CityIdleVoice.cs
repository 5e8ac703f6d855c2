namespace Figwick.City;

/// <summary>Lets somebody in the street mutter to themselves while the hero is near and nobody else is speaking.</summary>
public sealed class CityIdleVoice : Component
{
    const float Interval = 10;

    float _timer = Interval;

    public AudioSource voice;

    [NotContent] public NPCDefinition person { get; set; }

    static CityController? City => CityController.instance;

    bool CanBeHeard => City is { } city
        && Vector3.Distance(city.cameraHolder.Position, Object.Position) <= voice.Range
        && (!CityView.IsMapShown || person.characterType == CharacterName.Dovrel)
        && !CityView.IsCovered && !city.IsCityVOPlaying() && !DayNightCard.isShown
        && !FlashSaleController.IsOnOrNear
        && WXAudioManager.instance?.IsGroupMuted(WXAudioManager.VOICEOVER_GROUP) == false;

    protected override void OnStep()
    {
        _timer -= Time.Delta;
        if (_timer > 0) return;
        _timer = Interval;
        if (!CanBeHeard) return;
        voice.Clip = Resources.Load<AudioClip>(person.cityIdleSFX[Random.ForLooks.Range(0, person.cityIdleSFX.Count)]);
        voice.Play();
        City!.RegisterCityVO(voice);
    }
}
