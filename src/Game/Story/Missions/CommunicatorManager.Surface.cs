/*
 * Passes a named animation event to its subscribers. The remaining members have no effect: the
 * routines end at once, the mission calls change nothing, and both battle checks answer true for
 * any input.
 */
namespace Figwick.Story;

public sealed partial class CommunicatorManager
{
    public event Action<string>? AnimationEvent;
    public void FireAnimationEvent(string eventName) => AnimationEvent?.Invoke(eventName);
    /// <summary>
    /// Ends at its first step without firing the event, so whoever waits for it goes straight on.
    /// </summary>
    public IEnumerator<Wait> StartAnimationEvent(string eventName) { yield break; }
    public void UpdateMission(MissionData missionData, int currentAmtIncrement) { }
    public void CompleteMission(int missionUid, bool allowSave) { }
    public void AutoCollect(int missionUID) { }
    public static IEnumerator<Wait> CollectReward(int missionUID) { yield break; }
    public void CompleteAndPay(int missionUID, bool collect) { }
    public void PayAndCollect(int missionUID, bool notify) { }
    public bool PlayerHasMetBattleConditions(BattleCondition[]? conditions, BattleDefinition? battleDefinition, bool checkTeamOnly) => true;
    public bool CanUseCharacterInBattle(Character character, List<NPCBattleCondition>? battleConditions) => true;
}
