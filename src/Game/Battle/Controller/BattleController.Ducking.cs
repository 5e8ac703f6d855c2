namespace Figwick.Battle;

// While the player reads or chooses, the battle keeps its voice down: in the pause, at the wheel, over a box, with a battery in hand.
public sealed partial class BattleController
{
    readonly Holders _duckers = new();

    /// <summary>Until everybody who has asked for it lets go, or the scene ends.</summary>
    public void Duck(object holder)
    {
        _duckers.Add(holder);
        WXAudioManager.instance?.isDucked = true;
    }

    public void Unduck(object holder)
    {
        if (_duckers.Remove(holder)) WXAudioManager.instance?.isDucked = _duckers.Any;
    }

    void HandleCharacterSelectModeEntered() => Duck(playerPortraits);
    void HandleCharacterSelectModeExited() => Unduck(playerPortraits);
}
