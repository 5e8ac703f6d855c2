using Figwick.Core;
using Figwick.Save;

namespace Figwick.Game.Tests.Monkeys;

/// <summary>One run of the game, on a machine whose frames aren't always even. It notes what the player had at each save.</summary>
sealed class MonkeyDriver : GameDriver
{
    static readonly double[] _frameTimes = [1 / 60.0, 1 / 60.0, 1 / 60.0, 1 / 144.0, 1 / 30.0, 1 / 12.0];

    readonly System.Random _dice;
    double _frameTime = _frameTimes[0];
    bool _isUneven;
    string _scene = "";

    public MonkeyDriver(string folder, System.Random dice, Action? starting)
        : base(new WorldSettings { Game = [typeof(GameManager).Assembly], DataFolder = folder })
    {
        starting?.Invoke();
        _dice = dice;
        Seed(dice.Next());
        Player.instance.Saved += () => LastSaved = Holdings.OfPlayer();
    }

    /// <summary>None until this run has saved.</summary>
    public Holdings? LastSaved { get; private set; }
    public int ScenesEntered { get; private set; }

    protected override double FrameTime => _frameTime;

    public void ChoosePace() => (_frameTime, _isUneven) = (_frameTimes[_dice.Next(_frameTimes.Length)], _dice.Next(2) == 0);

    protected override void PlayFrame()
    {
        // Now and then a hitch.
        World.Step(!_isUneven ? _frameTime : _dice.Next(200) == 0 ? _dice.NextDouble() : _frameTime * 2 * _dice.NextDouble());
        if (Scenes.ActiveName != _scene) ScenesEntered++;
        _scene = Scenes.ActiveName;
    }
}
