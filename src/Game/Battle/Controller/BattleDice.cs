namespace Figwick.Battle;

/// <summary>
/// Both machines of a network battle must draw the same. What is drawn inside a <c>using</c> of one of these leaves no trace in the
/// dice that they share. Outside network battles it changes nothing.
/// </summary>
public readonly struct BattleDice : IDisposable
{
    /// <summary>For what draws from the dice as they lie.</summary>
    public const int NoSeed = -1;

    readonly ulong? _before;

    BattleDice(int seed)
    {
        _before = Random.State;
        Random.Seed(seed);
    }

    /// <summary>For what only this machine draws.</summary>
    public static BattleDice Alone() => BattleController.isNetworkBattle ? new(Time.Ticks) : default;

    /// <param name="seed">The one that both machines have agreed on, or <see cref="NoSeed"/>.</param>
    public static BattleDice Agreed(int seed) => BattleController.isNetworkBattle && seed != NoSeed ? new(seed) : default;

    public void Dispose()
    {
        if (_before is { } state) Random.State = state;
    }
}
