namespace Figwick.Battle;

/// <summary>
/// The player's party, from which figures go onto the console: by a tap on a figure and one on a free place, or dragged there.
/// Dragging is in a file of its own.
/// </summary>
public sealed partial class PreBattleParty : Component
{
    /// <summary>A figure's box has opened. The argument is null when the box has closed.</summary>
    public event Action<Character?>? CharacterSelected;
    public event Action? DragStarted;

    public SpriteRenderer backingSprite;
    public List<MySquadSlot> slots = [];
    public CharacterInfoBox characterInfoBox;
    /// <summary>Shows this list.</summary>
    public Camera lowerCamera;
    /// <summary>Shows the box.</summary>
    public Camera upperCamera;
    /// <summary>Shows the console and the toys.</summary>
    public Camera upperPerspectiveCamera;
    public HandheldConsole handheldConsole;
    public BarSpeedGUI barSpeed;

    /// <summary>The one whose box is open.</summary>
    MySquadSlot? _selectedSlot;
    /// <summary>That of the figures' cards while they can be used.</summary>
    Color _cardColor;

    [NotContent] public Player? player { get; private set; }
    [NotContent] public BattleDefinition? definition { get; private set; }

    public void Init(Player newPlayer, BattleDefinition? newDefinition)
    {
        if (newPlayer == player) return;
        player?.TeamChanged -= HandleTeamChanged;
        player = newPlayer;
        definition = newDefinition;
        player.TeamChanged += HandleTeamChanged;
        HandleTeamChanged();
        // A tournament is fought with the wounds of its last round.
        foreach (MySquadSlot slot in slots) slot.showHealth = definition is { type: BattleType.Tournament };
    }

    public bool CanUseCharacterInBattle(Character character)
    {
        if (!character.characterDefinition.canUseInBattle || character.isDead) return false;
        if (definition?.newBattleConditions is { } conditions) return conditions.Exists(condition => IsAcceptedBy(condition, character));
        return definition?.battleConditions is not { Count: > 0 } requirements
            || requirements.Exists(requirement => requirement.IsMetBy(character));
    }

    /// <summary>It could still join the team.</summary>
    public bool IsFree(Character character) => CanUseCharacterInBattle(character) && !player!.IsCharacterInTeam(character);

    public void SetCharacterForArrow(Character? character, PreBattleArrow arrow)
    {
        if (character is null || arrow.character is not null || !IsFree(character)) return;
        Stand(TakeToy(character), character, arrow);
        arrow.figureModel!.Object.Position = arrow.figurePosition.Position;
        arrow.effect.Visible = true;
        player!.AddToTeam(character);
        RefreshBarSpeed();
    }

    public void RemoveFromArrow(PreBattleArrow arrow)
    {
        if (arrow.character is null) return;
        player!.RemoveFromTeam(arrow.character);
        RefreshBarSpeed();
        arrow.figureModel!.Return();
        Clear(arrow);
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_remove");
    }

    public void EnableButtons(bool enabled) => slots.ForEach(slot => slot.uiItem.Enabled = enabled);

    /// <summary>A lesson can take the list out of play for a while.</summary>
    public void SetInteractive(bool interactive)
    {
        EnableButtons(interactive);
        Color color = VYGColors.OfControl(interactive);
        backingSprite.Color = color;
        foreach (MySquadSlot slot in slots)
        {
            slot.Tint(color);
            slot.xpBackingSprite.Color = color;
            slot.backingSprite.Color = _cardColor * color;
        }
        if (interactive) ShowWhoIsFree();
    }

    public void ForceStopEquipping()
    {
        if (_selectedSlot == null) return;
        CloseBox();
        PointToPlaces(false);
        CharacterSelected?.Invoke(null);
    }

    public void RefreshBarSpeed()
    {
        List<Character> team = player!.activeTeam;
        barSpeed.speedLevel = team.Count == 0 ? -1
            : (int)Math.Round(team.Average(character => character.characterDefinition.actionMeterSpeedRating));
    }

    protected override void OnCreated()
    {
        _cardColor = slots[0].backingSprite.Color;
        foreach (MySquadSlot slot in slots)
        {
            slot.uiItem.Clicked += _ => HandleSlotClick(slot);
            slot.uiItem.Left += _ => HandleSlotLeft(slot);
        }
        characterInfoBox.Object.SetActive(false);
    }

    protected override void OnStart()
    {
        foreach (PreBattleArrow arrow in handheldConsole.arrows)
        {
            arrow.uiItem.Clicked += _ => HandleOnClickArrow(arrow);
            arrow.uiItem.Pressed += _ => HandleArrowDown(arrow);
        }
    }

    protected override void OnStep() => WatchPointer();

    protected override void OnDestroyed() => player?.TeamChanged -= HandleTeamChanged;

    bool IsAcceptedBy(BattleCondition condition, Character character) => condition.conditionType switch
    {
        BattleCondition.ConditionType.TeamSize => HasRoom(condition, player!.activeTeam.Count),
        _ => condition.IsMetBy(character),
    };

    /// <summary>Whether the condition leaves room for one more figure.</summary>
    static bool HasRoom(BattleCondition condition, int teamSize) => condition.comparison1 switch
    {
        Comparison.Exactly or Comparison.AtMost => teamSize < condition.intValue1,
        Comparison.LessThan => teamSize < condition.intValue1 - 1,
        Comparison.MoreThan or Comparison.AtLeast => true,
        _ => false,
    };

    void HandleTeamChanged()
    {
        List<Character> party = player!.activeParty;
        for (int i = 0; i < slots.Count; i++) slots[i].Init(party.ElementAtOrDefault(i));
        ShowWhoIsFree();
        handheldConsole.model.classCircle.SetActive(true);
    }

    void ShowWhoIsFree()
    {
        foreach (MySquadSlot slot in slots)
            slot.portraitSprite.Color = slot.repaintIcon.Color = VYGColors.OfControl(slot.character is not { } figure || IsFree(figure));
    }

    void HandleSlotClick(MySquadSlot slot)
    {
        if (slot.character is null) return;
        if (slot == _selectedSlot) ForceStopEquipping();
        else
        {
            OpenBox(slot);
            PointToPlaces(true);
            CharacterSelected?.Invoke(slot.character);
        }
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
    }

    /// <summary>Arrows over the console's free places, instead of the chart of classes.</summary>
    void PointToPlaces(bool isOn)
    {
        if (isOn) handheldConsole.ShowArrows();
        else handheldConsole.HideArrows();
        handheldConsole.model.classCircle.SetActive(!isOn);
    }

    void OpenBox(MySquadSlot slot)
    {
        var above = new Vector3(0, 32, 0);
        Vector3 place = upperCamera.ScreenToWorld(lowerCamera.WorldToScreen(slot.Object.Position + above));
        SceneObject box = characterInfoBox.Object;
        box.Position = place with { Z = box.Position.Z };
        characterInfoBox.Init(slot.character);
        box.SetActive(true);
        _selectedSlot = slot;
    }

    void CloseBox()
    {
        characterInfoBox.Object.SetActive(false);
        _selectedSlot = null;
    }

    /// <summary>Not in a lesson, which may want to point at the box.</summary>
    void CloseBoxByTapBeside()
    {
        // The second of two quick presses on an item does nothing, but it isn't a tap beside the box either.
        bool isOnItem = Pointer.PressedOn?.GetComponent<InterfaceItem>() is { Enabled: true };
        if (!isDragEnabled || _selectedSlot == null || !Pointer.Pressed || isOnItem) return;
        ForceStopEquipping();
        WXAudioManager.PlaySound("Audio/SFX/sfx_menus_tooltips");
    }

    void HandleOnClickArrow(PreBattleArrow arrow)
    {
        if (_selectedSlot?.character is not { } character || !IsFree(character)) return;
        SetCharacterForArrow(character, arrow);
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_place");
        CloseBox();
        PointToPlaces(false);
    }
}
