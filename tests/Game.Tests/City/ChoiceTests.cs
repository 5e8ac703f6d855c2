using Figwick.Animation;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Game.Tests.Economy;
using Figwick.Save;

namespace Figwick.Game.Tests.City;

public sealed class ChoiceTests : CityTest
{
    static CharacterSelectElevator Lift => CharacterSelectElevator.instance!;

    [Fact]
    public void In_the_lift_a_hero_is_chosen_when_all_have_been_introduced_and_the_player_is_sure()
    {
        Game.Load("CharacterElevator");
        int chosen = 0;
        Lift.CharacterSelected += () => chosen++;
        Game.Tap("Kolvira");
        Assert.False(Lift.popUpWindow.IsActive);

        TapWhenItAnswers("Tarnex");
        Game.Tap("Confirm");
        TapWhenItAnswers("Cancel");
        Assert.Equal(0, chosen);
        TapWhenItAnswers("Kolvira");
        TapWhenItAnswers("Confirm");
        Assert.Equal((1, "KOLVIRA"), (chosen, GameSkinManager.instance!.CurrentSkinName));
    }

    void TapWhenItAnswers(string name)
    {
        Game.WaitForAnswerOf(name);
        Game.Tap(name);
    }

    [Fact]
    public void No_hero_shows_off_twice_running()
    {
        Game.Load("CharacterElevator");
        List<CityCharacterType> shown = [];
        foreach (CharacterElevatorAnimator hero in Lift.characterAnimators)
            hero.animator.AnimationChanged += now => { if (now.currentClip!.name == "idleRare") shown.Add(hero.characterType); };
        Game.Run(200);
        Assert.True(shown.Count > 30);
        Assert.All(shown.Zip(shown.Skip(1)), pair => Assert.NotEqual(pair.First, pair.Second));
    }

    [Fact]
    public void Who_steps_out_of_the_wardrobe_faces_as_the_last_one_did_and_stays()
    {
        CityController.startFromNodeNamed = "Wardrobe_Node";
        CityController.startFacingRight = true;
        Enter("City_MaravelNew");
        Game.Tap("Wardrobe");
        Game.RunUntil(() => CityView.IsQuestionShown, 2);
        Game.Run(0.5f);
        Game.Tap("LiftVessin");
        Assert.Equal((CityCharacterType.Vessin, true, false), (CityCharacter.characterType, Hero.animator!.isFlipped, CityView.IsQuestionShown));
        Player.Save();
        Restart();
        Enter();
        Assert.Equal(CityCharacterType.Vessin, CityCharacter.characterType);
    }

    [Theory]
    [InlineData("Duskeron", 98)]
    [InlineData("Solandria", 105)]
    public void The_first_city_to_be_chosen_gives_its_first_mission_and_is_the_next_to_be_seen(string city, int mission)
    {
        Enter();
        Player.AddMission(101);
        SceneObject screen = Resources.Load<SceneObject>("Prefabs/GUI/Choice/CityChoice")!.Copy();
        screen.SetActive(false);
        screen.GetComponent<CityChoiceScreen>()!.Offer();
        Game.RunUntil(() => CityView.IsQuestionShown);
        Game.Run(0.5f);
        Game.Tap(Game.PlaceOf(SceneObject.Find(city)!)!.Value);
        Assert.False(Player.HasActiveMission(mission), "Whoever still clicked the talk on has answered");
        TapWhenItAnswers(city);
        Assert.Equal((true, true), (Player.HasActiveMission(mission), Player.HasTriggered($"visited_{city}")));
        Game.RunUntil(() => Scenes.ActiveName == $"City_{city}");
        WaitForCity();
        Assert.True(Player.GetMissionData(101) is null or { completed: true });
        Player.Save();
        Assert.Equal($"City_{city}", SaveUtility.FileContent.GetString(CityController.SceneKey));
    }

    [Theory, InlineData("CityChoice"), InlineData("VorlanChoice")]
    public void A_wide_window_shows_all_that_can_be_chosen(string screen)
    {
        Enter();
        Game.Resize(720, 960);
        SceneObject shown = Resources.Load<SceneObject>($"Prefabs/GUI/Choice/{screen}")!.Copy();
        shown.SetActive(true);
        Game.Run(0.5f);
        float edge = Screen.InterfaceHeight / 2 - 10;
        Assert.All(shown.GetComponentsBelow<Label>(), label => Assert.InRange(label.Object.Position.Y, -edge, edge));
    }

    [Fact]
    public void Whoever_closes_the_game_on_the_way_to_a_city_isnt_asked_again()
    {
        Player.AddMission(101);
        Player.SetTrigger(MVKBuildingRevealSequence.Trigger);
        Enter(CityController.FirstCity);
        Game.RunUntil(() => CityView.IsQuestionShown);
        TapWhenItAnswers("Duskeron");
        Restart();
        Enter(CityController.FirstCity);
        Game.RunUntil(() => MissionRewards.areShown);
        Game.SeeRewardsThrough();
        Game.Run(2);
        Assert.Equal((false, true, false), (CityView.IsQuestionShown, Player.HasActiveMission(98), Player.HasActiveMission(105)));
    }
}
