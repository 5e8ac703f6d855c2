#pragma warning disable CS0067
namespace Figwick.City;

public sealed partial class CityController
{
    public AudioSource cityTheme, cityTheme2;
    public SceneObject? vorlanTowerObj, vorlanTowerTeleporterObj, vorlanTowerTeleporterReturnObj, wayPoint;
    public PathNode? vorlanTowerPathNode, jailOutsideStartPosition, jailInsideStartPosition, cityBeachDockPosition;
    public GrevaneEncounters? grevaneEncounters;
    public event Action<LandmarkIcon, bool, bool>? OnLandmarkWayPointClicked;
    public event Action? OnExitCityScene;
    public event Action? FinishedDialogue;
    public LandmarkIcon? wayPointIcon { get; private set; }
    public SceneObject? grevaneCity { get; private set; }
    public bool exitingCityScene { get; private set; }
    public bool startingBattle { get; private set; }
    public bool isTraveling { get; private set; }
    public bool landmarkPressed { get; private set; }
    public bool touchStartedOnButton { get; private set; }
    /// <summary>A talk is on the screen or waits for its turn.</summary>
    public bool isTalking { get; private set; }
    [NotContent] public bool preventShowingCommunicatorAfterDialogue { get; set; }
    [NotContent] public bool preventShowingGUIAfterDialogue { get; set; }
    public CityLocationBounds? CurrentCityLocationBounds => null;
    public CityEntityNPC? GetActiveNPCEntity(string guid) => null;
    public bool CanPlayerInteract() => true;
    public bool IsPlayerAvailable() => true;
    public void UpdateCityLocation() { }
    public void UpdateCameraAngle(bool instant) { }
    public void HandleOnCameraAngleClick() { }
    public void HandleShowDialogue(Conversation? conversation, bool showExitButton = false, CityEntityNPC? npcEntity = null, CityEntityStateNPC? npcState = null, bool trackCompletion = false, float delay = 0) { }
    public IEnumerator<Wait> ShowDialogue(Conversation? conversation, bool showExitButton = false, CityEntityNPC? npcEntity = null, CityEntityStateNPC? npcState = null, bool trackCompletion = false, float delay = 0, bool showBacking = true) { yield break; }
    public IEnumerator<Wait> ShowNPCDialogueSystem(CityEntityNPC npcEntity, bool showExitButton = true, Conversation? overrideConvo = null) { yield break; }
    public IEnumerator<Wait> PlayConvo(Conversation? conversation) { yield break; }
    public IEnumerator<Wait> PlayCompletionConvo(Mission mission, float delay = 0) { yield break; }
    public IEnumerator<Wait> PlayDialogue(string name) { yield break; }
    public IEnumerator<Wait> PlayPV2Dialogue(string name) { yield break; }
    public void DialogueBattleTriggered(CityEntityNPC? npcEntity, CityEntityStateNPC? npcState) { }
    public void HandleBeginBattle(CityEntityNPC? npcEntity, CityEntityStateNPC? npcState, Mission? battleMission, Mission? dailyBattleMission) { }
    public void DisplayNotEnoughLooseChange(float displayDelay, float duration) { }
    public void ExitCityScene() { }
    public void HandleOnVorlanTowerDownPathToTower() { }
    public void HandleOnVorlanTowerDown() { }
    public void HandleOnVorlanTowerTeleport() { }
    public void HandleOnVorlanTowerTeleportToCity() { }
    public void TravelToJail(bool insideJail) { }
    public void TravelToCity() { }
    public void PlayMusic(AudioClip? clip, bool crossFade) { }
    public void StopMusic() { }
    public void FadeOutMusic(float fadeDuration) { }
    public void PlayCurrentLocationMusic(bool crossFade) { }
    public void RegisterCityVO(AudioSource? voSource) { }
    public bool IsCityVOPlaying() => false;
    public void StopAllCityVO() { }
    public IEnumerator<Wait> StartCreateGrevaneRoutine(string convoName) { yield break; }
    public void MoveWayPointToPosition(Vector3 worldPos) { }
    public bool IsPointInsideAnyDistrictBounds(Vector3 point) => false;
    public void LandmarkWayPointDown(LandmarkIcon? icon) { }
    public void LandmarkWayPointReleased(LandmarkIcon? icon) { }
    public void LandmarkWayPointClicked(LandmarkIcon? icon, bool unselectSelected, bool manualWayPointClick) { }
    public void PreventManualWayPoint(bool prevent) { }
    public void SetMagnifyingGlassActive(bool isActive) { }
    public void SetVorlanTowerBtnActive(bool isActive) { }
    public void HandleUnloadSpriteCollection(SpriteCollection? spriteCollectionData) { }

    protected override void OnCreated()
    {
        _instance.Value = this;
        previousCityScene = Scenes.ActiveName;
        PauseManager.instance?.isEnabled = true;
        PauseManager.instance?.Resume();
    }
}
