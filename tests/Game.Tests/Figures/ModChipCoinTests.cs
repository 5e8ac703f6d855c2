/*
 * Gives a figure a chip that drops coins when it defeats an opponent, fells the enemy and follows
 * the coins until they are in the player's purse, for a small and a large amount.
 */
using Figwick.Battle;
using Figwick.Figures;
using Figwick.Game.Tests.Battle;
using Figwick.Save;

namespace Figwick.Game.Tests.Figures;

public sealed class ModChipCoinTests
{
    [Theory]
    [InlineData(10), InlineData(95)]
    public void Coins_of_a_defeated_figure_reach_the_purse(int count)
    {
        using var duel = new Duel(teamSize: 2);
        (GameDriver game, Character owner, Character loser) = (duel.Game, duel.Figure, duel.Enemy);
        ModChipEffect coins = new()
        {
            triggerType = ModChipEffectTriggerType.OnDefeatOpponent, effectType = ModChipEffectType.DropCoins, intValue = count,
        };
        owner.modChipSlot.Insert(new() { effects = [coins] });
        int before = Player.instance.currency;

        loser.DoDamage(new(owner, loser) { damage = 100 });
        game.RunUntil(() => Player.instance.currency >= before + count, atMost: 5);
        // One more second lets any surplus coin arrive, so the exact comparison below catches too
        // many as well as too few.
        game.Run(1);

        Assert.Equal(before + count, Player.instance.currency);
        // The purse's attractor must have let go of its particle systems once the coins are in.
        Assert.Equal(0, duel.Battle.walletGUI.particleAttractor.numParticleSystems);
    }
}
