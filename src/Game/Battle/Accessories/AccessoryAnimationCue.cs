using static Figwick.Battle.AccessoryEffectTriggerType;

namespace Figwick.Battle;

/// <summary>Something that an accessory's item plays, and when. Its events can set off effects, and further cues.</summary>
public sealed class AccessoryAnimationCue
{
    public AccessoryEffectTriggerType animationTriggerType { get; init; }
    [Needed] public string animation { get; init; } = "";
    /// <summary>On the enemy's side; empty for the same as the player's.</summary>
    public string animationP2 { get; init; } = "";
    /// <summary>The text of the animation event that sets it off.</summary>
    [ReadBy(OnAnimationEvent)] public string animEventString { get; init; } = "";
    [ReadBy(EveryXSeconds, OnXSecondsElapsed)] public float timerDuration { get; init; }

    /// <summary>It is played when the battle is free, which then waits until the item sends "completeCameraAnim".</summary>
    public bool triggerBattleWait { get; init; }
    /// <summary>
    /// The owner's camera plays a shot until the item sends "completeCameraAnim". Abilities need the camera too, so let the battle wait.
    /// </summary>
    public bool triggerCameraAnimation { get; init; }
    public StateMachine? cameraAnimatorController { get; init; }
    public string cameraAnimation { get; init; } = "";

    /// <summary>Only cues with a timer have a sound.</summary>
    public bool playSoundEffect { get; init; }
    public string soundEffectPath { get; init; } = "";
    /// <summary>The sound begins this many seconds ahead.</summary>
    public float soundEffectPlayOffset { get; init; }
    /// <summary>The music pauses from that sound until the item sends "fadeInBattleTheme".</summary>
    public bool fadeOutMusicGroup { get; init; }
}
