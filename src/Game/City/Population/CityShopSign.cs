namespace Figwick.City;

/// <summary>Says why a door is shut. Its building sets it, unless it stands alone and follows day and night by itself.</summary>
public sealed class CityShopSign : Component
{
    public enum State { None, Closed, ClosedUntilDay, ClosedUntilNight, ComingSoon }

    Communicator? _communicator;

    /// <summary>All that is seen of it.</summary>
    public SceneObject signObject;
    public Label closedComingSoonText, closedUntilText;
    public Renderer sunMesh, moonMesh;
    /// <summary>The text on the sign before the place opens for the first time. At best it tells who or what opens the place.</summary>
    public string comingSoonKey = "COMING_SOON";
    public bool standAloneSign;
    /// <summary>When the place of a sign that stands alone is open.</summary>
    public TimeOfDay standAloneTimeOfDay;
    /// <summary>As content sets it; afterwards it changes through <see cref="SetState"/>.</summary>
    public State activeState;

    public void SetState(State state)
    {
        activeState = state;
        bool namesTime = state is State.ClosedUntilDay or State.ClosedUntilNight;
        signObject.SetActive(state != State.None);
        closedComingSoonText.Key = state == State.ComingSoon ? comingSoonKey : "CLOSED";
        closedComingSoonText.Object.SetActive(!namesTime);
        closedUntilText.Object.SetActive(namesTime);
        sunMesh.Visible = state == State.ClosedUntilDay;
        moonMesh.Visible = state == State.ClosedUntilNight;
    }

    /// <summary>Says until when it is closed, if it is.</summary>
    public void ShowHours(bool isOpen, bool isDay)
    {
        if (isOpen) SetState(State.None);
        else SetState(isDay ? State.ClosedUntilNight : State.ClosedUntilDay);
    }

    protected override void OnCreated() => SetState(activeState);

    protected override void OnEnabled()
    {
        if (standAloneSign && standAloneTimeOfDay != TimeOfDay.Both) StartRoutine(FollowTheClock());
    }

    protected override void OnDisabled()
    {
        _communicator?.StartDayTime -= CheckStandAloneShouldOpen;
        _communicator?.StartNightTime -= CheckStandAloneShouldOpen;
    }

    IEnumerator<Wait> FollowTheClock()
    {
        yield return Wait.EndOfFrame;
        _communicator = Communicator.instance;
        if (!_communicator) yield break;
        _communicator.StartDayTime += CheckStandAloneShouldOpen;
        _communicator.StartNightTime += CheckStandAloneShouldOpen;
        CheckStandAloneShouldOpen();
    }

    void CheckStandAloneShouldOpen()
    {
        bool isDay = _communicator!.isDayTime;
        ShowHours(isOpen: standAloneTimeOfDay.Includes(isDay), isDay);
    }
}
