namespace Figwick.City;

/// <summary>Somebody from next Tuesday drops in, says what they came to say, and is gone.</summary>
public sealed class FutureVorlanSequence : CityScriptedSequence
{
    const float FlashTime = 0.35f;

    /// <summary>Hidden but for the visit.</summary>
    public SceneObject character;
    public Conversation conversation;

    public override IReadOnlyList<Conversation> talks => [conversation];

    protected override IEnumerator<Wait> Play(CityFilm film)
    {
        GameUI.instance?.ShowCinemaBars(1);
        yield return Wait.Seconds(1);

        film.SetFieldOfView(10, 0.3f);
        film.Watch(Object, film.camera.approachFactor);
        yield return Wait.Seconds(0.75f);

        Beam(isThere: true);
        yield return film.Talk(conversation);
        yield return Wait.Seconds(1);

        Beam(isThere: false);
        film.ResetFieldOfView(0.3f);
        GameUI.instance?.HideCinemaBars(1);
        yield return Wait.Seconds(1);
    }

    // Nobody stays behind from a visit that was cut off.
    protected override void OnDisabled() => character.SetActive(false);

    void Beam(bool isThere)
    {
        WXAudioManager.PlaySound("Audio/SFX/sfx_city_teleporter");
        ScreenFill.instance?.Flash(Color.White, FlashTime);
        character.SetActive(isThere);
    }
}
