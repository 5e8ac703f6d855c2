/*
 * Decides when the game counts as stuck and then throws a GameFailure. CheckWhatMustEnd, called
 * after each deed, measures how long each condition in _mustEnd has held without a break.
 * NoteWhatIsThere, fed by FindTarget, keeps a second watch, on whether the targets on screen still
 * change. ForgetWhatMustEnd starts both anew at a restart, and the properties in between put the
 * conditions together from the game's state.
 */
using Figwick.Battle;
using Figwick.City;
using Figwick.Core;
using Figwick.Economy;
using Figwick.Save;
using Figwick.Story;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Monkeys;

// How it knows a dead end when it is in one.
sealed partial class Monkey
{
    /// <summary>What must end within so many seconds, even where Home would still lead out of it.</summary>
    static readonly (string What, double Seconds, Func<bool> Lasts, Func<double> Clock)[] _mustEnd =
    [
        ("the loading cover", 30, () => LoadingScreenCover.isActive, () => Time.RealNow),
        ("a pause without a button to end it", 30, () => IsPausedForGood, () => Time.RealNow),
        ("the time without saving", 30, () => !Player.instance.isSavingEnabled && ShopUI.instance is not { IsRevealing: true }, () => Time.RealNow),
        ("the battle's waiting", 60, () => BattleController.instance is { battleEnded: false, waiting: true }, () => Time.Now),
        ("slow motion", 30, () => Time.SlowMotion != 1, () => Time.RealNow),
        ("a film", 300, () => CityFilm.isShown, () => Time.Now),
        ("the time in which the hero answers nobody", 45, () => IsHeroHeld, () => Time.Now),
        ("the time in a free street without its buttons", 10, () => IsStreetFree && !IsFirstHour && !HasButtons, () => Time.Now),
        ("the time in a free street whose camera is held", 10, () => IsStreetFree && !FollowsHero, () => Time.Now),
        ("the silence in a free street", 10, () => IsStreetFree && !HasMusic, () => Time.Now),
    ];

    /// <summary>Seconds in which all that can be pressed stays the same, whatever it does.</summary>
    const double LongestStandstill = 300;

    /// <summary>
    /// One slot for each rule, at the same index: the time at which its condition was last seen not
    /// to hold. Each is on its own rule's clock, so slots can't be compared with one another.
    /// </summary>
    readonly double[] _lastFree = new double[_mustEnd.Length];
    int _whatWasThere;
    double _lastEffect;

    /// <summary>
    /// Throws when used without a city. The rules ask IsStreetFree first, which is false then, and
    /// &amp;&amp; stops before HasButtons, FollowsHero or HasMusic gets here.
    /// </summary>
    static CityController City => CityController.instance!;
    static bool IsStreetFree => CityController.instance?.IsStreetFree() == true;
    // The street gets its buttons one by one.
    static bool IsFirstHour => !Player.instance.HasMissionCompleted(CoreGameTutorial.FirstShoppingMission);
    static bool IsFreeInCity => CityController.instance is { initialized: true, isTalking: false, cityCharacter.AllowInput: true }
        && !LoadingScreenCover.isActive && !CityView.IsCovered && FollowsHero && GUICamera.instance is { Object.IsActive: true };
    // A walk, a change of scene or a ride holds him too, but never for so long.
    static bool IsHeroHeld => CityController.instance is { initialized: true, isTalking: false, cityCharacter.AllowInput: false }
        && !CityView.IsCovered && !FlashSaleController.IsOnOrNear && CoreGameTutorial.instance is not { isActive: true };
    /// <summary>
    /// A pause screen that is missing and one that is there but inactive count alike.
    /// </summary>
    static bool IsPausedForGood => PauseManager.instance!.isPaused && SceneObject.FindComponent<PauseScreen>() is not { IsActiveAndEnabled: true };

    // The open party takes the communicator's place.
    static bool HasButtons => GameUI.instance is not { } hud
        || hud is { vorlanTowerButton.IsActive: true, showingCinemaBars: false, blackness.Visible: false }
            && hud.magnifyingGlass.IsActive != City.isInterior && (hud.mySquad.isOpen || Communicator.instance is not { isShown: false });

    /// <summary>
    /// Each != asks that exactly one side is true: the camera follows unless it is zoomed out, and
    /// allows interaction outdoors but not indoors. Zoomed out and still following gives false.
    /// </summary>
    static bool FollowsHero =>
        City is { swipeManager.Enabled: true, pinchZoomer: { allowPinchZoom: true, cameraFollow.follow: not null } camera }
        && camera.cameraFollow.Enabled != camera.isZoomedOut && camera.allowInteraction != City.isInterior;

    /// <summary>
    /// Either theme is enough.
    /// </summary>
    static bool HasMusic => FlashSaleController.instance is { FailureObjActive: true } || City.cityTheme.IsPlaying || City.cityTheme2.IsPlaying;

    void CheckWhatMustEnd()
    {
        // Conditions are sampled only here, and a single false sample starts the span anew. If the
        // battle's waiting was last seen over at 100, a check at 160 still passes and the first
        // one after that fails.
        foreach ((int i, var rule) in _mustEnd.Index())
            if (!rule.Lasts()) _lastFree[i] = rule.Clock();
            else if (rule.Clock() - _lastFree[i] > rule.Seconds) throw new GameFailure($"There is no end to {rule.What}");
        if (Now - _lastEffect > LongestStandstill) throw new GameFailure("There is no way out: nothing that it does has any effect");
    }

    void ForgetWhatMustEnd()
    {
        // Spans begun in the old run must not count in the new one.
        Array.Clear(_lastFree);
        _lastEffect = Now;
    }

    void NoteWhatIsThere(List<(SceneObject Target, Vector2 Point)> targets)
    {
        var all = new HashCode();
        // Points are hashed too, so a target that merely moves counts as an effect, and so does a
        // new order of the same targets.
        foreach ((SceneObject target, Vector2 point) in targets) all.Add((target, point));
        int whatIsThere = all.ToHashCode();
        // The time moves only on a change. With the same targets at the same points it stays, and
        // LongestStandstill runs on.
        if (whatIsThere != _whatWasThere) _lastEffect = Now;
        _whatWasThere = whatIsThere;
    }
}
