/*
 * Checks that memory doesn't pile up while the player goes from scene to scene. One game runs
 * through all languages; for each it resizes the window, enters and visits every place in the
 * list, and reports the memory then in use. The highest value seen after a visit is printed at the
 * end.
 */
using System.Diagnostics;
using Figwick.Battle;
using Figwick.City;
using Figwick.Collection;
using Figwick.Modes;
using Figwick.Figures;
using Figwick.Save;
using SDL;

namespace Figwick.Benchmark;

/// <summary>
/// As many changes of scene as in a busy hour of play: in each language the player visits all kinds of places, in a window of another
/// size. What the process holds must not grow with it.
/// </summary>
static class BusyHour
{
    /// <summary>
    /// Drawing one frame in 12 shortens the run; during the change between two scenes every frame
    /// is still drawn.
    /// </summary>
    const int FramesAPicture = 12;

    static readonly (int Width, int Height)[] _sizes = [(540, 960), (720, 960), (432, 960)];

    public static void Run(string city)
    {
        using var game = new MeasuredGame { FramesAPicture = FramesAPicture };
        GameFrames.Begin(game, city);
        Place[] places = [.. Places.All(city), .. OtherPlaces(city)];
        Console.WriteLine();
        Report.Memory("after so many changes of scene", "MB in all", "managed");
        int changes = 0;
        long highest = 0;
        foreach (Language language in Enum.GetValues<Language>())
        {
            Texts.Language = language;
            // The sizes repeat: language number 4 gets 4 % 3 = 1, which is 720 by 960.
            Resize(_sizes[(int)language % _sizes.Length]);
            foreach (Place place in places)
            {
                GameFrames.Enter(game, place);
                // The visit's frame times are dropped here, as only memory matters.
                place.Visit(game, static (_, _, _) => { });
                highest = Math.Max(highest, Environment.WorkingSet);
                changes++;
            }
            // No collection is forced, so the managed figure may include garbage. Shifting by 20
            // turns bytes into MB.
            Report.Memory($"{changes}, {language}", $"{Environment.WorkingSet >> 20}", $"{GC.GetTotalMemory(forceFullCollection: false) >> 20}");
        }
        Report.Line("the most memory that the game held", $"{highest >> 20} MB", "< 500 MB");
    }

    static IEnumerable<Place> OtherPlaces(string city)
    {
        // These places are only stayed in for 3 seconds. What a scene needs is set by its own
        // preparation, which runs on each entry, when the player already has figures.
        Action<MeasuredGame, TellFrames> stay = static (game, _) => game.Play(3);
        foreach (string other in CityController.CityScenes.Except([city])) yield return new(other, other, static () => { }, stay);
        yield return new("repaint shop", RepaintController.SceneName, static () => { }, stay);
        yield return new("challenges", "Challenge", static () => { }, stay);
        yield return new("tournament", "Tournament", static () =>
            TournamentController.initDefinition = Resources.Load<TournamentDefinition>("Data/Tournaments/PetShopCup"), stay);
        yield return new("choice of figures", "PreBattle", static () => PreBattleController.battleDefinition = new(BattleType.Normal)
        {
            playerTeamOverride = [.. Player.instance.activeParty.Take(3)], enemyTeam = [Player.instance.characters[0]],
        }, stay);
    }

    /// <summary>
    /// Finds the window through the OpenGL context that is current on this thread.
    /// </summary>
    static unsafe void Resize((int Width, int Height) size) => SDL3.SDL_SetWindowSize(SDL3.SDL_GL_GetCurrentWindow(), size.Width, size.Height);
}
