namespace Figwick.Story;

// The hint shows on the map where a mission leads, or has somebody say it.
public sealed partial class CommunicatorMission
{
    const float CameraSeconds = 0.6f;

    public void ClickedMissionHint()
    {
        if (mission is not { } shown || CityController.instance is not { } city) return;
        ClickedMission();
        if (shown.missionHintType == MissionHintType.Conversation)
        {
            if (shown.missionHintConvo is { } talk) EventMessenger.Instance.Raise(new StartConversationEvent(talk));
            return;
        }
        if (!city.pinchZoomer.isZoomedOut) city.pinchZoomer.ZoomOut();
        if (shown.missionHintType == MissionHintType.Position && shown.missionLocation.StartsWith('('))
            PointAt(city, CityController.Vector3FromString(shown.missionLocation));
        else if (TargetOf(shown, city) is { } target)
        {
            if (target.GetComponentBelow<Landmark>()?.icon is { } landmark && landmark)
                city.LandmarkWayPointClicked(landmark, unselectSelected: false, manualWayPointClick: false);
            else PointAt(city, target.Position);
        }
        else return;
        city.TieWayPointToMission(shown.uid);
    }

    static SceneObject? TargetOf(Mission shown, CityController city) => shown.missionHintType switch
    {
        MissionHintType.Position => SceneObject.Find(shown.missionLocation),
        MissionHintType.NPC when shown.missionHintNPC is { } guid => city.GetActiveNPCEntity(guid)?.Object,
        MissionHintType.Shop => city.cityShops.Find(shop => shop.shopUID == shown.missionLocationShop)?.Object,
        MissionHintType.Tournament when shown.missionTournamentLocation is { } tournament =>
            city.tournamentBuildings.Find(hall => hall.GetComponent<CityEvent>()?.tournamentDef == tournament),
        _ => null,
    };

    static void PointAt(CityController city, Vector3 place)
    {
        city.cameraHolder.MoveTo(place, CameraSeconds);
        city.MoveWayPointToPosition(place);
    }

    /// <summary>Grey where the map can't show the place: indoors, and in another city.</summary>
    void ShowHintButton(Mission shown, bool isWanted)
    {
        hintButton.SetActive(isWanted && shown.missionHintType != MissionHintType.None);
        bool isInReach = CityController.instance is { isInterior: false } city
            && (shown.missionLocationCity == CityName.Any || shown.missionLocationCity == city.cityName);
        hintButton.GetComponent<SpriteRenderer>()!.Color = isInReach ? Color.White : new(0.5f, 0.5f, 0.5f);
        hintButton.GetComponent<Collider>()!.Enabled = isInReach;
    }
}
