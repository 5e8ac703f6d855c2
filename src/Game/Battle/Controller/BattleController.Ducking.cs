namespace Figwick.Battle;

// The battle's sound is turned down while the player reads or chooses: in the pause, at the wheel, over a box, with a battery in hand.
public sealed partial class BattleController
{
    readonly Holders _duckers = new();

    /// <summary>Turns the battle's sound down until everybody who has asked for it lets go, or the scene ends.</summary>
    public void Duck(object holder)
    {
        _duckers.Add(holder);
        WXAudioManager.instance?.isDucked = true;
    }

    public void Unduck(object holder)
    {
        if (_duckers.Remove(holder)) WXAudioManager.instance?.isDucked = _duckers.Any;
    }

    static void StopTime(string holder)
    {
        Time.Hold(holder);
        // The slow motion of a knock-out ends in real time, so the hold alone doesn't stop it.
        Tween.Pause(BattleCharacter.SlowMotionTween);
    }

    void ResumeTime(string holder)
    {
        Time.Release(holder);
        if (!isViewingAbilityDescriptions && PauseManager.instance is not { isPaused: true }) Tween.Resume(BattleCharacter.SlowMotionTween);
    }

    void HandleCharacterSelectModeEntered() => Duck(playerPortraits);
    void HandleCharacterSelectModeExited() => Unduck(playerPortraits);

    void HandleBatteryModeEntered()
    {
        Duck(batteryGUI);
        ignoreLongPress = true;
    }

    void HandleBatteryModeExited()
    {
        Unduck(batteryGUI);
        ignoreLongPress = false;
    }
}
