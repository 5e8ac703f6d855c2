/*
 * Checks what belongs to a whole world: separate state, the driver's messages, seeds, error output
 * and memory use. Several worlds can live in one process; making or stepping a driver makes its
 * world the one that static members refer to.
 */
namespace Figwick.Engine.Tests;

public sealed class WorldTests
{
    static readonly WorldValue<int> _coins = new(() => 5);

    [Fact]
    public void Two_games_take_turns_in_one_process_without_sharing_anything()
    {
        using var one = new GameDriver();
        _coins.Value++;
        using var other = new GameDriver();
        // The newer game is the running one now and starts from the initial 5, not from the raised
        // 6.
        Assert.Equal(5, _coins.Value);
        new SceneObject("hero");
        other.Step(3);

        one.Step();
        Assert.Equal((6, 1), (_coins.Value, Time.Frame));
        Assert.Null(SceneObject.Find("hero"));
        other.Step();
        Assert.Equal((5, 4), (_coins.Value, Time.Frame));
        Assert.NotNull(SceneObject.Find("hero"));
    }

    [Fact]
    public void A_driver_says_what_it_waited_for_in_vain()
    {
        using var game = new GameDriver();
        Log.Info("so far so good");
        string message = Assert.Throws<GameFailure>(() => game.RunUntil(() => Time.Now > 100, atMost: 1)).Message;
        // The message quotes the condition as it is written in the call, so both must be changed
        // together.
        Assert.Contains("Not within 1 s: () => Time.Now > 100", message);
        Assert.Contains("so far so good", message);
        Assert.Equal(60, Time.Frame);
    }

    [Fact]
    public void Games_that_start_at_the_same_moment_have_dice_of_their_own()
    {
        using var content = new ContentFolder();
        World[] worlds = [.. Enumerable.Range(0, 20).Select(_ => new World(content.Settings))];
        // Worlds made in quick succession would share rolls if the clock alone seeded them.
        Assert.Distinct(worlds.Select(world => world.Dice.State));
        foreach (World world in worlds) world.Dispose();
    }

    [Fact]
    public void An_error_of_each_frame_reaches_the_console_now_and_then()
    {
        using var game = new GameDriver { FailsOnErrors = false };
        (TextWriter console, var heard) = (Console.Error, new StringWriter());
        // Console.Error belongs to the whole process, so it is put back after the run.
        Console.SetError(heard);
        game.World.LateStepsDone += () => Log.Error("stuck again");
        // About 900 frames log the same error, and two lines of it reach the console.
        game.Run(15);
        Console.SetError(console);
        Assert.Equal(2, heard.ToString().Split('\n').Count(line => line.Contains("stuck again")));
    }

    [Fact]
    public void Frames_in_which_nothing_comes_or_goes_take_no_memory()
    {
        using var game = new GameDriver();
        for (int i = 0; i < 100; i++) new SceneObject("busy").AddComponent<Busy>();
        // The first second takes the one-time costs: starts, routines and growing buffers.
        game.Run(1);
        long before = GC.GetAllocatedBytesForCurrentThread();
        game.Run(1);
        // Counts this thread only. 100 objects over 60 frames leave less than a byte for each
        // object and frame.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }

    sealed class Busy : Component
    {
        protected internal override void OnStart() => StartRoutine(Turn());
        protected internal override void OnStep() => Object.LocalPosition += Vector3.UnitX;
        protected internal override void OnLateStep() => Object.LocalPosition -= Vector3.UnitX;

        IEnumerator<Wait> Turn()
        {
            // Goes through three kinds of wait in turn, so that each is covered by the memory
            // check.
            while (true)
            {
                Object.LocalEuler = new(0, 0, Time.Frame);
                yield return Wait.Frame;
                yield return Wait.Seconds(0.1f);
                yield return Wait.EndOfFrame;
            }
        }
    }
}
