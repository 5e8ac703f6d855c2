/*
 * Measures the shop with the most figures in two passes. The first has a window and tells the
 * times of whole frames; the second has none, so its frames hold just the work besides the
 * picture, and a microphone records its sound. Play serves both and goes by the fields _window and
 * _microphone, so Run must set these before it calls Enter, Browse or Play.
 */
using Figwick.Core;
using Figwick.Economy;

namespace Figwick.Benchmark;

/// <summary>The shop that has the most boxes: at rest, browsed from end to end, and with a box held close.</summary>
sealed class ShopFrames
{
    const int Frames = 240, FramesOfASecond = 60;

    GameDriver _game = null!;
    /// <summary>
    /// Null in the pass without a picture; Play then steps the world directly.
    /// </summary>
    GameWindow? _window;
    Microphone? _microphone;

    static ShopController Shop => ShopController.instance!;

    public void Run()
    {
        using (_game = new(typeof(GameManager).Assembly))
        using (_window = new(_game.World, "Benchmark"))
        {
            Report.Line("loading the fullest shop", $"{Frame.Measure(Enter).Milliseconds:0} ms", "< 1000 ms");
            // A second to settle, whose frames are dropped.
            Play(FramesOfASecond);
            Report.Steady($"a frame of its {Shop.allToyBoxes.Count} boxes, at rest", Play(Frames));
            Report.Frames("a frame of its racks going by", Browse());
            ShopToyBox front = Shop.allToyBoxes.FindLast(static box => box is { hangerRack: 0, hangerNumber: 2 })!;
            _game.Tap(_game.PointOf(front.Object.Position - Vector3.UnitY / 2));
            Report.Steady("a frame of a box held close", Play(Frames));
        }
        // The field would still hold the window that has just been disposed, and Play would step
        // it.
        _window = null;
        using (_game = new(typeof(GameManager).Assembly))
        {
            _microphone = new(_game.World);
            Enter();
            Play(Frames);
            Report.Line("all that is no picture in a frame of it", $"{Frame.TimeOf(Browse(), 0.5):0.000} ms", "< 2 ms");
            Report.Sound(_microphone);
        }
    }

    void Enter()
    {
        // Sorts all inventories of all shops by their number of figures; the last is the fullest,
        // and of equal ones the one listed last.
        var fullest = (
            from shop in GameManager.instance.shopDatabase.shops
            from stock in shop.additionalInventories.Select(static more => more.inventoryFile).Append(shop.defaultInventory)
            orderby stock.racks.SelectMany(static rack => rack.hangers).Sum(static hanger => hanger.figures.Count)
            select (shop, stock)).Last();
        // Must come before the scene is loaded, which opens with the shop chosen here.
        ShopController.Prepare(fullest.shop, fullest.stock);
        Scenes.Load(ShopController.SceneName);
        Play(3);
    }

    /// <summary>There and back, rack by rack, without a rest.</summary>
    List<Frame> Browse()
    {
        var frames = new List<Frame>();
        int last = Shop.totalRacks - 1;
        for (int step = 1; step <= 2 * last; step++)
        {
            // There and back: with last = 2 the racks are 1, 2, 1, 0.
            Shop.MoveCartToRack(last - Math.Abs(last - step));
            Shop.ShakeRacks();
            while (!Shop.finishedMove) frames.AddRange(Play(1));
        }
        return frames;
    }

    List<Frame> Play(int count)
    {
        Action step = _window is null ? () => _game.World.Step(Frame.Seconds) : () => _window.Step(Frame.Seconds);
        var frames = new List<Frame>();
        for (int i = 0; i < count; i++)
        {
            frames.Add(Frame.Measure(step));
            // Recorded after the frame has been measured, so that the microphone's work isn't in
            // its time.
            _microphone?.Record(Frame.Seconds);
        }
        return frames;
    }
}
