namespace Figwick.Battle;

/// <summary>The shelf from which the player takes an accessory into the battle. Closed, only its handle looks in from the left.</summary>
public sealed class AccessorySelectorBar : Component
{
    const float SlideTime = 0.33f, OpenX = -31.5f, TallShape = 1.34f;

    /// <summary>Stands at the screen's left edge.</summary>
    public SceneObject accessoryOffsetGroup;
    public SceneObject accessoryShelfGroup;
    /// <summary>The point of the shelf that lies on the screen's edge while it is closed.</summary>
    public SceneObject offScreenPoint;
    public List<SpriteRenderer> backgroundSprites = [];
    public SpriteRenderer accessorySelectedSprite;
    /// <summary>What makes room for the open shelf.</summary>
    public List<SceneObject> goButtonGroup = [];
    public AudioClip pressButtonAudio;
    public AudioClip cancelButtonAudio;
    public List<AccessoryButton> accessoryButtons = [];
    public AccessoryInfoBox accessoryInfoBox;
    public InterfaceItem barOpenBtn;
    /// <summary>All over the screen, while the info box shows.</summary>
    public InterfaceItem clickOutBox;
    /// <summary>Calls for a look at the shelf.</summary>
    public SceneObject notifier;
    /// <summary>There is no shelf until the player has had this lesson.</summary>
    public Tutorial.Tutorial secondPrebattleTutorial;
    public Vector3 regularResolutionLocalPos;
    public Vector3 tallResolutionLocalPos;

    AccessoryItemDefinition? _picked;
    Sequence? _shake;

    public bool isOpen { get; private set; }
    public bool isEnabled { get; private set; }
    /// <summary>The player may close the shelf without choosing an accessory, and may put a chosen one back.</summary>
    [NotContent]
    public bool allowNonEquipExit { get; set; } = true;

    static bool IsLeaving => PreBattleController.Instance is not { isLeaving: false };
    BackKeyListener BackKey => barOpenBtn.GetComponent<BackKeyListener>()!;
    float ClosedX => -offScreenPoint.LocalPosition.X;

    public void Enable()
    {
        Switch(true);
        ShowNotifier(accessoryButtons.Exists(button => button is { isEnabled: true, accessoryItemDefinition: not null }));
    }

    public void Disable()
    {
        Switch(false);
        ShowNotifier(false);
    }

    /// <summary>Takes the shelf off the screen for good.</summary>
    public void MoveOut()
    {
        Disable();
        Slide(-600);
    }

    public void ClearAccessory()
    {
        if (!allowNonEquipExit || IsLeaving) return;
        Pick(null);
        MoveToHidePosition();
    }

    protected override void OnStart()
    {
        Player player = Player.instance;
        // Somebody made up for a test has had no lessons, and needs none.
        if (player.accessories.Count == 0 || Player.standIn is null && !secondPrebattleTutorial.IsComplete())
        {
            Object.SetActive(false);
            return;
        }
        accessoryOffsetGroup.LocalPosition = Screen.Height > Screen.Width * TallShape ? tallResolutionLocalPos : regularResolutionLocalPos;
        accessoryShelfGroup.LocalPosition = new(ClosedX, 0, 0);
        for (int i = 0; i < accessoryButtons.Count; i++)
        {
            accessoryButtons[i].Init(i < player.activeAccessories.Count ? player.activeAccessories[i] : -1);
            accessoryButtons[i].Clicked += HandleAccessoryPressed;
            accessoryButtons[i].LongPressed += HandleAccessoryLongPressed;
        }
        barOpenBtn.Clicked += HandleOpenClicked;
        clickOutBox.Clicked += _ =>
        {
            Log.Info("Handle Click Out Box Clicked");
            ShowInfoBox(false);
        };
        PreBattleParty party = PreBattleController.Instance!.preBattleParty;
        party.CharacterSelected += _ => CloseIfAllowed();
        party.DragStarted += CloseIfAllowed;
        Enable();
    }

    void Switch(bool on)
    {
        barOpenBtn.Enabled = isEnabled = on;
        foreach (SpriteRenderer background in backgroundSprites) background.Color = VYGColors.OfControl(on);
        foreach (AccessoryButton button in accessoryButtons)
            if (on && !IsUsedUp(button.accessoryItemDefinition)) button.EnableButton();
            else button.DisableButton();
    }

    /// <summary>Each fights only once in a tournament.</summary>
    static bool IsUsedUp(AccessoryItemDefinition? accessory) =>
        accessory is not null && PreBattleController.battleDefinition is { type: BattleType.Tournament }
        && TournamentTracker.isTournamentActive && TournamentTracker.usedAccessories.Contains(accessory.uid);

    void ShowNotifier(bool isShown)
    {
        _shake?.Kill();
        notifier.LocalRotation = Quaternion.Identity;
        notifier.SetActive(isShown);
        if (!isShown) return;
        _shake = new Sequence().Append(notifier.ShakeRotation(0.25f, new(0, 0, 67), vibrato: 50, randomness: 45))
            .AppendPause(0.75f).Loops().Of(notifier);
    }

    void HandleOpenClicked(InterfaceItem _)
    {
        if (isOpen) CloseIfAllowed();
        else if (!IsLeaving) Open();
    }

    void Open()
    {
        BackKey.Enabled = isOpen = true;
        ShowGoButton(false);
        ShowNotifier(false);
        WXAudioManager.PlaySound(pressButtonAudio);
        Slide(OpenX).Ease(Ease.OutBack, overshoot: 0.85f).OnDone(() =>
        {
            if (TournamentTracker.activeTournament is not null)
                PreBattleController.Instance!.handheldConsole.SetAccessoryRuleTextActive(true);
        });
    }

    void CloseIfAllowed()
    {
        if (allowNonEquipExit) MoveToHidePosition();
    }

    void MoveToHidePosition()
    {
        if (!isOpen) return;
        BackKey.Enabled = isOpen = false;
        Slide(ClosedX).OnDone(() =>
        {
            // The "Go" button appears where the handle was, and a second click is still meant for that.
            Pointer.NoteAnswer();
            ShowGoButton(true);
        });
        WXAudioManager.PlaySound(cancelButtonAudio);
        ShowInfoBox(false);
        PreBattleController.Instance!.handheldConsole.SetAccessoryRuleTextActive(false);
    }

    Tween Slide(float x)
    {
        Tween.Kill(accessoryShelfGroup);
        return accessoryShelfGroup.MoveLocalXTo(x, SlideTime);
    }

    void ShowGoButton(bool isShown) => goButtonGroup.ForEach(part => part.SetActive(isShown));

    void HandleAccessoryPressed(AccessoryButton button)
    {
        if (!isOpen || IsLeaving) return;
        MoveToHidePosition();
        if (button.accessoryItemDefinition is { } accessory && accessory != _picked) Pick(accessory);
        else if (allowNonEquipExit) Pick(null);
    }

    void Pick(AccessoryItemDefinition? accessory)
    {
        _picked = accessory;
        accessorySelectedSprite.Object.SetActive(accessory is not null);
        if (accessory is not null) accessorySelectedSprite.SpriteName = accessory.iconSprite;
        int uid = PreBattleController.battleDefinition!.accessoryUID = accessory?.uid ?? -1;
        EventMessenger.Instance.Raise(new AccessoryEquippedEvent(uid));
    }

    void HandleAccessoryLongPressed(AccessoryButton button)
    {
        Log.Info("Handle Accessory Long Pressed...");
        if (!isOpen || button.accessoryItemDefinition is null) return;
        accessoryInfoBox.Object.Position = button.Object.Position + new Vector3(0, 0, -200);
        accessoryInfoBox.Init(button.accessoryItemDefinition);
        ShowInfoBox(true);
    }

    void ShowInfoBox(bool isShown)
    {
        accessoryInfoBox.Object.SetActive(isShown);
        clickOutBox.Object.SetActive(isShown);
    }
}
