using System.Globalization;

namespace Figwick.City;

/// <summary>
/// Seven further starfish, each shown when its glint is found. The save has the day under the event's name, and what is to be seen from
/// then on listens for that name followed by "Enable".
/// </summary>
public sealed class StarFishZulaniPath : Component
{
    CommunicatorManager? _manager;

    public List<SceneObject> starFish = [];

    protected override void OnStart()
    {
        _manager = CommunicatorManager.instance;
        _manager.AnimationEvent += HandleAnimationEvent;
    }

    protected override void OnDestroyed() => _manager?.AnimationEvent -= HandleAnimationEvent;

    void HandleAnimationEvent(string eventName)
    {
        int index = starFish.FindIndex(star => eventName == $"starfish{starFish.IndexOf(star) + 1}Zulani");
        if (index >= 0) StartRoutine(Reveal(starFish[index], eventName));
    }

    IEnumerator<Wait> Reveal(SceneObject star, string eventName)
    {
        SaveUtility.SetInt(eventName, Communicator.Today);
        using var film = new CityFilm();
        yield return film.Begin();
        GameUI.instance?.ShowCinemaBars(1);
        film.Watch(star, approach: 2.5f);
        yield return Wait.Seconds(0.9f);

        WXAudioManager.PlaySound("Audio/SFX/sfx_onestarfish");
        yield return Wait.Seconds(0.1f);

        _manager!.FireAnimationEvent($"{eventName}Enable");
        yield return Wait.Seconds(2);
    }
}
