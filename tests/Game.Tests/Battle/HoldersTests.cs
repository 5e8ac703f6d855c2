using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

/// <summary>Several hold the same meter or wheel for reasons of their own.</summary>
public sealed class HoldersTests : IDisposable
{
    readonly Duel _duel = new(teamSize: 1, new AbilityData { uid = 9200 });
    readonly BattleController _battle;
    readonly ActionMeter _meter;
    readonly List<string> _told = [];

    public HoldersTests()
    {
        (_battle, _meter) = (_duel.Battle, _duel.Meter);
        _meter.Paused += () => _told.Add("paused");
        _meter.Resumed += () => _told.Add(_battle.waiting ? "resumed while waiting" : "resumed");
    }

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void A_stun_outlasts_the_waiting_that_it_began_in()
    {
        var stun = new object();
        _battle.ForceStartWaiting(useDisabledVisuals: true);
        _battle.ForceStartWaiting(useDisabledVisuals: true);
        _meter.Pause(stun, useDisabledVisuals: true);
        _battle.playerPortraits.Hold(stun);

        _battle.ForceEndWaiting();
        Assert.True(_meter.isPaused);
        Assert.False(_battle.playerPortraits.isEnabled);
        Assert.True(_battle.enemyPortraits.isEnabled);

        _battle.ForceStartWaiting(useDisabledVisuals: false);
        _meter.Resume(stun);
        _battle.playerPortraits.Release(stun);
        Assert.True(_meter.isPaused);

        _battle.ForceEndWaiting();
        Assert.True(_battle.playerPortraits.isEnabled);
        Assert.Equal(["paused", "resumed while waiting"], _told);
    }

    [Fact]
    public void Speeds_beyond_the_limit_are_taken_back_in_full()
    {
        _meter.fillSpeedModifier += 0.8f;
        _meter.fillSpeedModifier += 0.8f;
        Assert.Equal(2, _meter.fillSpeedFactor);

        _meter.fillSpeedModifier -= 0.8f;
        _meter.fillSpeedModifier -= 0.8f;
        Assert.Equal(1, _meter.fillSpeedFactor, 5);
    }
}
