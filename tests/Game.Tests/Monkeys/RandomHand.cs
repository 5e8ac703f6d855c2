namespace Figwick.Game.Tests.Monkeys;

/// <summary>
/// What all monkeys have: a game of their own, dice, and a memory of their last deeds. The same seed plays the same game.
/// </summary>
abstract class RandomHand(int seed)
{
    const int RememberedDeeds = 12;

    readonly Queue<string> _lastDeeds = new();

    protected System.Random Dice { get; } = new(seed);
    protected MonkeyDriver Game { get; set; }
    protected virtual double Now => Game.World.Clock.RealNow;

    /// <summary>
    /// The data folder that its game goes on with and saves to. Without one the game begins anew, and nothing remains of it.
    /// </summary>
    public string? Folder { get; init; }
    /// <summary>Hears of each start of the game before that has read its save.</summary>
    public Action? Starting { get; init; }

    public static int? Setting(string name) => int.TryParse(Environment.GetEnvironmentVariable(name), out int value) ? value : null;

    /// <exception cref="GameFailure">Names the seed.</exception>
    protected void PlayGame(Action play)
    {
        string folder = Folder ?? Directory.CreateTempSubdirectory("figwick").FullName;
        Game = new(folder, Dice, Starting);
        try
        {
            play();
        }
        catch (Exception failure)
        {
            throw new GameFailure($"The monkey with seed {seed}, after {Now:0.0} s in \"{Scenes.ActiveName}\": "
                + $"{(failure is GameFailure ? failure.Message : failure)}\nIts last deeds:\n{string.Join('\n', _lastDeeds)}");
        }
        finally
        {
            Game.FailsOnErrors = false;
            Game.Dispose();
            if (Folder is null) Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>A click, a double click, two clicks at once, a flick or a drag, and mostly a little wait.</summary>
    protected void Fiddle(Vector2 point, Func<Vector2> strokeEnd)
    {
        int deed = Dice.Next(100);
        if (deed < 8) ClickTwoThings(point);
        else if (deed < 70) Click(point, times: deed < 50 ? 1 : 2);
        else Stroke(point, strokeEnd(), seconds: deed < 88 ? 0.1f : Dice.NextSingle());
        if (Chance(0.7)) Game.Run(Dice.NextSingle());
    }

    protected Vector2 Anywhere() =>
        new((Dice.NextSingle() - 0.5f) * Screen.InterfaceWidth, (Dice.NextSingle() - 0.5f) * Screen.InterfaceHeight);

    protected void Note(string deed)
    {
        if (_lastDeeds.Count == RememberedDeeds) _lastDeeds.Dequeue();
        _lastDeeds.Enqueue($"  {Now:0.00} {deed}");
    }

    protected bool Chance(double chance) => Dice.NextDouble() < chance;
    protected T OneOf<T>(IReadOnlyList<T> all) => all[Dice.Next(all.Count)];

    void Click(Vector2 point, int times)
    {
        Note($"clicks {times} times at {point:0}");
        for (int i = 0; i < times; i++)
        {
            Game.Press(point);
            Game.Step(Dice.Next(4));
            Game.Release();
            Game.Step(Dice.Next(6));
        }
    }

    /// <summary>The second is aimed before the screen has answered the first.</summary>
    void ClickTwoThings(Vector2 first)
    {
        Vector2 second = Game.FindAll() is { Count: > 0 } targets ? OneOf(targets).Point : first;
        Note($"clicks at {first:0} and at once at {second:0}");
        foreach (Vector2 point in (ReadOnlySpan<Vector2>)[first, second])
        {
            Game.Press(point);
            Game.Release();
        }
    }

    void Stroke(Vector2 from, Vector2 to, float seconds)
    {
        Note($"strokes from {from:0} to {to:0} in {seconds:0.00} s");
        Game.Press(from);
        Game.MoveTo(to, seconds);
        if (Chance(0.03)) Game.Minimize();
        Game.Release();
    }
}
