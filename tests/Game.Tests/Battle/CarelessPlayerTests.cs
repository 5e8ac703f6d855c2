using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class CarelessPlayerTests
{
    const int Fights = 24, MostTaps = 1000;
    const float TimeToTap = 0.75f;

    [Fact]
    public void Whoever_taps_all_that_lights_up_loses_to_the_hard_team()
    {
        int victories = 0;
        Parallel.For(0, Fights, seed =>
        {
            if (Fight(seed)) Interlocked.Increment(ref victories);
        });
        Assert.InRange(victories, 0, Fights / 3);
    }

    /// <summary>With the first team that everybody has.</summary>
    static bool Fight(int seed)
    {
        using var game = new GameDriver(typeof(Character).Assembly);
        game.Seed(seed);
        BattleConfiguration hard = Resources.Load<SceneObject>("Prefabs/City/OpponentHard")!.GetComponent<StreetOpponent>()!.battle;
        CharacterDatabase kinds = GameManager.instance.characterDatabase;
        BattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [.. GameManager.instance.gameSettings.startingCharacters.Select(kind => new Character(kind, kinds.GetCharacter(kind)!))],
            enemyTeam = [.. hard.figures.Select((figure, uid) => new Character(uid, figure))],
        };
        game.Load("Battle");
        ActionMeter meter = BattleController.instance!.playerActionMeter;
        for (int taps = 0; BattleController.battleResult is null; taps++)
        {
            Assert.True(taps < MostTaps, $"Fight {seed} never ends");
            game.Run(TimeToTap);
            if (!meter.isPaused) meter.GetActivatedAbilityButtons().FirstOrDefault()?.Press();
        }
        return BattleController.battleResult.isVictory;
    }
}
