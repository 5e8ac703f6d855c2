using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Story;
using Figwick.Versus;
using static Figwick.Game.Tests.Hubs;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

public sealed class HubTests : PlayerTest
{
    public HubTests()
    {
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters.Take(3))
            Player.AddToParty(AddRolledFigure(kind, 7));
    }

    PvpData Profile => Player.pvpData;

    [Fact]
    public void Without_a_server_a_newcomer_takes_a_name_and_is_paid_for_beating_the_computer()
    {
        Game.Load(SceneName);
        Game.WaitForHub(PageName.NameSelector);
        Assert.True(Player.HasTriggered("EnteredMorvask"));
        Game.Run(1);
        Game.PressKey(Key.Escape);
        Assert.Equal(PageName.NameSelector, Hub.curPage);
        Game.Tap("Dice");
        Game.Tap("SaveName");
        Game.WaitForHub();
        Assert.NotEqual("", Profile.PlayerName);

        Game.Run(1);
        int coins = Player.currency;
        Game.Tap("Computer");
        Game.RunUntil(() => PreBattleController.Instance, 20);
        BattleDefinition battle = PreBattleController.battleDefinition!;
        Assert.Equal((BattleType.PvpCpu, BattleDefinition.DefaultTheme), (battle.type, battle.battleThemePath));
        Assert.Equal(6, battle.enemyActiveParty!.Select(static figure => figure.characterDefinition).Distinct().Count());
        Assert.All(battle.enemyActiveParty!, static figure => Assert.InRange(figure.level, 7, 9));
        Assert.Equal(3, battle.enemyTeam.Intersect(battle.enemyActiveParty!).Count());
        Assert.True(ChallengeModeManager.challengeModeDirty);

        Game.RunUntil(() =>
        {
            Game.FightUnfairly();
            return Scenes.ActiveName == SceneName;
        }, 120);
        Game.WaitForHub();
        Assert.Equal((20, 20), (Profile.currentXP, Profile.PreviousXP));
        Assert.Equal(coins + 200 + battle.coinReward, Player.currency);
    }

    [Fact]
    public void The_hall_s_door_leads_in_and_the_exits_lead_back()
    {
        BeRegular();
        Player.SilentlyCompleteMission(101, save: false);
        Player.SetTrigger(MVKBuildingRevealSequence.Trigger);
        Game.EnterCity("City_MaravelNew");
        Game.HearOut();
        CityEntityBuilding door = SceneObject.Find("VersusDoor")!.GetComponent<CityEntityBuilding>()!;
        Assert.True(door.cityBuilding.isOpen);
        door.Interact();
        Game.WaitForHub();
        Game.Run(1);
        Game.Tap("Tower");
        Game.RunUntil(() => VorlanTowerController.instance && !LoadingScreenCover.isActive, 20);
        Game.Run(1);
        Game.PressKey(Key.Escape);
        Game.WaitForHub();
        Game.Run(1);
        Game.PressKey(Key.Escape);
        Game.WaitForCity();
        Assert.Equal("City_MaravelNew", Scenes.ActiveName);
        Assert.Null(MorvaskController.instance);
    }

    [Fact]
    public void Each_step_back_leads_to_another_page()
    {
        BeRegular();
        Game.EnterHub();
        foreach (PageName page in (PageName[])[PageName.NameSelector, PageName.PortraitSelector, PageName.NameSelector, PageName.PortraitSelector])
            Hub.ShowPage(page);
        Game.Run(1);
        Game.PressKey(Key.Escape);
        Assert.Equal(PageName.NameSelector, Hub.curPage);
        Game.PressKey(Key.Escape);
        Assert.Equal(PageName.Base, Hub.curPage);
    }

    /// <summary>Whatever is pressed, and in whatever order, the back key ends it.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void A_vandal_never_gets_stuck(int seed)
    {
        BeRegular();
        var dice = new System.Random(seed);
        Game.EnterHub();
        for (int i = 0; i < 400; i++)
        {
            if (Scenes.ActiveName != SceneName || LoadingScreenCover.isActive)
            {
                Game.RunUntil(() => !LoadingScreenCover.isActive, 20);
                Game.EnterHub();
            }
            List<(SceneObject Target, Vector2 Point)> all = Game.FindAll();
            if (dice.Next(4) == 0) Game.PressKey(Key.Escape);
            else if (all.Count > 0) Game.Tap(all[dice.Next(all.Count)].Point);
            if (dice.Next(10) == 0) Game.Minimize(0.5f);
            Game.Run(dice.Next(3) * 0.2f);
        }
        Game.RunUntil(() =>
        {
            if (LoadingScreenCover.isActive) return false;
            if (DialogueTree.instance) Game.Tap(Vector2.Zero);
            else Game.PressKey(Key.Escape);
            return Scenes.ActiveName != SceneName;
        }, 60);
    }

    void BeRegular()
    {
        Profile.PlayerName = "TurboTofuPanda";
        Player.SetTrigger("EnteredMorvask");
    }
}
