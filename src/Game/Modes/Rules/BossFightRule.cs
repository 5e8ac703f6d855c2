namespace Figwick.Modes;

/// <summary>The one opponent, whom the wheel has made strong before the battle, is fed with tofu all the time.</summary>
public sealed class BossFightRule : ChallengeRule
{
    const string ThemePath = "Audio/Music/music_battle-tournament";

    /// <summary>The first of the opponents becomes the boss, and the others go.</summary>
    public static void LeaveOnlyBoss(BattleDefinition battle, ChallengeModeValues values)
    {
        Character boss = battle.enemyTeam[0];
        boss.hitPointsTempIncrease = values.intValue1;
        boss.shinyRank = Character.MaxShinyRank;
        battle.enemyTeam = [boss];
        battle.battleThemePath = ThemePath;
    }

    protected override void OnStart() => Repeat(values => values.floatValue1, _ => Feed());

    void Feed() => BattleObjectManager.instance.SpawnTofuAt(CenterOf(battle.enemySide), isPlayerTofu: false);
}
