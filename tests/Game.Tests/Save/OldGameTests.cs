/*
 * Puts an old save into a story player's folder, opens it through the title as a player would, and
 * compares what was loaded with known values. After that game has quit, the story player goes on
 * for two missions, which shows that the save can be played and not just read.
 */
using Figwick.City;
using Figwick.Game.Tests.Story;
using Figwick.Save;
using Figwick.Services;

namespace Figwick.Game.Tests.Save;

/// <summary>FirstCityOnly.sav is from a version with a single city, whose story ended before the first cup.</summary>
public sealed class OldGameTests
{
    [Fact]
    public void A_game_begun_with_an_old_version_goes_on()
    {
        using var player = new StoryPlayer(_ => { });
        using var save = new MemoryStream();
        typeof(OldGameTests).Assembly.GetManifestResourceStream("FirstCityOnly.sav")!.CopyTo(save);
        // It must lie in the folder before the driver starts a game there.
        GameDriver.PutSave(player.Folder, save.ToArray());

        using (var game = new GameDriver(new WorldSettings { Game = [typeof(Player).Assembly], DataFolder = player.Folder }))
        {
            game.Load(ConsentGate.SceneName);
            game.TapWhenThere("Accept");
            game.LeaveTitle();
            AssertIsAsLeft(Player.instance);
            // This game has to be over before GoOn, as both use the player's folder.
            game.World.Quit();
        }
        player.GoOn(storyMissions: 2);
    }

    static void AssertIsAsLeft(Player player)
    {
        Assert.Equal((4300, 36), (player.currency, player.rainbowCurrency));
        Assert.Equal([10, 12, 10, 4, 4, 3, 5, 3, 10, 5, 5, 3, 3, 5], player.characters.Select(figure => figure.level));
        Assert.Equal([0, 1, 2, 11, 13, 14], player.activeParty.Select(figure => figure.uid));
        // Sorted, because only what is held matters here; the levels and the party above must also
        // keep their order.
        Assert.Equal([1, 3], player.inventory.Select(stack => stack.item.uid).Order());
        Assert.Equal([110], player.accessories);
        Assert.Equal(2, player.freeRepaintSlots.Sum(slot => slot.count));
        Assert.Equal([204, 205, 210, 221, 222, 223, 224, 225], player.activeMissions.Select(mission => mission.uid).Order());
        Assert.True(player.HasMissionCompleted(52));
        Vector3 place = CityController.instance!.cityCharacter.Object.Position;
        Assert.True(Vector3.Distance(new(1.9f, 0, 0.6f), place) < 0.1f, $"The hero stands at {place}");
    }
}
