namespace Figwick.Battle;

public sealed partial class BattleController
{
    public event Action? BattleIntroStarted;
    /// <summary>The meters begin to fill.</summary>
    public event Action? BattleStarted;
    /// <summary>Also when the player leaves before the end.</summary>
    public event Action? BattleEnded;
    /// <summary>The window closes: the last moment to pay coins that are still on their way.</summary>
    public event Action? Quitting;

    // The steps of a swap, in their order. At the beginning of the battle both figures in front count as swapped in.
    public event Action<Character>? CharacterSwapOutStart;
    public event Action<Character>? CharacterSwappedOut;
    public event Action<Character>? CharacterSwapInStart;
    public event Action<Character>? CharacterSwappedIn;

    public event Action? WaitingStarted;
    public event Action? WaitingEnded;

    // About the box that explains an ability. The one that explains an accessory raises no events.
    public event Action? AbilityTooltipOpened;
    public event Action? AbilityTooltipClosed;

    public void OnBattleIntroStarted() => BattleIntroStarted?.Invoke();
    public void OnCharacterSwappedOut(Character character) => CharacterSwappedOut?.Invoke(character);

    public void OnCharacterSwappedIn(Character character)
    {
        TrackSwapIn(character);
        CharacterSwappedIn?.Invoke(character);
    }
}
