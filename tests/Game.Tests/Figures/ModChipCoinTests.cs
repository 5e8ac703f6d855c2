using Figwick.Battle;
using Figwick.Figures;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Figures;

public sealed class ModChipCoinTests
{
    [Theory]
    [InlineData(10), InlineData(95)]
    public void CoinsOfADefeatedFigureReachThePurse(int count)
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        var battle = new SceneObject("Battle").AddComponent<BattleController>();
        battle.walletGUI = Resources.Load<SceneObject>("Prefabs/GUI/WalletGUI")!.Copy().GetComponent<WalletGUI>()!;
        var kind = new CharacterDefinition { levelTable = new() };
        Character owner = new(1, kind), loser = new(2, kind);
        battle.playerParty.Add(owner);
        battle.enemyParty.AddRange([loser, new(3, kind)]);
        battle.enemyCharacter = new SceneObject("Loser").AddComponent<BattleCharacter>();
        ModChipEffect coins = new()
        {
            triggerType = ModChipEffectTriggerType.OnDefeatOpponent, effectType = ModChipEffectType.DropCoins, intValue = count,
        };
        owner.modChipSlot.Insert(new() { effects = [coins] });
        owner.modChipSlot.PrepareChipForBattle(battle, new SceneObject("Meter").AddComponent<ActionMeter>());
        int before = Player.instance.currency;

        loser.DoDamage(new(owner, loser) { damage = 100 });
        game.RunUntil(() => Player.instance.currency >= before + count, atMost: 5);
        game.Run(1);

        Assert.Equal(before + count, Player.instance.currency);
        Assert.Equal(0, battle.walletGUI.particleAttractor.numParticleSystems);
    }
}
