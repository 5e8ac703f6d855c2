using Figwick.Battle;
using Figwick.Core;
using Figwick.Ui;

namespace Figwick.Game.Tests.Battle;

/// <summary>Whatever makes the battle stand back: a box, the pause, the wheel, the way home.</summary>
public sealed class InfoBoxTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 2, Blow(901, "Slap (weak)", 10), Blow(902, "Shove", 20));

    GameDriver Game => _duel.Game;
    static AbilityInfoBox? Box => SceneObject.FindComponents<AbilityInfoBox>().Find(box => box.Object.ActiveInHierarchy);

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void A_long_press_explains_instead_of_pressing_until_the_darkness_is_tapped()
    {
        _duel.Meter.progress = 1;
        HoldFirstButton();
        Assert.Equal(("Slap ", "Hits for 10."), (Box!.nameText.Text, Box.effectText.Text));
        Assert.Equal((0, 0.25f), (Time.Scale, _duel.Battle.battleTheme!.Volume));

        Game.Tap("PlayerMeter/Buttons/Button2/Touch");
        Assert.Equal("Hits for 20.", Box.effectText.Text);
        Game.Tap(new System.Numerics.Vector2(0, 100));
        Game.Run(2);
        Assert.Equal((1, 1, 100), (Time.Scale, _duel.Battle.battleTheme.Volume, _duel.Enemy.hitPoints));
        Assert.False(Box);

        _duel.Press(2);
        _duel.FinishAbility();
        Assert.Equal(80, _duel.Enemy.hitPoints);
    }

    [Fact]
    public void The_end_of_a_pause_leaves_time_and_music_to_the_open_box()
    {
        HoldFirstButton();
        Game.Minimize();
        Game.Run(0.5f);
        SceneObject.FindComponent<PauseScreen>()!.HandleOnPlayClick();
        Game.Run(0.5f);
        Assert.Equal((0, 0.25f), (Time.Scale, _duel.Battle.battleTheme!.Volume));
        Assert.True(Box);
    }

    [Fact]
    public void Slow_motion_ends_also_after_a_pause_at_the_open_wheel()
    {
        _duel.Battle.enemyCharacter.PlayDeath();
        Game.Tap("PlayerPortraits");
        Assert.True(_duel.Battle.playerPortraits.IsSelectMode);
        PauseManager.instance!.Pause();
        PauseManager.instance.Resume();
        _duel.Battle.playerPortraits.ExitSelectMode();
        Game.Run(2);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Neither_low_music_nor_stopped_time_follow_the_player_home()
    {
        HoldFirstButton();
        Game.Minimize();
        Game.Run(0.5f);
        Game.Tap("PauseScreen/Home");
        Game.RunUntil(() => !BattleController.instance && !LoadingScreenCover.isLoading);
        WXAudioManager sounds = WXAudioManager.instance!;
        Assert.Equal((1, false, 1), (Time.Scale, sounds.isDucked, sounds.GetGroupVolume(WXAudioManager.MUSIC_GROUP)));
    }

    [Theory]
    [InlineData(0.2f)]
    [InlineData(0.7f)]
    public void An_ability_that_is_under_way_never_lands_once_the_player_has_left(float playedFor)
    {
        var enemy = _duel.Enemy;
        _duel.Press(1);
        Game.Run(playedFor);
        Game.Minimize();
        Game.Run(0.5f);
        Game.Tap("PauseScreen/Home");
        Game.RunUntil(() => !BattleController.instance);
        Assert.Equal(100, enemy.hitPoints);
    }

    static AbilityData Blow(int uid, string name, int damage) => new()
    {
        uid = uid, abilityName = name, effectDescriptionKey = "ABIL_EFFECT_HIT", iconSprite = "abilities/bonk", animName = "attack",
        rangedIntValue1 = new(damage, damage), targetCount = TargetCount.Single, targetType = TargetType.Enemy,
    };

    void HoldFirstButton()
    {
        Game.Press("PlayerMeter/Buttons/Button1/Touch");
        Game.Run(0.4f);
        Assert.False(Box);
        Game.Run(0.4f);
        Game.Release();
    }
}
