namespace Figwick.City;

/// <summary>Somebody switches the light off, or on: a card says so, and behind it the town changes its colours.</summary>
public sealed class DayNightCard : Component
{
    const string CardState = "DayNight_Titlecard_AnimTemp";
    /// <summary>Seconds until the card covers the town.</summary>
    const float CoverTime = 0.5f;

    static readonly Living<DayNightCard> _instance = new();

    readonly List<LayeredControllerKit> _charactersToTint = [];
    readonly List<SpriteRenderer> _spritesToTint = [];
    Routine? _playing;

    public Animator animator;
    /// <summary>Its object is active only while the card plays.</summary>
    public SpriteRenderer card;
    public Label caption;
    public Color nightCharacterColor = Color.White;
    /// <summary>Those that have paints for the night.</summary>
    public List<Material> materials = [];

    /// <summary>None outside the cities.</summary>
    public static DayNightCard? instance => _instance.Value;

    /// <summary>A card covers the town, or is about to.</summary>
    public static bool isShown => instance is { isActive: true };

    /// <summary>The card is playing.</summary>
    public bool isActive => _playing is { IsRunning: true };
    /// <summary>How the town looks now.</summary>
    public bool isDayTime { get; private set; } = true;

    Color Tint => isDayTime ? Color.White : nightCharacterColor;
    static ViewDeobstructor? Deobstructor => CityController.instance?.viewDeobstructer;

    public void ShowDayCard() => Show(dayTime: true);

    public void ShowNightCard()
    {
        Deobstructor?.paused = true;
        Show(dayTime: false);
    }

    /// <summary>Changes the town's colours at once, without a card.</summary>
    public void UpdateForTimeOfDay(bool dayTime)
    {
        isDayTime = dayTime;
        _charactersToTint.RemoveAll(character => !character);
        _spritesToTint.RemoveAll(sprite => !sprite);
        _charactersToTint.ForEach(Paint);
        _spritesToTint.ForEach(Paint);

        Deobstructor?.ResetAllObstructionsNow();
        PaintTown(dayTime);
        Deobstructor?.paused = false;
    }

    /// <summary>Changes nothing but the town's paints, which the films' houses have too.</summary>
    public void PaintTown(bool dayTime)
    {
        foreach (Material material in materials) material.IsNight = !dayTime;
    }

    public void AddAnimationControllerToTint(LayeredControllerKit controller)
    {
        if (!_charactersToTint.Contains(controller)) _charactersToTint.Add(controller);
        Paint(controller);
    }

    public void AddSpriteToTint(SpriteRenderer sprite)
    {
        if (!_spritesToTint.Contains(sprite)) _spritesToTint.Add(sprite);
        Paint(sprite);
    }

    /// <summary>It keeps the colour that it has.</summary>
    public void RemoveAnimationControllerToTint(LayeredControllerKit controller) => _charactersToTint.Remove(controller);
    /// <summary>It keeps the colour that it has.</summary>
    public void RemoveSpriteToTint(SpriteRenderer sprite) => _spritesToTint.Remove(sprite);

    protected override void OnCreated() => _instance.Value = this;

    void Paint(LayeredControllerKit character) => character.animatorKit?.SetColor(Tint);
    void Paint(SpriteRenderer sprite) => sprite.Color = Tint;

    void Show(bool dayTime)
    {
        card.SpriteName = dayTime ? "bg_day_1" : "bg_night_1";
        caption.Text = Texts.Get(dayTime ? "LIGHTS_ON" : "LIGHTS_OUT");
        _playing?.Stop();
        _playing = StartRoutine(Play(dayTime));
    }

    IEnumerator<Wait> Play(bool dayTime)
    {
        CityController.instance?.cityCharacter.StopMove();
        yield return card.Sprite!.DrawBeside();
        card.Object.SetActive(true);
        animator.Play(CardState, 0);
        yield return Wait.Seconds(CoverTime);
        UpdateForTimeOfDay(dayTime);
        yield return Wait.Until(() => animator.NormalizedTime >= 0.99f);
        card.Object.SetActive(false);
        // Frees megabytes that nobody sees until the light changes again.
        card.Collection!.Release();
    }
}
