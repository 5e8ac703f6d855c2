namespace Figwick.City;

// Shows and hides the person: with puffs of smoke, and only while they are in view.
public sealed partial class CityNPC
{
    /// <summary>For so many seconds after the map has closed they are shown even out of view, as the camera is still on its way.</summary>
    const float ShownAfterMap = 3;

    static readonly Vector3 _poofPlace = new(0.027f, 0.239f, -0.145f);
    static readonly Vector3 _poofScale = new(0.01f);

    bool _isPoofing, _hasPoofedIn;
    Routine? _moveAfterConvo;

    bool IsAlwaysShown => character is CharacterName.MrTobbin or CharacterName.Grevane or CharacterName.Velocaro;
    static bool IsMissionListOpen => Communicator.instance?.MissionScrollerActive() == true;

    /// <param name="initialCheck">
    /// False when the talk has just ended. True when the city opens, and only catches up on a talk that was played before.
    /// </param>
    public void CheckForMoveAfterConvo(string convoName, bool initialCheck)
    {
        if (convoName == "" || activeNPCData is not { movesAfterConversation: true, moveToPosition: var goal } data || !goal) return;
        string queuedKey = $"{convoName}_queued";
        bool isQueued = SaveUtility.GetInt(queuedKey) == 1, wasPlayed = SaveUtility.GetInt(convoName) == 1;
        if (initialCheck && !isQueued && !wasPlayed) return;

        data.disablesSceneObject?.SetActive(true);
        if (initialCheck ? isQueued : !wasPlayed)
        {
            SaveUtility.SetInt(queuedKey, 1);
            SaveUtility.SetInt(convoName, 1);
            if (_moveAfterConvo is not { IsRunning: true }) _moveAfterConvo = StartRoutine(StartMoveAfterConvo(goal, queuedKey));
        }
        else MoveTo(goal);
        _conversation = data.alternateConversation ?? _conversation;
    }

    void MoveTo(SceneObject goal)
    {
        Object.Position = goal.Position;
        closestNode = null;
    }

    IEnumerator<Wait> StartMoveAfterConvo(SceneObject goal, string queuedKey)
    {
        yield return Wait.Seconds(1);
        yield return Wait.Until(static () => !IsMissionListOpen);
        yield return Wait.Seconds(0.3f);
        yield return StartRoutine(PoofOutNpc());
        _isPoofing = true;
        MoveTo(goal);
        yield return Wait.Seconds(0.6f);
        yield return StartRoutine(PoofInNpc());
        SaveUtility.SetInt(queuedKey, 0);
    }

    IEnumerator<Wait> PoofInNpc()
    {
        _isPoofing = _hasPoofedIn = true;
        visual?.Object.SetActive(false);
        if (character != CharacterName.Grevane && IsMissionListOpen) yield return Wait.Until(static () => !IsMissionListOpen);
        MakePoof();
        yield return Wait.Seconds(0.1f);
        _isPoofing = false;
        visual?.Object.SetActive(shouldEnable);
    }

    IEnumerator<Wait> PoofOutNpc()
    {
        _isPoofing = true;
        _hasPoofedIn = false;
        MakePoof();
        yield return Wait.Seconds(0.0325f);
        visual?.Object.SetActive(false);
        _isPoofing = false;
    }

    // The smoke stays where it is, whatever becomes of them.
    void MakePoof()
    {
        SceneObject poof = Resources.Load<SceneObject>("Prefabs/FX/CityNPCSmokePoof")!.Copy(Object);
        poof.SetLocalPlace(_poofPlace, Quaternion.Identity, _poofScale);
        poof.SetParent(null);
    }
}
