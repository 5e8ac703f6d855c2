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
        Log.Info("<color=green>Start Waiting</color>");
        // Set first: a wheel of portraits that is taken from under the player's finger must know that nobody can be sent in any more.
        waiting = true;
        playerActionMeter.Pause(this, useDisabledVisuals);
        enemyActionMeter.Pause(this, useDisabledVisuals);
        playerPortraits.Hold(this, useDisabledVisuals);
        enemyPortraits.Hold(this, useDisabledVisuals);
        WaitingStarted?.Invoke();
    }

    public void ForceEndWaiting()
    {
        if (!waiting || isDecided) return;
        Log.Info("<color=red>End Waiting</color>");
        playerActionMeter.Resume(this);
        enemyActionMeter.Resume(this);
        playerPortraits.Release(this);
        enemyPortraits.Release(this);
        // Reset last: whoever hears from the meters that they go on may still ask whether the battle waits.
        waiting = false;
        Settle();
        WaitingEnded?.Invoke();
    }

    /// <summary>
    /// For what an effect or an accessory plays by itself, such as a counter strike. It begins when the battle is free, and the battle
    /// waits for it. However it ends, who has fallen is replaced and the battle goes on.
    /// </summary>
    /// <param name="sequence">Must put what it changes back in a <c>finally</c>, since it can be stopped at any wait.</param>
    /// <param name="isWanted">Asked each frame. Once it isn't, the sequence doesn't begin, or is stopped where it is.</param>
    /// <param name="takesOver">The battle is waiting for this very sequence already, so it begins at once.</param>
    public Routine PlayInterlude(IEnumerator<Wait> sequence, Func<bool> isWanted, bool takesOver = false) =>
        StartRoutine(Interlude(sequence, isWanted, takesOver));

    IEnumerator<Wait> Interlude(IEnumerator<Wait> sequence, Func<bool> isWanted, bool takesOver)
    {
        yield return Wait.Until(() => takesOver || !waiting || !isWanted());
        if (!isWanted()) yield break;
        ForceStartWaiting(useDisabledVisuals: true);
        Routine playing = StartRoutine(sequence);
        yield return Wait.Until(() => !playing.IsRunning || !isWanted());
        playing.Stop();
        yield return EndSharedAction();
        if (SidesInTurn.Any(IsFallen)) CheckCharacterDeath();
        else ForceEndWaiting();
    }

    void HandleAbilityUsed(ActionMeter meter, Character character, AbilityData ability) => ForceStartWaiting(useDisabledVisuals: true);

    void HandleAbilityFinished(ActionMeter meter, Character character, AbilityData ability)
    {
        TrackAbilityUse(character, ability);
        if (SidesInTurn.Any(IsFallen)) CheckCharacterDeath();
        else if (SidesInTurn.FirstOrDefault(side => side.character.character is { isKnockedOut: true }) is { } side)
            ReplaceKnockedOut(side);
        else ForceEndWaiting();
    }
}
