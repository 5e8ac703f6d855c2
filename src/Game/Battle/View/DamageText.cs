namespace Figwick.Battle;

/// <summary>
/// A number or a word over a figure. It has three looks: plain, a lucky hit's total, and what a class's advantage adds, with a
/// shout. It goes back to the pool by itself.
/// </summary>
public sealed class DamageText : Component
{
    const string StyleFolder = "Materials/Fonts/";

    // One group for each look.
    public Animator damageAnimator;
    public Animator luckyDuckAnimator;
    public Animator classBonusAnimator;
    public ParticleSystem particleSystem;
    public Label damageText;
    public Label luckyDuckDamageText;
    public Label classDamageText;
    public Label classWord;
    /// <summary>In game seconds.</summary>
    public float lifetime = 3;

    /// <summary>How long a text can be read before it fades.</summary>
    const float ReadingTime = 1.3f;
    /// <summary>How long a number stays at least, however soon the next one comes.</summary>
    const float GlanceTime = 0.6f;
    const float Height = 40, Gap = 16;
    /// <summary>How much higher and wider the star makes a lucky hit.</summary>
    const float StarMargin = 40;

    string _animation = "";
    float _deathCounter;
    bool _isLeaving;

    public bool isNumber { get; private set; }
    public bool isLegible => Object.IsActive && !_isLeaving && _deathCounter > lifetime - ReadingTime;
    public bool hasBeenRead => _deathCounter <= lifetime - GlanceTime;

    /// <summary>What all its lines take up at rest, wherever their animations have left them.</summary>
    public Rect place
    {
        get
        {
            Rect main = luckyDuckAnimator.Object.IsActive
                ? PlaceOf(luckyDuckDamageText, luckyDuckAnimator.Object, StarMargin) : PlaceOf(damageText, damageAnimator.Object, 0);
            if (!classBonusAnimator.Object.IsActive) return main;
            Rect bonus = PlaceOf(classDamageText, classDamageText.Object, 0), shout = PlaceOf(classWord, classWord.Object, 0);
            float left = Math.Min(main.X, shout.X), right = Math.Max(main.Right, Math.Max(bonus.Right, shout.Right));
            return new(left, shout.Y, right - left, main.Top - shout.Y);
        }
    }

    /// <summary>Goes sooner than it would, since something else is to be seen now.</summary>
    public void Leave()
    {
        _isLeaving = true;
        foreach (Animator group in new[] { damageAnimator, luckyDuckAnimator, classBonusAnimator })
            if (group.Object.IsActive) group.Play("Leave");
    }

    public void Init(string text)
    {
        ShowPlain(text, "NumberFont_Damagetext");
        _animation = "Word";
        isNumber = false;
    }

    public void Init(HealResult healResult) =>
        ShowPlain(healResult.full ? Texts.Get("FULL") : $"{healResult.amount}", "NumberFont_Healtext");

    /// <param name="animation">Of a plain number.</param>
    public void Init(DamageResult damageResult, string animation)
    {
        ShowPlain($"{damageResult.damage}", "NumberFont_Damagetext");
        _animation = animation;
        if (damageResult.luckBonusDamage > 0)
        {
            damageAnimator.Object.SetActive(false);
            luckyDuckAnimator.Object.SetActive(true);
            luckyDuckDamageText.Text = $"{damageResult.damage + damageResult.luckBonusDamage}";
        }
        if (damageResult.classBonusDamage > 0) ShowClassBonus(damageResult.classBonusDamage, damageResult.bonusClass);
    }

    protected override void OnEnabled()
    {
        _deathCounter = lifetime;
        _isLeaving = false;
        if (_animation != "") damageAnimator.Play(_animation);
        _animation = "";
    }

    protected override void OnStep()
    {
        if (_deathCounter <= 0) return;
        _deathCounter -= Time.Delta;
        if (_deathCounter <= 0) ObjectPool.PoolObject(Object);
    }

    void ShowPlain(string text, string style)
    {
        damageText.Text = text;
        damageText.Style = Style(style);
        isNumber = true;
        damageAnimator.Object.SetActive(true);
        luckyDuckAnimator.Object.SetActive(false);
        classBonusAnimator.Object.SetActive(false);
        particleSystem.Object.SetActive(false);
    }

    void ShowClassBonus(int damage, CharacterClass bonusClass)
    {
        string name = bonusClass switch
        {
            CharacterClass.DarkArts => "dark",
            CharacterClass.None => "tech",
            _ => $"{bonusClass}".ToLowerInvariant(),
        };
        GameSettings settings = GameManager.instance.gameSettings;
        classDamageText.Text = $"+{damage}";
        classDamageText.Style = Style("NumberFont_Damagetext_ClassBonus_" + name);
        classWord.Text = settings.GetRandomClassPhrase(bonusClass);
        classWord.Style = Style("PhraseFont_damagetext_classbonus_" + name);
        WXAudioManager.PlaySound(settings.GetRandomClassSound(bonusClass));
        classBonusAnimator.Object.SetActive(true);
        particleSystem.Object.SetActive(true);
    }

    static Rect PlaceOf(Label line, SceneObject middle, float margin) => Rect.Around(
        new(middle.Position.X, middle.Position.Y),
        new Vector2(line.Bounds.Size.X / line.Object.Scale.X + Gap, Height) + new Vector2(margin));

    static TextStyle Style(string name) => Resources.Load<TextStyle>(StyleFolder + name)!;
}
