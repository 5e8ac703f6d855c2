namespace Figwick.Economy;

/// <summary>Something in the street that decides anew whether it is there whenever day or night begins.</summary>
public abstract class DaylightFind : Component
{
    Communicator? _communicator;
    bool _isDayTime;

    protected abstract void Decide();

    /// <summary>Subscribes to whatever else makes it decide.</summary>
    protected virtual void Listen() { }
    protected virtual void StopListening() { }

    protected bool IsTimeFor(TimeOfDay time) => time != (_isDayTime ? TimeOfDay.Night : TimeOfDay.Day);

    protected override void OnEnabled() => StartRoutine(SetUp());

    protected override void OnDisabled()
    {
        // The clock may have been destroyed before, and then counts as null. The other things that this listens to outlive the street, so
        // it must still unsubscribe from them.
        if (ReferenceEquals(_communicator, null)) return;
        _communicator.StartDayTime -= HandleStartDayTime;
        _communicator.StartNightTime -= HandleStartNightTime;
        _communicator = null;
        StopListening();
    }

    IEnumerator<Wait> SetUp()
    {
        // The clock reads the saved day at the start of the scene, which must happen first.
        yield return Wait.EndOfFrame;
        if (!CityController.instance || Communicator.instance is not { } communicator) yield break;
        _communicator = communicator;
        _isDayTime = communicator.isDayTime;
        communicator.StartDayTime += HandleStartDayTime;
        communicator.StartNightTime += HandleStartNightTime;
        Listen();
        Decide();
    }

    void HandleStartDayTime()
    {
        _isDayTime = true;
        Decide();
    }

    void HandleStartNightTime()
    {
        _isDayTime = false;
        Decide();
    }
}
