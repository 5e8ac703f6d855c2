using Figwick.Battle;

namespace Figwick.Game.Tests.Battle;

/// <summary>Several hold the same meter, button or wheel for reasons of their own.</summary>
public sealed class HoldersTests : IDisposable
{
    readonly World _world = new(new() { ContentFolder = Path.GetTempPath(), DataFolder = Path.GetTempPath() });
    readonly BattleController _battle = Make<BattleController>();
    readonly ActionMeter _meter = Make<ActionMeter>();
    readonly List<string> _told = [];

    public HoldersTests()
    {
        _battle.playerActionMeter = _meter;
        _battle.enemyActionMeter = Make<ActionMeter>();
        _battle.playerPortraits = Make<PortraitSwitcher>();
        _battle.enemyPortraits = Make<PortraitSwitcher>();
        _meter.Paused += () => _told.Add("paused");
        _meter.Resumed += () => _told.Add(_battle.waiting ? "resumed while waiting" : "resumed");
    }

    public void Dispose() => _world.Dispose();

    static T Make<T>() where T : Component, new() => new SceneObject(typeof(T).Name).AddComponent<T>();

    [Fact]
    public void AStunOutlastsTheWaitingThatItBeganIn()
    {
        var stun = new object();
        _battle.ForceStartWaiting(true);
        _battle.ForceStartWaiting(true);
        _meter.Pause(stun, true);
        _battle.playerPortraits.Hold(stun);

        _battle.ForceEndWaiting();
        Assert.True(_meter.isPaused);
        Assert.False(_battle.playerPortraits.isEnabled);
        Assert.True(_battle.enemyPortraits.isEnabled);

        _battle.ForceStartWaiting(false);
        _meter.Resume(stun);
        _battle.playerPortraits.Release(stun);
        Assert.True(_meter.isPaused);

        _battle.ForceEndWaiting();
        Assert.True(_battle.playerPortraits.isEnabled);
        Assert.Equal(["paused", "resumed while waiting"], _told);
    }

    [Fact]
    public void AButtonLightsUpOnceNobodyHoldsIt()
    {
        AbilityButton button = Make<AbilityButton>();
        (button.actionMeter, button.position) = (_meter, 30);
        _meter.progress = 0.3f;
        (object waffle, object root) = (new(), new());

        button.Hold(waffle);
        button.Hold(root);
        button.Release(waffle);
        Assert.False(button.isActivated);

        button.Release(root);
        Assert.True(button.isActivated);
    }

    [Fact]
    public void SpeedsBeyondTheLimitAreTakenBackInFull()
    {
        _meter.fillSpeedModifier += 0.8f;
        _meter.fillSpeedModifier += 0.8f;
        Assert.Equal(2, _meter.fillSpeedFactor);

        _meter.fillSpeedModifier -= 0.8f;
        _meter.fillSpeedModifier -= 0.8f;
        Assert.Equal(1, _meter.fillSpeedFactor, 5);
    }
}
