/*
 * Takes the queued figures one by one, has the player pick reward cards for each, and turns itself
 * off when the queue is empty. Callers fill the queue with QueueUpCharacter and then call
 * CheckQueue. From there animation events and clicks drive the order: the end of the model's intro
 * starts OfferRewards, a click leads through HandleClicked to TakeReward, and that either offers
 * again or calls LeaveFigure, whose outro brings in the next figure. The figure on show stays
 * first in the queue until LeaveFigure removes it.
 */
namespace Figwick.Figures;

/// <summary>Lets the player choose a reward for each level that a figure has gained. It goes to sleep when all have chosen.</summary>
public sealed class LevelUpScreen : Component
{
    const string ButtonPath = "Prefabs/GUI/Battle/LevelUp_Screen_Button";
    const float ButtonDistance = 104, ButtonScale = 0.9f, ButtonDepth = -400;
    /// <summary>The part of the model's intro in which the backdrop comes in. All figures but the first skip it.</summary>
    const float DropStart = 0.2875f;
    const float WubbetLift = 0.4f;
    // In seconds: what is chosen can be read, and then leaves.
    const float ReadingTime = 1.5f, LeavingTime = 1;

    /// <summary>Kinds that are too short to be seen well.</summary>
    [NameOf(Named.Figure)] public List<int> wubbetUIDs = [30, 51, 45, 41, 71, 23];
    [MustSend("outroComplete", "Outro")] public Animator bgAnimator;
    [MustSend("introComplete", "Intro"), MustSend("outroComplete", "Outro")] public Animator modelAnimator;
    public AnimatorEventListener bgAnimatorEventListener;
    public AnimatorEventListener modelAnimatorEventListener;
    /// <summary>Where the figure is put. It becomes a sibling of this object.</summary>
    public SceneObject modelPosition;
    public Label characterName;
    public Label levelNumber;
    /// <summary>Seconds between two cards. None can be taken before all are there.</summary>
    public float buttonRevealStagger = 0.1f;

    readonly List<Character> _charactersToLevelUp = [];
    readonly List<LevelUpScreenButton> _rewardButtons = [];

    public ShopFigureModel? currentModel { get; private set; }
    public Character? currentCharacter { get; private set; }

    public void QueueUpCharacter(Character character)
    {
        // A figure on show is still in the list, so queueing it again before it leaves changes
        // nothing.
        if (!_charactersToLevelUp.Contains(character)) _charactersToLevelUp.Add(character);
    }

    /// <summary>Begins with the first figure in the queue, if there is any.</summary>
    public void CheckQueue()
    {
        if (_charactersToLevelUp.Count > 0) UpdateWithCharacter(_charactersToLevelUp[0], startFromDrop: false);
    }

    /// <param name="startFromDrop">Skips the part in which the screen comes in.</param>
    public void UpdateWithCharacter(Character character, bool startFromDrop)
    {
        // Comes before the intro, so that OnEnabled has attached the handlers that wait for the
        // intro's events.
        Object.SetActive(true);
        // This has to be the first figure in the queue: LeaveFigure removes entry 0 without
        // looking at which one it is.
        currentCharacter = character;
        characterName.Text = character.characterDefinition.displayName;
        levelNumber.Text = $"{Texts.Get("LVL")} {character.level}";
        ShowModel(character);
        if (!startFromDrop) WXAudioManager.PlaySound("Audio/SFX/sfx_menus_upgradescreen_firstfigureland", 1.15f);
        modelAnimator.Play("Intro", startFromDrop ? DropStart : 0);
    }

    protected override void OnEnabled()
    {
        bgAnimatorEventListener.EventTriggered += HandleBackgroundEvent;
        modelAnimatorEventListener.EventTriggered += HandleModelEvent;
    }

    protected override void OnDisabled()
    {
        bgAnimatorEventListener.EventTriggered -= HandleBackgroundEvent;
        modelAnimatorEventListener.EventTriggered -= HandleModelEvent;
    }

    void HandleBackgroundEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Text == "outroComplete") Object.SetActive(false);
    }

    void HandleModelEvent(AnimationEvent animationEvent)
    {
        if (animationEvent.Text == "introComplete") StartRoutine(OfferRewards());
        else if (animationEvent.Text == "outroComplete" && _charactersToLevelUp.Count > 0)
            UpdateWithCharacter(_charactersToLevelUp[0], startFromDrop: true);
    }

    void ShowModel(Character character)
    {
        currentModel?.Object.Destroy();
        currentModel = ShopFigureModel.Make(character, modelPosition.Parent);
        // Only the model is missing then. The intro runs on modelAnimator, so its event still
        // comes and the rewards are still offered.
        if (currentModel == null) return;
        SceneObject model = currentModel.Object;
        model.SetLayer(Layer.UI, withDescendants: true);
        bool isWubbet = wubbetUIDs.Contains(character.characterDefinition.uid);
        // The model has the same parent as modelPosition, so the local position can be taken over
        // as it is.
        model.SetLocalPlace(modelPosition.LocalPosition + new Vector3(0, isWubbet ? WubbetLift : 0, 0), Quaternion.Identity, Vector3.One);
    }

    IEnumerator<Wait> OfferRewards()
    {
        List<LevelUpReward> rewards = currentCharacter!.DrawRewardChoices();
        // With no card there would be no click to go on from, so the figure leaves at once.
        if (rewards.Count == 0)
        {
            LeaveFigure();
            yield break;
        }
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_upgradescreen_buttonsappear");
        // Centres the row on 0: two cards stand at -52 and 52, three at -104, 0 and 104, a single
        // one at 0.
        float x = -ButtonDistance / 2 * (rewards.Count - 1);
        foreach (LevelUpReward reward in rewards)
        {
            ShowButton(reward, rewards.Count == 1 ? ButtonPath + "_Single" : ButtonPath, x);
            x += ButtonDistance;
            yield return Wait.Seconds(buttonRevealStagger);
        }
        // Only now do the cards react. A click during the loop above would start TakeReward while
        // cards were still being added to the list.
        foreach (LevelUpScreenButton button in _rewardButtons)
        {
            button.collider2D.Enabled = true;
            button.uiItem.Clicked += HandleClicked;
        }
    }

    void ShowButton(LevelUpReward reward, string path, float x)
    {
        var button = ObjectPool.GetObjectFromResource<LevelUpScreenButton>(path, isActive: false)!;
        button.Object.SetParent(Object);
        button.Object.SetLocalPlace(new(x, 0, ButtonDepth), Quaternion.Identity, new(ButtonScale));
        button.Object.SetActive(true);
        // A card from the pool may still have this set from the time it was chosen, and the
        // Refresh within Init would then do nothing. So it is cleared before Init.
        button.ignoreRefresh = false;
        button.Init(currentCharacter, reward);
        button.collider2D.Enabled = false;
        _rewardButtons.Add(button);
    }

    void HandleClicked(InterfaceItem item)
    {
        LevelUpScreenButton chosen = _rewardButtons.Find(button => button.uiItem == item)!;
        // The card goes on showing what the player gains.
        chosen.ignoreRefresh = true;
        // The order matters: ignoreRefresh is already set, so an update of the figure can't redraw
        // the card's gain, and Select comes later because it reads the stat as it is after the
        // reward.
        currentCharacter!.SelectReward(chosen.reward!);
        // Saved before the animations, so the choice is kept even if the game ends during the 2.5
        // seconds that TakeReward waits.
        Player.instance.Save();
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_upgradescreen_makingachoice");
        chosen.Select();
        Log.Info($"Selected reward of type {chosen.reward!.type}");
        foreach (LevelUpScreenButton button in _rewardButtons)
        {
            button.collider2D.Enabled = false;
            // The cards go back to the pool, and OfferRewards attaches the handler anew. One left
            // on here would make a later click count twice.
            button.uiItem.Clicked -= HandleClicked;
            if (button != chosen) button.animator.Play("Outro");
        }
        StartRoutine(TakeReward(chosen));
    }

    IEnumerator<Wait> TakeReward(LevelUpScreenButton chosen)
    {
        yield return Wait.Seconds(ReadingTime);
        chosen.animator.Play("Outro");
        yield return Wait.Seconds(LeavingTime);

        foreach (LevelUpScreenButton button in _rewardButtons) ObjectPool.PoolObject(button.Object);
        _rewardButtons.Clear();
        // A figure at level 5 whose lastRewardLevel is 3 gets new cards right away, without
        // another intro.
        if (currentCharacter!.lastRewardLevel < currentCharacter.level) StartRoutine(OfferRewards());
        else LeaveFigure();
    }

    void LeaveFigure()
    {
        // Must come first, as what is left in the queue decides the rest. With none left the
        // backdrop goes out too, and its outroComplete turns the screen off; otherwise the model's
        // outroComplete shows the new entry 0.
        _charactersToLevelUp.RemoveAt(0);
        modelAnimator.Play("Outro");
        if (_charactersToLevelUp.Count == 0) bgAnimator.Play("Outro");
        else WXAudioManager.PlaySound("Audio/SFX/sfx_menus_upgradescreen_subsequentfigureland", 0.1f);
    }
}
