namespace Figwick.Battle;

/// <summary>
/// The wheel of portraits by which a side changes its figure. The one in front stands in the arena. It turns by itself: a tap
/// opens it, a tap on a portrait chooses. Every figure is on it twice, so that it can turn on without an end.
/// </summary>
public sealed partial class PortraitSwitcher : Component
{
    /// <summary>The side wants another figure; the battle swaps them then.</summary>
    public event Action<Character>? CharacterChanged;
    public event Action? SelectModeEntered;
    public event Action? SelectModeExited;

    /// <summary>Found on the wheel's own object, if content doesn't set it. A wheel without one can only be looked at.</summary>
    public InterfaceItem? uiItem;
    /// <summary>Two for each figure that a side can have.</summary>
    public List<Portrait> portraits = [];

    readonly Holders _holders = new();
    readonly List<Portrait> _portraitPool = [];

    /// <summary>The side may choose another figure.</summary>
    public bool isEnabled => !_holders.Any;
    public bool IsSelectMode { get; private set; }
    /// <summary>A tap beside the open wheel closes it without a choice.</summary>
    [NotContent]
    public bool allowExit { get; set; } = true;
    public bool IsPlayerSwitcher => BattleController.instance is { } battle && battle.playerPortraits == this;

    public List<Character> characters { get; private set; } = [];
    public Character? selectedCharacter { get; private set; }
    /// <summary>Of the two that show the chosen figure, the one that the wheel turned to.</summary>
    public Portrait? selectedPortrait { get; private set; }

    /// <summary>Keeps the side from swapping until everybody who holds the wheel has let go.</summary>
    /// <param name="useDisabledVisuals">The portraits turn grey.</param>
    public void Hold(object holder, bool useDisabledVisuals = true)
    {
        if (_isDown) FinishPress();
        // Open, it would darken what is about to happen, and answer nothing.
        Close();
        if (_holders.Add(holder, useDisabledVisuals)) ShowColors();
    }

    public void Release(object holder)
    {
        if (_holders.Remove(holder)) ShowColors();
    }

    /// <summary>Called once, with the side's party. The first figure is the chosen one.</summary>
    public void Init(List<Character> newCharacters)
    {
        if (newCharacters == characters) return;
        characters = newCharacters;
        for (int i = 0; i < 2 * characters.Count; i++)
        {
            Portrait portrait = _portraitPool[^1];
            _portraitPool.RemoveAt(_portraitPool.Count - 1);
            portrait.Init(characters[i % characters.Count]);
            portrait.Object.SetActive(true);
            portraits.Add(portrait);
        }
        selectedCharacter = characters[0];
        selectedPortrait = portraits[0];
        offsetRatio = 0;
        _isDirty = true;
        ShowColors();
    }

    public void RefreshClassBonusIcons(CharacterClass opposingClass) =>
        portraits.ForEach(portrait => portrait.RefreshClassBonusIcon(opposingClass));

    protected override void OnCreated()
    {
        uiItem ??= GetComponent<InterfaceItem>();
        blackFade ??= SceneObject.FindComponents<SimpleSpriteFader>().Find(fader => fader.Object.Name == "BlackFade")!;
        _origin = Object.LocalPosition;
        // From the end, so that the first one is taken first.
        for (int i = portraits.Count - 1; i >= 0; i--)
        {
            portraits[i].Object.SetActive(false);
            _portraitPool.Add(portraits[i]);
        }
        portraits = [];
    }

    protected override void OnEnabled() => ListenTo(uiItem, true);
    protected override void OnLateStep() => LayOut();
    protected override void OnDisabled() => ListenTo(uiItem, false);

    void ShowColors() => portraits.ForEach(portrait => portrait.isGrey = _holders.AnyVisible);
}
