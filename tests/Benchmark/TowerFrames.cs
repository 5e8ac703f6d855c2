/*
 * Measures the tower for a player who owns 200 figures: its loading, the toybox and the trophy
 * room, and at last the loading of the repaint shop. Run fills the player's collection first, then
 * goes through the pages in one window. Its local function Play steps that window and returns the
 * frames, from which the lines of the report are made.
 */
using Figwick.Collection;
using Figwick.Core;
using Figwick.Figures;
using Figwick.Save;

namespace Figwick.Benchmark;

/// <summary>The toybox of a great collector, and the way to the painter.</summary>
sealed class TowerFrames
{
    const int Figures = 200, FramesOfATurn = 16, FramesOfASecond = 60;

    public void Run()
    {
        using var game = new GameDriver(typeof(GameManager).Assembly);
        List<CharacterDefinition> kinds = GameManager.instance.characterDatabase.characters;
        // Goes round the kinds until there are 200, with a second value that runs from 1 to 20 and
        // starts again: i = 19 gives 20, i = 20 gives 1.
        for (int i = 0; i < Figures; i++) Player.instance.AddCharacter(kinds[i % kinds.Count], 1 + i % 20);
        Player.instance.characters.GetRange(0, Player.MostInParty).ForEach(Player.instance.AddToParty);
        using var window = new GameWindow(game.World, "Benchmark");
        // The list is built at once, so the frames are played at the call and not when somebody
        // reads them.
        List<Frame> Play(int count) => [.. Enumerable.Range(0, count).Select(_ => Frame.Measure(() => window.Step(Frame.Seconds)))];
        void TellLoading(string what, string scene)
        {
            Scenes.Load(scene);
            // Adds up the first three frames after the call of Load, not just one.
            Report.Line($"loading the {what}", $"{Play(3).Sum(static frame => frame.Milliseconds):0} ms", "< 1000 ms");
        }

        TellLoading("tower", VorlanTowerController.SceneName);
        Report.Frames("a frame of its first second", Play(FramesOfASecond));

        VorlanTowerController tower = VorlanTowerController.instance!;
        double opening = Frame.Measure(() => tower.ShowPage(VorlanTowerController.CHARACTER_SELECT)).Milliseconds;
        List<Frame> frames = Play(FramesOfASecond);
        // The call that opens the page and the first frame after it, as the player waits for both.
        Report.Line("opening the toybox", $"{opening + frames[0].Milliseconds:0} ms");

        tower.characterSelect.filterButtons.Index = (int)CharacterSelect.Tab.New;
        PageController grid = tower.characterSelect.pageController;
        // A second for the new tab to settle, left out of the figures.
        Play(FramesOfASecond);
        Report.Steady($"a frame of the toybox with {Figures} figures", Play(2 * FramesOfASecond));
        // The list is used again and must lose the frames of the opening first.
        frames.Clear();
        while (grid.pageIndex < grid.maxPageIndex)
        {
            grid.pageIndex++;
            frames.AddRange(Play(FramesOfATurn));
        }
        Report.Frames("a frame of sliding through all its pages", frames);

        opening = Frame.Measure(() => tower.ShowPage(VorlanTowerController.AWARDS_VIEW)).Milliseconds;
        // Plays a whole second though just its first frame counts, so that the room is at rest
        // before the sliding.
        Report.Line("opening the trophy room", $"{opening + Play(FramesOfASecond)[0].Milliseconds:0} ms");
        tower.awardsView.SetPageIndex(tower.awardsView.maxPageIndex);
        Report.Frames("a frame of sliding past all trophies", Play(FramesOfATurn));
        TellLoading("repaint shop", RepaintController.SceneName);
    }
}
