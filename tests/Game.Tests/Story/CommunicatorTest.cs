/*
 * Puts the test city's clock, mail, news and missions into a known state. Tests register their own
 * content under uids from 1000 up and then call EnterCity, which drops everything below. The clock
 * can be run only after that, since it is read from the device in the city.
 */
using Figwick.City;
using Figwick.Game.Tests.City;
using Figwick.Story;

namespace Figwick.Game.Tests.Story;

/// <summary>The device in the test city, with no mail and no news but those of the test.</summary>
public abstract class CommunicatorTest : CityTest
{
    /// <summary>What a test has added before stays.</summary>
    protected void EnterCity(int day = 1, int time = 0)
    {
        Communications.mail.RemoveAll(mail => mail.uid < 1000);
        Communications.newsFlashes.RemoveAll(flash => flash.uid < 1000);
        Player.SetCurrentDay(day);
        Player.SetCurrentTime(time);
        Enter();
        Game.Run(0.5f);
    }

    /// <summary>
    /// Skips the times between: it sets one less than the wanted time and waits for a single tick.
    /// RunClockTo(480) sets 479 and so ends at 0 on the next day.
    /// </summary>
    protected void RunClockTo(int time)
    {
        Device.SetCurrentTime(time - 1);
        Game.RunUntil(() => Device.currentTime != time - 1);
    }

    protected void TapAndWait(string name)
    {
        Game.Tap(name);
        Game.Run(0.7f);
    }

    protected static Mission Side(int uid, CityName city = CityName.Maravel) => AddMission(new()
    {
        uid = uid,
        title = $"Errand {uid}",
        type = MissionType.Side,
        sideType = MissionSideType.Find,
        description = "{0} to go",
        descriptionOverrides = true,
        amountNeeded = 3,
        coinReward = 50,
        missionLocationCity = city,
    });

    protected static void Finish(int uid) => Player.SilentlyCompleteMission(Side(uid).uid, save: false);
}
