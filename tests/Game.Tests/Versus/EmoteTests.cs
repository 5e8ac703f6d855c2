/*
 * Checks the player's emote shelf and the enemy's emote bubble in a running battle. Each test
 * switches its panel on, lets game time pass with Run and then reads the state of the interface.
 * They work on a Duel that is made for each test and disposed after it.
 */
using Figwick.Battle;
using Figwick.Game.Tests.Battle;
using Figwick.Versus;

namespace Figwick.Game.Tests.Versus;

public sealed class EmoteTests : IDisposable
{
    /// <summary>The last ability's button stands as far right as any figure's, below the shelf.</summary>
    readonly Duel _duel = new(teamSize: 1, [.. Enumerable.Range(9100, 3).Select(static uid => new AbilityData { uid = uid, animName = "attack" })]);

    public void Dispose() => _duel.Dispose();

    SceneObject Tab => _duel.Battle.playerEmoteUI.tabBtn.Object;
    bool CanOpen => _duel.Battle.playerEmoteUI.tabBtn.Enabled;

    [Fact]
    public void After_a_burst_of_emotes_the_shelf_stays_shut_for_a_while()
    {
        Assert.False(Tab.ActiveInHierarchy);
        _duel.Battle.playerEmoteUI.SetActive(true);
        _duel.Game.Run(0.5f);

        // Each SendLowest takes a second, half after either tap, so the fourth emote is tapped
        // about half a second before the loop ends. The tab must still be disabled some 4.5
        // seconds after it.
        for (int i = 0; i < 4; i++) SendLowest();
        Assert.Equal("Happy", _duel.Battle.playerEmoteUI.emoteBubbleSprite.SpriteName);

        _duel.Game.Run(4);
        Assert.False(CanOpen);
        _duel.Game.Run(1.1f);
        SendLowest();
        Assert.False(CanOpen);
    }

    [Fact]
    public void While_the_battle_waits_no_emote_hides_it()
    {
        EmoteUIEnemy panel = _duel.Battle.enemyEmoteUI;
        panel.SetActive(true);
        _duel.Game.Run(0.1f);
        SceneObject bubble = panel.emoteBubbleAnimator.Object;

        panel.Emote(EmoteType.Cat);
        _duel.Game.Run(0.5f);
        Assert.Equal(1, bubble.LocalScale.X, 0.01f);

        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        _duel.Game.Run(0.3f);
        Assert.Equal(0, bubble.LocalScale.X, 0.01f);
    }

    /// <summary>
    /// Opens the shelf before it looks for the buttons, then takes the last one found, which sends
    /// "Happy".
    /// </summary>
    void SendLowest()
    {
        Tap(Tab);
        Tap(_duel.Battle.playerEmoteUI.buttonParent.GetComponentsBelow<EmoteButton>()[^1].Object);
    }

    void Tap(SceneObject target)
    {
        _duel.Game.Tap(_duel.Game.FindAll().Find(item => item.Target == target).Point);
        _duel.Game.Run(0.5f);
    }
}
