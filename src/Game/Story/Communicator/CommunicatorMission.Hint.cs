namespace Figwick.Story;

// The hint shows on the map where a mission leads, or has somebody say it.
public sealed partial class CommunicatorMission
{
    public void ClickedMissionHint()
    {
        if (Mission is not { } shown || CityController.instance is not { } city) return;
        if (Player.instance.GetPinnedMission() is not null) Pin();
        Communicator.instance?.OnClickCloseMissions();
        if (shown.missionHintType == MissionHintType.Conversation)
        {
            if (shown.missionHintConvo is { } talk) EventMessenger.Instance.Raise(new StartConversationEvent(talk));
            return;
        }
        if (!city.pinchZoomer.isZoomedOut) city.pinchZoomer.ZoomOut();
        city.MarkPlaceOf(shown);
    }

    /// <summary>
    /// The button is grey where the map can't show the mission's place. It still covers the row, so that a click there doesn't pin the
    /// mission.
    /// </summary>
    void ShowHintButton(Mission shown)
    {
        hintButton.SetActive(shown.missionHintType != MissionHintType.None);
        bool isInReach = CityController.instance is { } city && city.CanShowPlaceOf(shown);
        hintButton.GetComponent<SpriteRenderer>()!.Color = isInReach ? Color.White : new(0.5f, 0.5f, 0.5f);
        hintButton.GetComponent<InterfaceItem>()!.Enabled = isInReach;
    }
}
