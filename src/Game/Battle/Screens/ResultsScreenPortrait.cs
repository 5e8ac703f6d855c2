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

    // As far as the bar has come. The figure itself has it all already.
    int _shownLevel, _shownXP;

    public Character character { get; private set; }

    bool ShowsMaxLevel => _shownLevel >= character.levelTable.maxLevel;
    LevelData ShownRow => character.levelTable.GetDataForLevel(_shownLevel)!;

    public void Init(XPGain gain)
    {
        character = gain.character;
        Show(gain.levelBefore, gain.xpBefore);
        xpRewardText.Text = ShowsMaxLevel ? "" : Texts.Get("XP_GAINED", arguments: gain.amount);
    }

    /// <summary>Shows at once what hasn't run into the bar yet.</summary>
    public void ShowRest()
    {
        StopAllRoutines();
        Tween.Kill(levelBarFillSprite);
        Show(character.level, character.xp);
    }

    protected override void OnEnabled() => animatorEventListener.EventTriggered += HandleEvent;

    protected override void OnDisabled()
    {
        animatorEventListener.EventTriggered -= HandleEvent;
        levelUpGroup.SetActive(false);
    }

    void HandleEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Text == "addXp") StartRoutine(AddXPSequence());
    }

    void Show(int level, int xp)
    {
        _shownLevel = level;
        _shownXP = xp;
        portraitSprite.SpriteName = character.portraitSprite;
        levelNumberText.Text = $"{level}";
        levelNumberText.Color = ShowsMaxLevel ? VYGColors.MAX_LEVEL_TEXT_COLOR : Color.White;
        bool hasClass = character.characterClass != CharacterClass.None;
        CharacterClass shownClass = hasClass ? character.characterClass : CharacterClass.Super;
        levelBarBaseSprite.SpriteName = $"icon_lvlbar_{shownClass.ToString().ToLowerInvariant()}";
        levelBarBaseSprite.Color = hasClass ? Color.White : new(248 / 255f, 24 / 255f, 180 / 255f);
        levelBarFillSprite.Width = ShowsMaxLevel ? maxBarWidth : BarWidthAt(xp);
    }

    float BarWidthAt(int xp) =>
        maxBarWidth * Math.Clamp((xp - ShownRow.xpStart) / (float)(ShownRow.xpToNextLevel - ShownRow.xpStart), 0, 1);

    IEnumerator<Wait> AddXPSequence()
    {
        while (_shownLevel < character.level)
        {
            yield return Fill(ShownRow.xpToNextLevel, FillSpeedToLevelUp);
            CelebrateLevel();
            Show(_shownLevel + 1, ShownRow.xpToNextLevel);
        }
        if (!ShowsMaxLevel && _shownXP < character.xp) yield return Fill(character.xp, FillSpeed);
    }

    Wait Fill(int xp, float speed) => levelBarFillSprite.WidthTo(BarWidthAt(xp), speed).PerSecond().Ease(Ease.Linear);

    void CelebrateLevel()
    {
        levelUpGroup.SetActive(false);
        levelUpGroup.SetActive(true);
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_results_levelup");
    }
}
