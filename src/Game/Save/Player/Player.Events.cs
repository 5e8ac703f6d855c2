/*
 * Tells the rest of the game what has changed in the player's state. C# lets only the declaring
 * class invoke an event, so the public On methods are the way for outside code to raise one after
 * it has edited the state itself. Handlers run at once, inside the call that made the change, so a
 * slow or throwing handler holds up or breaks off that change's remaining steps. With no listener
 * a raise does nothing.
 */
namespace Figwick.Save;

// Each is raised after the change. Whoever changes a list directly raises its event as well.
public sealed partial class Player
{
    /// <summary>
    /// Add raises CharacterCollectionChanged right after this one, so a listener to both hears of
    /// one figure twice.
    /// </summary>
    public event Action<Character>? CharacterAdded;
    public event Action<Character>? CharacterRemoved;
    public event Action? CharacterCollectionChanged;
    public event Action? PartyChanged;
    public event Action? TeamChanged;
    public event Action? EquippedAccessoriesChanged;
    /// <summary>A kind of figure that the player had never owned.</summary>
    public event Action<int>? CharacterAcquired;

    /// <summary>
    /// Carries the new balance, not the difference.
    /// </summary>
    public event Action<int>? CurrencyUpdated;
    public event Action<int>? RainbowCurrencyUpdated;
    public event Action<CurrencyType, int>? CurrencyUpdatedType;
    public event Action<int>? BatteriesAdded;
    public event Action<int>? BatteriesRemoved;

    /// <summary>Also tells whether somebody gave the mission in a conversation.</summary>
    public event Action<int, bool>? MissionAdded;
    /// <summary>
    /// RemoveMission raises this too, after the record is gone, so a listener must expect
    /// GetMissionData to return null.
    /// </summary>
    public event Action<int>? MissionUpdated;
    /// <summary>
    /// With autoCollect this comes after MissionCollected; otherwise it comes while the record
    /// still waits in activeMissions.
    /// </summary>
    public event Action<int>? MissionCompleted;
    public event Action<int>? MissionCollected;
    public event Action<int>? MissionViewed;
    /// <summary>-1 when there is no mission left to pin.</summary>
    public event Action<int>? MissionPinned;
    public event Action<int>? DailyMissionCompleted;
    public event Action<int>? DailyMissionWeeklyProgress;

    public event Action? InventoryChanged;
    public event Action? GameKeyTotalChange;
    /// <summary>
    /// Raised only when the trigger wasn't set before.
    /// </summary>
    public event Action<string>? TriggerSet;
    public event Action<string>? TriggerUnset;
    public event Action<string>? DefeatedNPC;
    public event Action<Conversation>? ConversationPlayed;
    public event Action<int>? FreeRepaintSlotAdded;
    public event Action<int>? FreeRepaintSlotSpent;
    public event Action<int>? MailAdded;
    public event Action<int>? MailViewed;
    public event Action? DataReset;
    /// <summary>The whole player has been saved, not only the coins or the versus profile.</summary>
    public event Action? Saved;

    public void OnCharacterAdded(Character character) => CharacterAdded?.Invoke(character);
    public void OnCharacterRemoved(Character character) => CharacterRemoved?.Invoke(character);
    public void OnCharacterCollectionChanged() => CharacterCollectionChanged?.Invoke();
    public void OnPartyChanged() => PartyChanged?.Invoke();
    public void OnTeamChanged() => TeamChanged?.Invoke();
    public void OnAccessoriesChanged() => EquippedAccessoriesChanged?.Invoke();
    public void OnCharacterAcquired(int characterUID) => CharacterAcquired?.Invoke(characterUID);

    /// <summary>
    /// Reads the balance from the field, so currency must hold its new value before the call.
    /// </summary>
    public void OnCurrencyUpdated()
    {
        CurrencyUpdated?.Invoke(currency);
        CurrencyUpdatedType?.Invoke(CurrencyType.Coins, currency);
    }

    public void OnRainbowCurrencyUpdated()
    {
        RainbowCurrencyUpdated?.Invoke(rainbowCurrency);
        CurrencyUpdatedType?.Invoke(CurrencyType.RainbowCoins, rainbowCurrency);
    }

    public void OnInventoryChanged() => InventoryChanged?.Invoke();
    public void OnGameKeyTotalChange() => GameKeyTotalChange?.Invoke();
    public void OnTriggerSet(string trigger) => TriggerSet?.Invoke(trigger);
    public void OnTriggerUnset(string trigger) => TriggerUnset?.Invoke(trigger);
    public void OnMissionAdded(int missionUID) => MissionAdded?.Invoke(missionUID, false);
    /// <summary>
    /// Differs from OnMissionAdded only in the flag. AddMission takes one of the two as its
    /// announce argument.
    /// </summary>
    public void OnDialogueMissionAdded(int missionUID) => MissionAdded?.Invoke(missionUID, true);
    public void OnMissionUpdated(int missionUID) => MissionUpdated?.Invoke(missionUID);
    public void OnMissionCompleted(int missionUID) => MissionCompleted?.Invoke(missionUID);
    public void OnMissionCollected(int missionUID) => MissionCollected?.Invoke(missionUID);
    public void OnMissionViewed(int missionUID) => MissionViewed?.Invoke(missionUID);
    public void OnMissionPinned(int missionUID) => MissionPinned?.Invoke(missionUID);
    public void OnMailAdded(int mailUID) => MailAdded?.Invoke(mailUID);
    public void OnMailViewed(int mailUID) => MailViewed?.Invoke(mailUID);
    public void OnConversationPlayed(Conversation conversation) => ConversationPlayed?.Invoke(conversation);
}
