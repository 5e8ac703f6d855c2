namespace Figwick.Collection;

// What lies on Wubbet's plate, and what it is worth.
public sealed partial class CombineScreen
{
    /// <summary>How much Wubbet likes a meal: of another class than the figure that is to shine, of its class, or of its kind.</summary>
    public const int OK = 0, GOOD = 1, GREAT = 2;

    public int okShinyPoints = 15, goodShinyPoints = 25, greatShinyPoints = 50;
    public Animator slotAnimator;
    /// <summary>Portraits can be dropped on it.</summary>
    public InterfaceItem slotCharButton;
    public SpriteRenderer slotCharPortrait;
    public Label slotCharLevelText;
    /// <summary>Holds the portrait and the level.</summary>
    public SceneObject slotChip;
    public InterfaceItem feedButton;
    public LayeredController wubbetAnimator;
    public ParticleSystem wubbetSleepParticle;

    /// <summary>The figure on the plate. After a feed it is still the one that was eaten.</summary>
    public Character? childCombineCharacter { get; private set; }

    public int ShinyPointsForTier(int tier, int level) =>
        level - 1 + tier switch { GREAT => greatShinyPoints, GOOD => goodShinyPoints, _ => okShinyPoints };

    public void HandleSlotClicked()
    {
        if (!slotChip.IsActive) return;
        WXAudioManager.PlaySound(Sounds + "figureplaceundo");
        ClearCharacterToCombine();
    }

    int TierOf(Character food)
    {
        if (food.characterDefinition == character!.characterDefinition) return GREAT;
        return food.characterClass == character.characterClass ? GOOD : OK;
    }

    void HandleDragFinished(CharacterSelectPortrait lifted)
    {
        if (pageController.IsOver(lifted, slotCharButton.Object)) UpdateCombineSlotWithCharacter(lifted.character!);
    }

    void UpdateCombineSlotWithCharacter(Character food)
    {
        if (character is null or { shinyRank: >= MaxRank } || food == character || food == childCombineCharacter) return;
        childCombineCharacter = food;
        int tier = TierOf(food);
        previewPoints = character.shinyPoints + ShinyPointsForTier(tier, food.level);

        slotCharPortrait.SpriteName = food.characterDefinition.portraitSprite;
        slotCharLevelText.ShowLevelOf(food);
        ShowSlot(isFilled: true);
        PlayWubbetIdle($"idle{tier + 1}");
        WXAudioManager.PlaySound($"{Sounds}figureplacelevel{tier + 1}");
    }

    void ClearCharacterToCombine()
    {
        childCombineCharacter = null;
        previewPoints = 0;
        ShowSlot(isFilled: false);
        wubbetAnimator.PlayFromFrame("sleep", 0, clearQueue: true);
    }

    void ShowSlot(bool isFilled)
    {
        slotChip.SetActive(isFilled);
        feedButton.Object.SetActive(isFilled);
        slotAnimator.Play(isFilled ? "combinescreen_fig_intro" : "empty", 0);
        wubbetSleepParticle.Rate = isFilled ? 0 : 1;
        if (isFilled) wubbetSleepParticle.Clear();
    }

    /// <summary>Lets Wubbet wake up first, if it sleeps.</summary>
    void PlayWubbetIdle(string idle)
    {
        bool isAwake = wubbetAnimator.currentClip?.name.Contains("idle") == true;
        wubbetAnimator.Play(isAwake ? idle : $"{idle}_intro", clearQueue: true);
        if (!isAwake) wubbetAnimator.AddToQueue(idle);
    }
}
