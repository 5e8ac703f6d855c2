namespace Figwick.City;

/// <summary>The clouds that lie on the map over a district that is still closed, until the story clears them away for good.</summary>
public sealed class CloudsHelper : Component
{
    const float FadeTime = 0.3f, BarsTime = 0.8f, FlightTime = 2, ClearTime = 1, ReturnTime = 1;

    List<SpriteRenderer> _clouds;

    public CityLocation district;
    public SceneObject cloudGroup;
    public SceneObject districtCenter;
    /// <summary>Its icon pops up as the clouds part.</summary>
    public SceneObject? tournamentBuilding;
    /// <summary>The state in which the clouds' animators clear them away.</summary>
    public string cloudOutroName = "";

    public bool animatingCloudOutro { get; private set; }
    /// <summary>Whether the clouds are gone. Whatever bars the district's streets must make way at the same trigger.</summary>
    public bool unlockedDistrict => Player.instance.HasTriggered(trigger);

    public string trigger => $"{district}CloudsCleared";

    static CityController City => CityController.instance!;

    /// <summary>The camera flies there, and the clouds part.</summary>
    public IEnumerator<Wait> StartCloudAnimationOutro()
    {
        if (unlockedDistrict || animatingCloudOutro) yield break;
        animatingCloudOutro = true;
        using (var film = new CityFilm())
        {
            yield return film.Begin();
            Player.instance.SetTrigger(trigger);
            Player.instance.Save();
            GameUI.instance?.ShowCinemaBars(BarsTime);
            yield return Wait.Seconds(BarsTime);

            film.zoomer.ZoomOut();
            yield return Wait.Seconds(0.6f);

            ShowClouds(0.1f);
            City.cameraHolder.MoveTo(districtCenter.Position, FlightTime);
            yield return Wait.Seconds(FlightTime);

            foreach (Animator cloud in cloudGroup.GetComponentsBelow<Animator>()) cloud.Play(cloudOutroName, from: 0);
            WXAudioManager.PlaySound("Audio/SFX/sfx_cloudclear");
            Fade(0, ClearTime).Ease(Ease.InCubic);
            yield return Wait.Seconds(ClearTime);

            RevealTournament();
            yield return Wait.Seconds(1.5f);

            City.cameraHolder.MoveTo(City.cityCharacter.Object.Position, ReturnTime);
            // For the rest of the way the camera follows the hero again.
            yield return Wait.Seconds(ReturnTime - 0.2f);

            cloudGroup.SetActive(false);
            film.zoomer.ZoomIn();
            yield return Wait.Seconds(0.6f);
            if (district == CityLocation.Beach) yield return StartRoutine(HearVillain(film));
        }
        animatingCloudOutro = false;
    }

    protected override void OnCreated()
    {
        _clouds = cloudGroup.GetComponentsBelow<SpriteRenderer>(inactiveToo: true);
        cloudGroup.SetActive(false);
    }

    protected override void OnStart()
    {
        City.pinchZoomer.ZoomedIn += HandleZoomedIn;
        City.pinchZoomer.ZoomedOut += HandleZoomedOut;
    }

    protected override void OnDestroyed()
    {
        CityController.instance?.pinchZoomer.ZoomedIn -= HandleZoomedIn;
        CityController.instance?.pinchZoomer.ZoomedOut -= HandleZoomedOut;
    }

    /// <summary>The masked man can't let that pass without a word.</summary>
    IEnumerator<Wait> HearVillain(CityFilm film)
    {
        yield return film.Talk("CONVO_VESK_AFTER2NDTOURNY1");
        yield return StartRoutine(City.RemoveGrevaneCity(hideCinemaBars: true));
    }

    void HandleZoomedOut()
    {
        if (unlockedDistrict) return;
        ShowClouds(FadeTime);
    }

    void HandleZoomedIn()
    {
        if (cloudGroup.IsActive) Fade(0, FadeTime).OnDone(() => cloudGroup.SetActive(false));
    }

    void ShowClouds(float seconds)
    {
        cloudGroup.SetActive(true);
        // The night tints them as they start, and makes them opaque.
        Fade(1, seconds).From(0);
    }

    Tween<float> Fade(float opacity, float seconds)
    {
        Tween.Kill(this);
        return Tween.To(() => _clouds[0].Color.A, Paint, opacity, seconds).Of(this);
    }

    void Paint(float opacity)
    {
        foreach (SpriteRenderer cloud in _clouds) cloud.Color = cloud.Color.WithAlpha(opacity);
    }

    void RevealTournament()
    {
        LandmarkIcon? icon = tournamentBuilding?.GetComponentBelow<Landmark>()?.icon;
        if (!icon) return;
        icon.holder.SetActive(true);
        icon.Object.LocalScale = Vector3.Zero;
        icon.Object.ScaleTo(1, FadeTime).Ease(Ease.OutBack);
    }
}
