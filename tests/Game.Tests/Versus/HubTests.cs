using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Game.Tests.Save;
using Figwick.Modes;
using Figwick.Versus;
using static Figwick.Game.Tests.Hubs;
using static Figwick.Versus.MorvaskController;

namespace Figwick.Game.Tests.Versus;

public sealed class HubTests : PlayerTest
{
    public HubTests()
    {
        foreach (CharacterDefinition kind in GameManager.instance.characterDatabase.characters.Take(3)) Player.AddToParty(AddRolledFigure(kind, 7));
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
        Assert.Equal(BattleType.PvpCpu, battle.type);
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
}
