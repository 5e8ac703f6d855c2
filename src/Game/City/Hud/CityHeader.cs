namespace Figwick.City;

/// <summary>Tells the player which district they have walked into.</summary>
public sealed class CityHeader : Component
{
    const float Delay = 0.5f;

    static readonly Dictionary<CityLocation, (string Emblem, string NameKey)> _districts = new()
    {
        [CityLocation.Maravel] = ("city_header_maravel", "MARAVEL"),
        [CityLocation.Kinovale] = ("city_header_kinovale", "KINOVALE"),
        [CityLocation.Duskeron] = ("city_header_duskeron", "DUSKERONCITY"),
        [CityLocation.Cravick] = ("city_header_cravick", "CRAVICKASYLUM"),
        [CityLocation.Dunmarrow] = ("city_header_dunmarrow", "DUNMARROW"),
        [CityLocation.Solandria] = ("city_header_solandria", "SOLANDRIA"),
        [CityLocation.Brelmont] = ("city_header_brelmont", "BRELMONT"),
        [CityLocation.Orbitane] = ("city_header_orbitane", "THEORBITANE"),
        [CityLocation.Beach] = ("city_header_thebeach", "THEBEACH"),
    };

    Routine? _showing;

    /// <summary>Its object is active only while the header shows.</summary>
    public Animator animator;
    public SpriteRenderer headerSprite;
    public Label headerText;

    public void HandleCityLocationChanged(CityLocation cityLocation)
    {
        _showing?.Stop();
        animator.Object.SetActive(false);
        if (cityLocation == CityLocation.None || CityView.IsTitleShown || !Object.ActiveInHierarchy) return;
        if (CityFilm.isAny) return;
        headerSprite.SpriteName = _districts[cityLocation].Emblem;
        headerText.Text = Texts.Get(_districts[cityLocation].NameKey);
        _showing = StartRoutine(AnimationSequence());
    }

    protected override void OnEnabled() => animator.Object.SetActive(false);

    protected override void OnStart()
    {
        if (CityController.instance is not { } city) return;
        city.OnCityLocationChanged += HandleCityLocationChanged;
        // The city's controller may have started first, and its event for the first district is over.
        HandleCityLocationChanged(city.currentLocation);
    }

    protected override void OnDestroyed() => CityController.instance?.OnCityLocationChanged -= HandleCityLocationChanged;

    IEnumerator<Wait> AnimationSequence()
    {
        yield return Wait.Until(() => LoadingScreenCover.outroFinished || !LoadingScreenCover.isActive);
        yield return Wait.Seconds(Delay);
        animator.Object.SetActive(true);
        yield return Wait.Until(() => animator.NormalizedTime >= 1 || CityView.IsTitleShown);
        animator.Object.SetActive(false);
    }
}
