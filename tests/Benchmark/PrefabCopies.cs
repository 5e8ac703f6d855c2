/*
 * Measures the mean time that it takes to copy a panel of 50 scene objects. Run builds the panel
 * once with MakePanel and has Copy duplicate it 2000 times, twice over; the result of the first
 * pass is dropped and that of the second reported.
 */
using System.Diagnostics;

namespace Figwick.Benchmark;

/// <summary>Copies a panel with rows of buttons, as pop-ups and lists do.</summary>
sealed class PrefabCopies
{
    const int Rows = 7, PartsPerRow = 6, Copies = 2000;

    public void Run()
    {
        using var game = new GameDriver();
        SceneObject panel = MakePanel();
        // The first ones compile what later ones run.
        Copy(game.World, panel, Copies);
        double milliseconds = Copy(game.World, panel, Copies);
        // The panel itself and 7 rows of a button with 6 icons: 1 + 7 * (1 + 6) = 50 objects.
        Report.Line($"copying a prefab of {1 + Rows * (1 + PartsPerRow)} objects", $"{milliseconds:0.000} ms", "< 0.2 ms");
    }

    static double Copy(World world, SceneObject panel, int count)
    {
        TimeSpan spent = default;
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            SceneObject copy = panel.Copy();
            // The clock is read before the copy is destroyed and the world stepped, so neither
            // counts. They are still needed in each turn, or 2000 panels would pile up in the
            // world.
            spent += Stopwatch.GetElapsedTime(start);
            copy.Destroy();
            world.Step(1 / 60.0);
        }
        return spent.TotalMilliseconds / count;
    }

    static SceneObject MakePanel()
    {
        var panel = new SceneObject("Panel");
        panel.AddComponent<SlicedSprite>().Sprite = Sprite.Parse("gui/window");
        for (int row = 0; row < Rows; row++)
        {
            var button = new SceneObject("Row", panel) { LocalPosition = new(0, row * 40, -1) };
            button.AddComponent<SlicedSprite>().Sprite = Sprite.Parse("gui/button-red");
            button.AddComponent<FlatCollider>();
            button.AddComponent<InterfaceItem>();
            for (int part = 0; part < PartsPerRow; part++)
                new SceneObject("Icon", button) { LocalPosition = new(part * 30, 0, -1) }.AddComponent<SpriteRenderer>().Sprite = Sprite.Parse("gui/star");
        }
        return panel;
    }
}
