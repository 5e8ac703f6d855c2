namespace Figwick.City;

/// <summary>
/// Seven further starfish, each shown when its glint is found. That raises an event, and the save notes the day under the event's name.
/// Whatever is to appear from then on listens for that name followed by "Enable".
/// </summary>
public sealed class StarFishZulaniPath : Component
{
    CommunicatorManager? _manager;

    public List<SceneObject> starFish = [];

    protected override void OnStart()
    {
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
        StartRoutine(CatchUp());
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    static string EventOf(int index) => $"starfish{index + 1}Zulani";
    static string EnablingOf(string eventName) => $"{eventName}Enable";

    /// <summary>Whoever left in the middle of it has found the starfish all the same.</summary>
    IEnumerator<Wait> CatchUp()
    {
        // Those who listen start in this frame, too.
        yield return Wait.EndOfFrame;
        foreach (string found in Enumerable.Range(0, starFish.Count).Select(EventOf))
            if (SaveUtility.GetInt(found, -1) >= 0 && SaveUtility.GetInt(EnablingOf(found)) == 0)
                _manager!.FireAnimationEvent(EnablingOf(found));
    }

    void HandleAnimationEvent(string eventName)
    {
        for (int i = 0; i < starFish.Count; i++)
            if (eventName == EventOf(i)) StartRoutine(Reveal(starFish[i], eventName));
    }

    IEnumerator<Wait> Reveal(SceneObject star, string eventName)
    {
        SaveUtility.SetInt(eventName, Communicator.Today);
        using var film = new CityFilm();
        yield return film.Begin();
        GameUI.instance?.ShowCinemaBars(1);
        film.Watch(star, approach: 1);
        yield return Wait.Seconds(0.9f);

        WXAudioManager.PlaySound("Audio/SFX/sfx_onestarfish");
        yield return Wait.Seconds(0.1f);

        _manager!.FireAnimationEvent(EnablingOf(eventName));
        yield return Wait.Seconds(2);
    }
}
