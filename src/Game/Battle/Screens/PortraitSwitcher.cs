namespace Figwick.Battle;

/// <summary>The wheel of portraits by which a side changes its figure. The one in front stands in the arena.</summary>
public sealed partial class PortraitSwitcher : Component
{
    /// <summary>The side wants another figure; the battle swaps them then.</summary>
    public event Action<Character>? CharacterChanged;
    public event Action? SelectModeEntered;
    public event Action? SelectModeExited;
    public event Action? DragModeEntered;
    /// <summary>At every closing, also of a wheel that wasn't open.</summary>
    public event Action? DragModeExited;
    /// <summary>It has finished closing.</summary>
    public event Action? SelectModeExitedLate;
    public event Action<bool>? IsEnabledChanged;

    /// <summary>The one beside it, if not set.</summary>
    public InterfaceItem uiItem;
    public List<Portrait> portraits = [];

    readonly Holders _holders = new();

    /// <summary>The side may choose another figure.</summary>
    public bool isEnabled => !_holders.Any;
    public bool IsSelectMode { get; private set; }
    public bool IsPlayerSwitcher => BattleController.instance is { } battle && battle.playerPortraits == this;

    public Character? selectedCharacter { get; private set; }
    public Portrait? selectedPortrait { get; private set; }

    /// <summary>Keeps the side from swapping until everybody who holds the wheel has let go.</summary>
    /// <param name="useDisabledVisuals">The portraits turn grey.</param>
    public void Hold(object holder, bool useDisabledVisuals = true)
    {
        bool wasEnabled = isEnabled;
        if (_holders.Add(holder, useDisabledVisuals) && wasEnabled) IsEnabledChanged?.Invoke(false);
    }

    public void Release(object holder)
    {
        if (_holders.Remove(holder) && isEnabled) IsEnabledChanged?.Invoke(true);
    }

    /// <summary>Once, with the side's party. The first figure is the chosen one.</summary>
    public void Init(List<Character> newCharacters) { }

    /// <summary>Turns to the figure.</summary>
    /// <param name="forceEventCall">It may be the chosen one already, and is to be swapped all the same.</param>
    public void SelectCharacter(Character character, bool forceEventCall = false)
    {
        if (character == selectedCharacter && !forceEventCall) return;
        selectedCharacter = character;
        CharacterChanged?.Invoke(character);
    }

    public void RefreshClassBonusIcons(CharacterClass opposingClass) { }
    public void ExitSelectMode() { }
}
