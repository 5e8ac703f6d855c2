using Figwick.Battle;
using Figwick.Save;

namespace Figwick.Game.Tests.Battle;

public sealed class LostPointerTests
{
    [Theory]
    [InlineData(null, "PlayerMeter/Buttons/Button1/Touch", null)]
    [InlineData(null, "PlayerPortraits", null)]
    [InlineData("PlayerPortraits", "PlayerPortraits/Portrait2", null)]
    [InlineData("Batteries", "PlayerPortraits", null)]
    [InlineData(null, "Batteries", "PlayerPortraits")]
    public void A_press_that_minimising_cuts_off_uses_no_ability_swap_or_battery(string? tapped, string held, string? draggedTo)
    {
        using var duel = new Duel(teamSize: 2, new AbilityData { uid = 9330, animName = "attack" });
        GameDriver game = duel.Game;
        Player.instance.AddBattery();
        duel.Meter.progress = 1;
        game.Run(0.5f);
        if (tapped is not null) game.Tap(tapped);
        game.Run(0.3f);
        game.Press(held);
        if (draggedTo is not null) game.MoveTo(draggedTo);

        game.Minimize();
        game.Tap("PauseScreen/Play");
        Assert.Equal((false, 1, 1), (duel.Battle.waiting, Player.instance.batteries, Time.Scale));
    }
}
