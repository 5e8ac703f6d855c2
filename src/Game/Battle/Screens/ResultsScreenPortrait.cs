namespace Figwick.Battle;

/// <summary>A figure after a victory, whose experience runs into its bar. Its animation says when that begins.</summary>
public sealed class ResultsScreenPortrait : Component
{
    // Units of the bar a second.
    const float FillSpeed = 30, FillSpeedToLevelUp = 50;

    public SpriteRenderer portraitSprite;
    public SlicedSprite levelBarBaseSprite;
    public SlicedSprite levelBarFillSprite;
    public float maxBarWidth = 54;
    public Label levelNumberText;
    public Label xpRewardText;
    /// <summary>Appears with each level that the figure gains.</summary>
    public SceneObject levelUpGroup;
    [MustSend("addXp", "Intro")] public Animator animator;
    public AnimatorEventListener animatorEventListener;

    int _xpLeft;

    public Character? character { get; private set; }
    public bool hasLeveled { get; private set; }

    public void Init(Character newCharacter, int xp)
    {
        StopListening();
        character = newCharacter;
        hasLeveled = false;
        _xpLeft = character.isMaxLevel ? 0 : xp;
        xpRewardText.Text = character.isMaxLevel ? "" : $"+{xp} {Texts.Get("XP")}";
        character.Leveled += HandleLeveled;
        character.GainedXP += RefreshXPBar;
        UpdateView();
    }

    /// <summary>At once what hasn't run into the bar yet: nobody loses anything by leaving early.</summary>
    public void GrantRest()
    {
        StopAllRoutines();
        Tween.Kill(levelBarFillSprite);
        int rest = _xpLeft;
        _xpLeft = 0;
        if (rest > 0) character!.AddXP(rest);
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEvent;

    protected override void OnDisabled()
    {
        animatorEventListener.EventTriggered -= HandleEvent;
        levelUpGroup.SetActive(false);
    }

    protected override void OnDestroyed() => StopListening();

    void StopListening()
    {
        character?.Leveled -= HandleLeveled;
        character?.GainedXP -= RefreshXPBar;
    }

    void HandleLeveled()
    {
        hasLeveled = true;
        UpdateView();
    }

    void HandleEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Text == "addXp") StartRoutine(AddXPSequence());
    }

    void UpdateView()
    {
        portraitSprite.SpriteName = character!.portraitSprite;
        levelNumberText.Text = $"{character.level}";
        levelNumberText.Color = character.isMaxLevel ? VYGColors.MAX_LEVEL_TEXT_COLOR : Color.White;
        bool hasClass = character.characterClass != CharacterClass.None;
        CharacterClass shownClass = hasClass ? character.characterClass : CharacterClass.Super;
        levelBarBaseSprite.SpriteName = $"icon_lvlbar_{shownClass.ToString().ToLowerInvariant()}";
        levelBarBaseSprite.Color = hasClass ? Color.White : new(248 / 255f, 24 / 255f, 180 / 255f);
        RefreshXPBar();
    }

    void RefreshXPBar() => levelBarFillSprite.Width = maxBarWidth * (character!.isMaxLevel ? 1 : character.currentLevelProgress);

    IEnumerator<Wait> AddXPSequence()
    {
        while (_xpLeft > 0 && !character!.isMaxLevel)
        {
            LevelData row = character.currentLevelData;
            int missing = row.xpToNextLevel - character.xp;
            bool isLevelUp = _xpLeft >= missing;
            int step = isLevelUp ? missing : _xpLeft;
            float width = maxBarWidth * (character.xp + step - row.xpStart) / (row.xpToNextLevel - row.xpStart);
            yield return levelBarFillSprite.WidthTo(width, isLevelUp ? FillSpeedToLevelUp : FillSpeed).PerSecond().Ease(Ease.Linear);
            if (isLevelUp) CelebrateLevel();
            _xpLeft -= step;
            character.AddXP(step);
        }
    }

    void CelebrateLevel()
    {
        levelUpGroup.SetActive(false);
        levelUpGroup.SetActive(true);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_levelup");
    }
}
