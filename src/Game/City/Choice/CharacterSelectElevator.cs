namespace Figwick.City;

/// <summary>Five heroes in a lift, and the first choice of the game: which of them the player will be.</summary>
public sealed class CharacterSelectElevator : Component
{
    const string SpokenId = "characterSelected";

    static readonly Living<CharacterSelectElevator> _instance = new();

    float _rareIdleTimer;
    CharacterElevatorAnimator? _lastCharacterPlayed;
    CharacterElevatorAnimator _selected;
    Routine? _opening;

    /// <summary>At least two.</summary>
    public List<CharacterElevatorAnimator> characterAnimators = [];
    /// <summary>Seconds between two rare idles.</summary>
    public RangedFloat rareIdleRate = new(4, 8);
    /// <summary>Tells when the header has come in; until then nobody can be chosen.</summary>
    public AnimatorEventListener bannerEventListener;

    public SceneObject popUpWindow;
    public Label characterNameTextMesh;
    public PersonPortrait characterPortrait;
    public InterfaceItem confirmBtn, cancelBtn, closeBtn, outerCloseBtn;

    /// <summary>The player has confirmed the choice, and plays as this hero from now on.</summary>
    public event Action? CharacterSelected;

    public static CharacterSelectElevator? instance => _instance.Value;

    Animator popUpAnimator => field ??= popUpWindow.GetComponentBelow<Animator>(inactiveToo: true)!;

    protected override void OnCreated()
    {
        _instance.Value = this;
        AllowHeroes(false);
        AllowAnswer(false);
    }

    protected override void OnStart()
    {
        foreach (CharacterElevatorAnimator hero in characterAnimators) hero.uiItem.Clicked += _ => CharacterClicked(hero);
        confirmBtn.Clicked += _ => HandleConfirmClicked();
        foreach (InterfaceItem way in new[] { cancelBtn, closeBtn, outerCloseBtn }) way.Clicked += _ => HandleCancelClicked();
        bannerEventListener.EventTriggered += HandleBannerEvent;
        _rareIdleTimer = rareIdleRate.GetRandomValue();
    }

    protected override void OnStep()
    {
        _rareIdleTimer -= Time.Delta;
        if (_rareIdleTimer > 0) return;
        _rareIdleTimer = rareIdleRate.GetRandomValue();
        PlayCharacterRareIdle();
    }

    void PlayCharacterRareIdle()
    {
        List<CharacterElevatorAnimator> others = characterAnimators.FindAll(hero => hero != _lastCharacterPlayed);
        CharacterElevatorAnimator next = _lastCharacterPlayed = others[Random.Range(0, others.Count)];
        next.animator.Play("idleRare");
        next.animator.AddToQueue("idle");
        WXAudioManager.instance?.PlayClip(next.clip, group: WXAudioManager.VOICEOVER_GROUP);
    }

    void HandleBannerEvent(AnimationEvent evt)
    {
        if (evt.Text == "bannerEnter") AllowHeroes(true);
    }

    void CharacterClicked(CharacterElevatorAnimator hero)
    {
        Log.Info($"{hero.characterType} clicked");
        _selected = hero;
        characterNameTextMesh.Key = $"NPC_{hero.characterType.ToString().ToUpperInvariant()}";
        characterPortrait.puppet.look = hero.animator.GetComponent<Puppet>()!.look;
        Say(hero.characterSelectedClips);
        _opening?.Stop();
        _opening = StartRoutine(ShowPopUp());
    }

    IEnumerator<Wait> ShowPopUp()
    {
        AllowAnswer(false);
        popUpWindow.SetActive(true);
        characterPortrait.face = "happy";
        yield return Wait.ForState(popUpAnimator, "CharacterSelector_Popup_Intro");
        AllowAnswer(true);
    }

    void HandleConfirmClicked()
    {
        GameSkinManager.instance?.ChangeGameSkin(_selected.characterType.ToString().ToUpperInvariant());
        // In a city the hero would note this himself, but no city is loaded yet.
        CityCharacter.characterType = _selected.characterType;
        HandleCancelClicked();
        // The choice has been made, though the lift is still in sight for a moment.
        AllowHeroes(false);
        CharacterSelected?.Invoke();
    }

    void HandleCancelClicked()
    {
        _opening?.Stop();
        AllowAnswer(false);
        popUpAnimator.Play("CharacterSelector_Popup_Outro");
    }

    static void Say(AudioClip[] lines)
    {
        if (WXAudioManager.instance is not { } sounds || lines.Length == 0) return;
        sounds.StopById(SpokenId);
        sounds.PlayClip(lines[Random.Range(0, lines.Length)], SpokenId, group: WXAudioManager.VOICEOVER_GROUP);
    }

    void AllowHeroes(bool allow)
    {
        foreach (CharacterElevatorAnimator hero in characterAnimators) hero.uiItem.Enabled = allow;
    }

    void AllowAnswer(bool allow) => confirmBtn.Enabled = cancelBtn.Enabled = allow;
}
