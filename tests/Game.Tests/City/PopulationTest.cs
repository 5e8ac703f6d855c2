using Figwick.City;
using Figwick.Core;
using Figwick.Story;

namespace Figwick.Game.Tests.City;

/// <summary>Stands people and things in the test's streets. What is set before the next frame counts as written in their file.</summary>
public abstract class PopulationTest : CityTest
{
    protected static readonly Vector3 BesideStart = new(0.3f, 0, 0.3f);

    protected static CityEntityNPC Person(string guid, params List<CityEntityStateNPC> states)
    {
        var person = Put<CityEntityNPC>("Population/Person", guid, BesideStart);
        (person.npcGuid, person.states) = (guid, states);
        return person;
    }

    protected static CityEntityState.Condition_Mission[] Missions(params string[] conditions) =>
        Array.ConvertAll(conditions, CityEntityState.Condition_Mission.Parse);

    protected static Mission Side(int uid)
    {
        StoryBook.instance.AddFixture($"side {uid} Errand: Errand\n  tell");
        return Communications.missions[^1];
    }

    /// <summary>The answers before mission 1000 is given, while it runs, when it is done and once it is collected.</summary>
    protected static string ThroughMission(Func<string> ask)
    {
        List<string> answers = [ask()];
        Player.AddMission(1000);
        answers.Add(ask());
        Player.CompleteMission(1000, autoCollect: false);
        answers.Add(ask());
        Player.CollectMission(1000, notify: true);
        return string.Join(' ', [.. answers, ask()]);
    }

    /// <summary>Lets day become night, or night day, and waits until the card that tells of it has gone.</summary>
    protected void PassHalfADay()
    {
        bool wasDay = Device.isDayTime;
        Device.SetCurrentTime(wasDay ? 240 : 480);
        Game.RunUntil(() => Device.isDayTime != wasDay && !DayNightCard.instance!.isActive);
    }

    protected static List<T> Record<T>() where T : GameEvent
    {
        List<T> raised = [];
        EventMessenger.Instance.AddListener<T>(raised.Add);
        return raised;
    }
}
