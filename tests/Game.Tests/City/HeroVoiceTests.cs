using Figwick.City;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.City;

public sealed class HeroVoiceTests : HeroTest
{
    /// <summary>He speaks only half of the time.</summary>
    const int Tries = 30;

    public HeroVoiceTests() => City.StopAllCityVO();

    static IEnumerable<string> Heard =>
        SceneObject.FindComponents<AudioSource>().Where(source => source.IsPlaying).Select(source => source.Clip!.Name)
            .Where(name => name.Contains("vo_"));

    [Theory]
    [InlineData(CityLocation.Maravel, "vo_tarnex_arrive")]
    [InlineData(CityLocation.Beach, null)]
    public void The_chosen_hero_greets_a_city_once_and_a_mere_district_not_at_all(CityLocation place, string? line)
    {
        Hero.SwitchToCharacter(CityCharacterType.Tarnex);
        for (int i = 0; i < Tries; i++) Hero.PlayCityLocationVO(place);
        Assert.Equal(line, Heard.Select(Path.GetFileName).SingleOrDefault());
    }

    [Fact]
    public void He_remarks_on_the_night_and_on_the_morning()
    {
        HashSet<bool> heard = [];
        for (int i = 0; i < Tries && heard.Count < 2; i++)
        {
            Device.SetCurrentTime(Device.isDayTime ? 240 : 480);
            Game.RunUntil(() => DayNightCard.instance!.isActive);
            Game.Run(0.6f);
            foreach (string line in Heard)
            {
                Assert.NotEqual(Device.isDayTime, line.EndsWith("vo_dovrel_night"));
                heard.Add(Device.isDayTime);
            }
            Game.RunUntil(() => !DayNightCard.instance!.isActive && !City.IsCityVOPlaying());
        }
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void Left_alone_for_two_minutes_he_says_something()
    {
        double start = Time.Now;
        Game.RunUntil(City.IsCityVOPlaying, atMost: 121);
        Assert.InRange(Time.Now - start, 115, 121);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_friend_mutters_while_he_stands_near(bool isBystander)
    {
        SceneObject place = isBystander ? new("Friend") : Put<CityEntityNPC>("Population/Person", "Friend", default).Object;
        place.Position = At(6, 0);
        if (isBystander) CityNPC.Create(place, CharacterName.Pelmot, new());
        else ComeBackIn(place.GetComponent<CityEntityNPC>()!);
        Game.Run(11);
        Assert.Empty(Heard);
        place.Position = At(1, 0);
        Game.RunUntil(City.IsCityVOPlaying, atMost: 10);
        Assert.StartsWith("vo_pelmot_", Path.GetFileName(Assert.Single(Heard)));
        Assert.Single(place.GetComponentsBelow<CityIdleVoice>());
    }

    /// <summary>He has been away once, as somebody who sleeps at night.</summary>
    void ComeBackIn(CityEntityNPC friend)
    {
        (friend.npcGuid, friend.states) = ("pelmot", [new()]);
        Game.Step(2);
        friend.SetActiveState(-1);
        friend.ReevaluateActiveState();
    }
}
