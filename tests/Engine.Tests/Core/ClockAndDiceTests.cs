/*
 * Drives the game clock and the dice through a GameDriver and compares them with worked numbers.
 * Time and Random are static but act on the running world, so the driver field must exist before a
 * test touches them. xUnit makes a new instance for each test and disposes it, which gives every
 * test a clock at zero.
 */
namespace Figwick.Engine.Tests;

public sealed class ClockAndDiceTests : IDisposable
{
    readonly GameDriver _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Time_runs_by_its_scale_and_stands_still_while_anybody_holds_it()
    {
        _game.Step();
        Assert.Equal(1, Time.Frame);
        Time.SlowMotion = 0.5f;
        // One frame at full speed gave 1/60 s; one real second at half speed adds 0.5.
        _game.Run(1);
        Assert.Equal(0.5 + 1 / 60.0, Time.Now, 4);

        Time.Hold("menu");
        Time.Hold("menu");
        Time.Hold("wheel");
        // Holds go by name and are not counted: one release ends both "menu" holds, and only
        // "wheel" still stops the clock.
        Time.Release("menu");
        _game.Run(1);
        Assert.Equal(0.5 + 1 / 60.0, Time.Now, 4);
        Assert.Equal(0, Time.Delta);
        Assert.Equal(2 + 1 / 60.0, Time.RealNow, 4);
        Time.Release("wheel");
        Assert.Equal(0.5f, Time.Scale);
    }

    [Fact]
    public void A_hitch_takes_a_tenth_of_a_game_second_at_most()
    {
        _game.World.Step(3);
        Assert.Equal((0.1f, 3f), (Time.Delta, Time.RealDelta));
    }

    [Fact]
    public void Ticks_wrap_and_dates_go_on()
    {
        _game.SetTicks(int.MaxValue);
        _game.SetDate(new(2030, 12, 31, 23, 59, 59));
        _game.Run(1);
        // A second is 1000 ticks, so int.MaxValue wraps to int.MinValue + 999.
        Assert.InRange(Time.Ticks, int.MinValue, int.MinValue + 1000);
        Assert.Equal(2031, Time.LocalNow.AddMilliseconds(1).Year);
    }

    // These numbers must never change: two machines roll the same dice in a battle between them.
    [Fact]
    public void A_seed_gives_the_same_rolls_on_every_machine()
    {
        Random.Seed(42);
        int[] rolls = [.. Enumerable.Range(0, 8).Select(_ => Random.Range(0, 100))];
        Assert.Equal([76, 41, 44, 26, 95, 40, 79, 83], rolls);
        Assert.Equal(-0.039671894f, Random.Range(-1f, 1f));
    }

    [Fact]
    public void Every_call_takes_one_roll_and_the_state_can_be_restored()
    {
        ulong start = Random.State;
        float second = 0;
        // Even empty ranges must use up a roll, or later rolls would shift.
        Action[] calls = [() => Random.Range(3, 3), () => Random.Range(0, 6), () => Random.Range(0f, 0f), () => _ = Random.Value];
        foreach (Action call in calls)
        {
            Random.State = start;
            call();
            float next = Random.Value;
            if (second == 0) second = next;
            Assert.Equal(second, next);
        }
    }

    [Fact]
    public void Whole_numbers_leave_out_the_upper_end()
    {
        Assert.Equal([-1, 0, 1], Enumerable.Range(0, 300).Select(_ => Random.Range(-1, 2)).Distinct().Order());
        Assert.Equal(7, Random.Range(7, 7));
        // This span is wider than an int can hold.
        Assert.InRange(Random.Range(int.MinValue, int.MaxValue), int.MinValue, int.MaxValue - 1);
    }
}
