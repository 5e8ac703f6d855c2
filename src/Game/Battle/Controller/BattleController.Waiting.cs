namespace Figwick.Battle;

// While the battle waits, both meters and all effects stand still: an ability, an accessory or a swap plays.
public sealed partial class BattleController
{
    /// <summary>A switch, and no count: however many have asked for the waiting, one call ends it.</summary>
    public bool waiting { get; private set; }

    /// <param name="useDisabledVisuals">Meters and portraits turn grey.</param>
    public void ForceStartWaiting(bool useDisabledVisuals)
    {
        if (waiting) return;
        playerActionMeter.Pause(this, useDisabledVisuals);
        enemyActionMeter.Pause(this, useDisabledVisuals);
        playerPortraits.Hold(this, useDisabledVisuals);
        enemyPortraits.Hold(this, useDisabledVisuals);
        waiting = true;
        WaitingStarted?.Invoke();
    }

    public void ForceEndWaiting()
    {
        if (!waiting || _isDecided) return;
        playerActionMeter.Resume(this);
        enemyActionMeter.Resume(this);
        playerPortraits.Release(this);
        enemyPortraits.Release(this);
        // Only now: those who have just come back to life may still ask.
        waiting = false;
        WaitingEnded?.Invoke();
    }

    void HandleAbilityUsed(ActionMeter meter, Character character, AbilityData ability) => ForceStartWaiting(true);

    void HandleAbilityFinished(ActionMeter meter, Character character, AbilityData ability)
    {
        TrackAbilityUse(character, ability);
        if (!ReplaceFallen()) ForceEndWaiting();
    }
}
