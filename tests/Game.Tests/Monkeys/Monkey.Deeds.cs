/*
 * Picks one random deed per call of Act and carries it out on the game with pointer, wheel, keys
 * or window. Aim and FindTarget choose where the pointer goes, and FindTarget also reports what is
 * there to the watch for standstills. TapAndLearn remembers what led out of a scene or stopped
 * time, and FindTarget uses that to shun such targets while the monkey is patient.
 */
using Figwick.City;
using Figwick.Core;
using Figwick.Save;
using Figwick.Ui;

namespace Figwick.Game.Tests.Monkeys;

// What its hands can do.
sealed partial class Monkey
{
    static readonly Key[] _keys = Enum.GetValues<Key>();
    /// <summary>
    /// The last text is a backslash and an n, two characters, not a line break.
    /// </summary>
    static readonly string[] _texts = ["a", "Bob", " ", "<size=90>", "ñ☃あ", "{0}", "\\n"];
    static readonly (int Width, int Height)[] _windows = [(540, 960), (270, 480), (720, 960), (405, 900), (1080, 1920)];

    void Act()
    {
        // The arms are tried from the top, so the title's question must come first: it overrides
        // any roll. Otherwise the bounds add up: 0 to 51 is a single tap, 60 to 64 a hold, and 92
        // to 99 just waits.
        Action deed = Dice.Next(100) switch
        {
            _ when CityView.IsTitleShown && AwaitsAnswer.Any => Decline,
            < 52 => () => Tap(times: 1),
            < 60 => () => Tap(times: Dice.Next(2, 5)),
            < 65 => Hold,
            < 82 => Drag,
            < 85 => Roll,
            < 89 => Type,
            < 90 => Minimize,
            < 91 => Resize,
            < 92 => HearFromFriend,
            _ => () => Game.Run(Seconds(4)),
        };
        deed();
        // In three of ten cases no time passes here, so the next deed can come right upon this
        // one.
        if (Chance(0.7)) Game.Run(Seconds(0.6));
    }

    void Tap(int times)
    {
        // Aimed only once, so repeated taps hit the same point even if the first has changed the
        // screen.
        Vector2 point = Aim("taps");
        for (int i = 0; i < times; i++) TapAndLearn(point);
    }

    void TapAndLearn(Vector2 point)
    {
        (bool wasLoading, bool wasRunning) = (LoadingScreenCover.isActive, Time.Scale > 0);
        // Looked up before the press, which may remove the target. Where nothing matches, Find
        // gives an empty pair, the path is null, and the tap teaches nothing.
        string? path = Game.FindAll().Find(one => one.Point == point).Target?.Path;
        Game.Press(point);
        Game.Step(Dice.Next(4));
        Game.Release();
        if (path is null || wasLoading) return;
        // Only a change counts: a cover or a pause that was there before the tap is not blamed on
        // it.
        if (LoadingScreenCover.isActive) _exits.Add(path);
        else if (wasRunning && Time.Scale == 0) _brakes.Add(path);
    }

    void Hold()
    {
        Game.Press(Aim("holds"));
        Game.Run(Seconds(2));
        LetGo();
    }

    void Drag()
    {
        Game.Press(Aim("drags"));
        // One to three stops, each chosen from what is there at that moment.
        for (int stops = Dice.Next(1, 4); stops > 0; stops--) Game.MoveTo(FindTarget().Point, Seconds(0.4));
        LetGo();
    }

    void LetGo()
    {
        // The button is still down here, so both interruptions fall in the middle of a press.
        if (Chance(0.03)) Minimize();
        if (Chance(0.05)) Escape();
        Game.Release();
    }

    void Roll()
    {
        Note("rolls the wheel");
        Game.MoveTo(FindTarget().Point, 0);
        Game.TurnWheel(Dice.Next(-5, 6));
    }

    void Type()
    {
        Key key = Chance(0.3) ? Key.Escape : OneOf(_keys);
        Note($"presses {key}, and types");
        Game.PressKey(key);
        Game.Type(OneOf(_texts));
    }

    void Escape()
    {
        Note("presses Escape with the button down");
        Game.PressKey(Key.Escape);
        Game.Run(Seconds(0.5));
    }

    /// <summary>The title asks whether to quit, and whether to lose everything. A yes would look like a fault.</summary>
    void Decline()
    {
        Note("declines");
        Game.PressKey(Key.Escape);
        Game.Run(0.5f);
    }

    void Minimize()
    {
        Note("minimises");
        Game.Minimize(Seconds(3));
    }

    /// <summary>Sends an invitation from a friend. Whoever accepts it finds nobody there.</summary>
    void HearFromFriend()
    {
        Note("is called to a battle");
        Player.instance.pvpData.AddBattleRequest(new() { playerId = "AAAAAAAAAAAA", roomName = "Room" });
    }

    void Resize()
    {
        (int width, int height) = OneOf(_windows);
        Note($"resizes to {width}x{height}");
        Game.Resize(width, height);
    }

    Vector2 Aim(string verb)
    {
        (SceneObject? target, Vector2 point) = FindTarget();
        Note($"{verb} {target?.Path} at {point:0}");
        // Counted by name, not by path, so targets of the same name share one count. Holds and
        // drags count as well.
        if (target) Tapped[target.Name] = Tapped.GetValueOrDefault(target.Name) + 1;
        return point;
    }

    /// <summary>Mostly something that can be pressed, else any point: some screens wait for a tap wherever it lands.</summary>
    (SceneObject? Target, Vector2 Point) FindTarget()
    {
        var targets = Game.FindAll();
        // Must see the full list, before shunned targets are taken out, or a change of patience
        // would look like an effect.
        NoteWhatIsThere(targets);
        // && binds tighter than ||: while patient, known exits always go, but each known brake
        // stays with a chance of one in ten.
        if (IsPatient) targets.RemoveAll(one => _exits.Contains(one.Target.Path) || _brakes.Contains(one.Target.Path) && Chance(0.9));
        if (targets.Count > 0 && Chance(0.85)) return OneOf(targets);
        return (null, Anywhere());
    }
}
