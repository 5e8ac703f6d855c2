using Figwick.Battle;
using Figwick.Core;
using Figwick.Figures;

namespace Figwick.Game.Tests.Battle;

public sealed class PortraitSwitcherTests : IDisposable
{
    readonly Duel _duel = new(3);

    PortraitSwitcher Wheel => _duel.Battle.playerPortraits;
    List<Character> Team => _duel.Battle.playerParty;
    IEnumerable<Character?> Shown => Wheel.portraits.Where(portrait => portrait.Object.ActiveInHierarchy).Select(portrait => portrait.character);

    public void Dispose() => _duel.Dispose();

    [Fact]
    public void A_tap_opens_it_and_a_second_one_chooses()
    {
        Assert.Equal([.. Team, .. Team], Wheel.portraits.Select(portrait => portrait.character));
        Assert.Equal(Team, Shown);

        _duel.Game.Tap("PlayerPortraits");
        _duel.Game.Run(0.25f);
        Assert.True(Wheel.IsSelectMode);
        Assert.Equal(0, Time.Scale);

        _duel.Game.Tap("PlayerPortraits/Portrait2");
        Assert.False(Wheel.IsSelectMode);
        Assert.Equal(1, Time.Scale);
        _duel.Game.RunUntil(() => !_duel.Battle.waiting);
        Assert.Equal(Team[1], _duel.Figure);
        // The one behind has come to the front, and the one that was there is the last now.
        Assert.Equal([Team[1], Team[2], Team[0]], Shown.OrderBy(figure => Wheel.portraits.Find(one => one.character == figure && one.alpha > 0)!.Object.LocalPosition.Y));
    }

    [Fact]
    public void Whoever_has_fallen_cannot_be_chosen_and_a_tap_beside_closes_it()
    {
        Team[2].hitPoints = 0;
        _duel.Game.Tap("PlayerPortraits");
        _duel.Game.Run(0.25f);
        _duel.Game.Tap("PlayerPortraits/Portrait3");
        Assert.False(Wheel.IsSelectMode);
        _duel.Game.Run(2);
        Assert.Equal((Team[0], Team[0]), (_duel.Figure, Wheel.selectedCharacter));

        _duel.Game.Tap("PlayerPortraits");
        _duel.Game.Run(0.25f);
        _duel.Game.Tap(new System.Numerics.Vector2(40, 60));
        Assert.False(Wheel.IsSelectMode);
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>An ability that begins while the finger is still down mustn't leave the game standing.</summary>
    [Fact]
    public void To_hold_it_ends_the_press()
    {
        _duel.Game.Press("PlayerPortraits");
        Assert.Equal(0, Time.Scale);
        Wheel.Hold(this);
        Assert.Equal(1, Time.Scale);
        _duel.Game.Release();
        Assert.Equal((false, Team[0]), (Wheel.IsSelectMode, Wheel.selectedCharacter));
    }

    /// <summary>
    /// What has waited for the consent of an opponent begins under the finger when they leave. Both at once would end each other's waiting.
    /// </summary>
    [Fact]
    public void Nobody_is_sent_in_by_a_finger_that_is_still_down_when_something_begins_to_play()
    {
        _duel.Game.Tap("PlayerPortraits");
        _duel.Game.Run(0.25f);
        _duel.Game.Press("PlayerPortraits/Portrait2");
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        _duel.Game.Release();
        Assert.Equal((false, Team[0]), (Wheel.IsSelectMode, Wheel.selectedCharacter));
    }

    /// <summary>The opponent of a network battle doesn't wait for the player's choice.</summary>
    [Fact]
    public void Open_it_closes_when_something_begins_to_play()
    {
        _duel.Game.Tap("PlayerPortraits");
        Assert.True(Wheel.IsSelectMode);
        _duel.Battle.ForceStartWaiting(useDisabledVisuals: true);
        Assert.Equal((false, 1f, false), (Wheel.IsSelectMode, Time.Scale, WXAudioManager.instance!.isDucked));
    }

    /// <summary>The figures are healed before the wheel has left the screen.</summary>
    [Fact]
    public void It_leaves_a_lost_battle_as_it_ended()
    {
        foreach (Character figure in Team.Skip(1)) figure.hitPoints = 0;
        _duel.Figure.DoDamage(new(1000, ImpactType.Normal, isKillingBlow: true));
        _duel.Game.RunUntil(() => _duel.Battle.battleEnded);
        Assert.All(Team, static figure => Assert.True(figure.hitPoints > 0));
        Assert.All(Wheel.portraits, static portrait => Assert.Equal("0", portrait.healthText.Text));
    }

    [Fact]
    public void It_turns_the_short_way_round()
    {
        Wheel.SelectCharacter(Team[2]);
        _duel.Game.RunUntil(() => !_duel.Battle.waiting);
        _duel.Game.Run(1);
        Wheel.SelectCharacter(Team[0]);
        var heights = new List<float>();
        for (int i = 0; i < 10; i++)
        {
            _duel.Game.Step();
            heights.Add(Wheel.selectedPortrait!.Object.LocalPosition.Y);
        }
        // One step down, and not two up.
        Assert.All(heights, height => Assert.InRange(height, -60, 60));
        Assert.Equal(Wheel.portraits[3], Wheel.selectedPortrait);
    }
}
