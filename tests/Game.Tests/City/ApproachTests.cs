using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Figures;
using Figwick.Game.Tests.Economy;
using Figwick.Story;
using Figwick.Tutorial;

namespace Figwick.Game.Tests.City;

/// <summary>From the click on somebody to what comes of it.</summary>
public sealed class ApproachTests : PopulationTest
{
    const string Fixture = """
        talk T_BEATEN
          Popsley: Ouch.

        talk T_OFFER
          Popsley: Bring me something.
          gives Parcel

        side 1000 Parcel: Parcel
          line: Bring.
          buy 1 class Cute
          for popsley
          auto
          pays 7 coins
        """;

    public ApproachTests()
    {
        StoryBook.instance.AddFixture(Fixture);
        Enter();
    }

    [Theory]
    [InlineData(0.3f, "East", "Start")]
    [InlineData(0.6f, "Start", "Start")]
    [InlineData(0.6f, "North", "North")]
    [InlineData(0.6f, "FarEast", "FarEast")]
    public void The_hero_walks_to_somebody_s_node_unless_they_are_at_arm_s_length(float away, string theirs, string reached)
    {
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC());
        (person.Object.Position, person.nearestNode) = (new(0, 0, away), Node(theirs));
        Click(person);
        Game.RunUntil(() => CityView.IsTalkShown);
        Assert.Equal((Node(reached), false), (Hero.CurrentNode, Hero.IsMoving));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_click_on_what_stands_over_somebody_is_one_on_them_though_a_house_stands_before_it(bool isStar)
    {
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC { mainConversation = isStar ? null : Talk("T_OFFER") });
        (person.Object.Position, person.nearestNode) = (new(0, 0, 0.6f), Node("FarEast"));
        CityEntityEvent star = Put<CityEntityEvent>("Population/MissionMark", "Star", default);
        star.states = isStar ? [new()] : [];
        star.Object.SetParent(person.Object, keepWorldPlace: false);
        Game.Step();
        SceneObject seen = isStar ? star.Object.FindChild("Mark/Bubble")! : person.cityNPC!.iconHolder!.FindChild("Bubble")!;
        Assert.True(seen.ActiveInHierarchy);
        SceneObject house = new("House") { Position = seen.Position - 0.3f * Camera.Main!.Object.Forward };
        house.AddComponent<SolidCollider>().Size = new(0.4f);
        house.AddComponent<InterfaceItem>();
        Game.Run(0.2f);
        Game.Tap(Game.PointOf(seen.Position));
        Game.RunUntil(() => CityView.IsTalkShown);
        Assert.Equal(Node("FarEast"), Hero.CurrentNode);
    }

    [Fact]
    public void A_bystander_turns_to_him_when_he_arrives()
    {
        var man = Put<CityNPC>("Population/Bystander", "Man", new(0, 0, 0.6f));
        (man.character, man.closestNode) = (CharacterName.Columbert, Node("FarEast"));
        Game.Run(0.2f);
        bool lookedAway = man.visual!.isFlipped;
        Game.Tap(Game.PointOf(man.Object.Position + new Vector3(0, 0.2f, 0)));
        Game.Step();
        Assert.Equal(lookedAway, man.visual.isFlipped);
        Game.RunUntil(() => !Hero.IsMoving);
        Assert.Equal((Node("FarEast"), !lookedAway), (Hero.CurrentNode, man.visual.isFlipped));
    }

    [Fact]
    public void He_stops_where_somebody_was_who_has_gone_in_meanwhile()
    {
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC());
        (person.Object.Position, person.nearestNode) = (new(0, 0, 0.6f), Node("East"));
        Click(person);
        Game.Step(2);
        person.isHidden = true;
        Game.RunUntil(() => !Hero.IsMoving);
        Assert.Equal((Node("East"), false), (Hero.CurrentNode, CityView.IsTalkShown));
    }

    [Theory, InlineData(0.35f, true), InlineData(0.6f, false)]
    public void A_double_click_sends_him_to_somebody_and_a_later_one_to_what_lies_there_now(float apart, bool arrives)
    {
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC());
        (person.Object.Position, person.nearestNode) = (new(0, 0, 0.6f), Node("East"));
        Game.Run(0.2f);
        Vector2 place = Game.PointOf(person.Object.Position + new Vector3(0, 0.2f, 0));
        Game.Tap(place);
        Game.Run(apart);
        Game.Tap(place);
        Game.RunUntil(() => !Hero.IsMoving);
        Assert.Equal(arrives, CityView.IsTalkShown);
    }

    [Fact]
    public void One_long_stretch_ends_in_a_talk_too()
    {
        Node("Start").AddConnectedNode(Node("FarEast"));
        Node("FarEast").AddConnectedNode(Node("Start"));
        Node("East").isActive = false;
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC());
        person.nearestNode = Node("FarEast");
        person.Object.Position = new(0, 0, 0.6f);
        Click(person);
        Game.RunUntil(() => CityView.IsTalkShown);
        Assert.Equal(Node("FarEast"), Hero.CurrentNode);
    }

    [Theory, InlineData(0, false), InlineData(1, true)]
    public void Goods_are_handed_over_once_they_are_bought_and_paid_after_the_thanks(int bought, bool delivers)
    {
        Player.AddMission(1000);
        Player.GetMissionData(1000)!.counts[0] = bought;
        int coins = Player.currency;
        Click(Person("popsley", new CityEntityStateNPC()));
        Game.Run(2);
        Assert.Equal(delivers, DialogueTree.instance!.conversation?.Name.StartsWith("CONVO_ANY_DAILYFIGGIVEN_0") == true);
        Assert.Equal(coins, Player.currency);
        if (!delivers) return;

        HearOut();
        Game.SeeRewardsThrough();
        Game.Run(1);
        Assert.Equal((coins + 7, true), (Player.currency, Player.HasMissionCompleted(1000)));
        Assert.True(Game.CanTap("PauseButton"));
    }

    [Theory, InlineData(0), InlineData(1)]
    public void The_hint_leads_to_the_shop_and_then_to_whoever_waits_for_the_goods(int bought)
    {
        Player.AddMission(1000);
        Player.GetMissionData(1000)!.counts[0] = bought;
        Mission parcel = Communications.GetMission(1000)!;
        (parcel.missionHintType, parcel.missionLocation) = (MissionHintType.Position, "East");
        CityEntityNPC person = Person("popsley", new CityEntityStateNPC());
        person.Object.Position = new(0, 0, 0.6f);
        Game.Step();
        City.MarkPlaceOf(parcel);
        LandmarkIcon marked = City.landmarkIcons.Find(icon => icon.isSelectedLandmarkWayPoint)!;
        Assert.Equal((bought == 0 ? Node("East").Object : person.Object).Position, marked.landmark!.Position);
    }

    [Fact]
    public void Whoever_accepts_a_battle_without_a_party_can_turn_back_and_has_won_nothing()
    {
        foreach (Character figure in Player.activeParty.ToArray()) Player.RemoveFromParty(figure);
        CityEntityNPC rival = Person("popsley", new CityEntityStateNPC
        {
            defeatedConversation = Talk("T_BEATEN"), battleConfig = new() { figures = [new() { characterUID = 3, level = 9 }] },
        });
        (rival.Object.Position, rival.nearestNode) = (new(0, 0, 0.6f), Node("North"));
        Click(rival);
        Game.RunUntil(() => Game.CanTap("Leave"));
        Game.Tap("RightButton");
        Game.RunUntil(() => PreBattleController.Instance && Game.CanTap("Exit"));
        Assert.False(PreBattleController.Instance!.teamSelectScreen.goButton.Enabled);

        Game.Tap("Exit");
        WaitForCity();
        Game.Run(2);
        Assert.False(City.isTalking || Player.HasDefeatedNPC("popsley"));
        Game.Tap("TowerButton");
        Game.RunUntil(() => VorlanTowerController.instance);
    }

    [Fact]
    public void A_rival_who_is_beaten_has_the_last_word_where_the_hero_left_the_street()
    {
        Conversation beaten = Talk("T_BEATEN");
        CityEntityNPC rival = Person("popsley", new CityEntityStateNPC
        {
            defeatedConversation = beaten, battleConfig = new() { figures = [new() { characterUID = 3, level = 1, hitPoints = 10 }] },
        });
        (rival.Object.Position, rival.nearestNode) = (new(0, 0, 0.6f), Node("North"));
        Click(rival);
        Game.RunUntil(() => Game.CanTap("Leave"));
        Game.Tap("RightButton");
        Game.RunUntil(() => PreBattleController.Instance);
        Game.RunUntil(() => !LoadingScreenCover.isLoading && !Game.FightUnfairly() && CityView.IsTalkShown, 60);
        Game.RunUntil(() => DialogueTree.instance!.isConverstationPlaying);
        Assert.Equal((beaten, Node("North")), (DialogueTree.instance!.conversation, Hero.CurrentNode));
        Assert.True(DialogueTree.instance.rightCharacter.Object.IsActive);
        Assert.Equal(CharacterName.Popsley, DialogueTree.instance.rightCharacter.character);
    }

    void Click(CityEntityNPC person)
    {
        Game.Run(0.2f);
        Game.Tap(Game.PointOf(person.Object.Position + new Vector3(0, 0.2f, 0)));
    }
}
