namespace Figwick.Tutorial;

// What the lessons of the first hour have in common: they take the city, point at one thing, and wait for the player.
public sealed partial class CoreGameTutorial
{
    /// <summary>Seconds before a click may end an explanation.</summary>
    const float ReadingTime = 0.8f;
    const float HandSizeInStreet = 0.004f;
    /// <summary>From the arrow that turns the device's views to where a bubble stands above it.</summary>
    static readonly Vector3 _aboveDevice = new(-28, 92, 0);
    /// <summary>From the middle of a view to where a bubble leaves it legible.</summary>
    static readonly Vector3 _aboveView = new(12, 20, 0);
    /// <summary>From the middle of the missions' view to where a bubble leaves the pinned one's note legible, too.</summary>
    static readonly Vector3 _aboveNote = new(-4, 64, 0);

    /// <summary>The player stands in the street and looks at nothing else.</summary>
    static bool IsPlayerFree => City.IsStreetFree() && !CityView.IsMapShown;

    /// <summary>Nothing happens in the city but what the lesson wants.</summary>
    void LockCity(Loan loan)
    {
        Hud.HideMySquad();
        loan.OnEnd(static () => GameUI.instance?.ShowMySquad());
        loan.Set(() => isActive, on => isActive = on, true);
        loan.StopCityClock();
        loan.Hide(Hud.pauseButton);
        loan.StopHero();
        loan.StopCityGestures();
    }

    /// <summary>Lets only this one of the device's screens take clicks.</summary>
    static void LeaveScreen(Loan loan, SceneObject screen)
    {
        SceneObject[] all = [Device.mail, Device.dayNight, Device.missions, Device.antenna.Object];
        loan.Disable(all.Where(one => one != screen).Select(static one => one.GetComponent<Collider>()));
    }

    /// <summary>Puts a tapping hand into the street, where it stays when the hero walks away.</summary>
    static void TapInStreet(Loan loan, SceneObject target, Vector3 tip)
    {
        TutorialHand hand = loan.TakeHand(Layer.Default);
        hand.Object.Position = target.Position + tip;
        hand.Object.Rotation = Hero.Object.Rotation;
        hand.Object.LocalScale = new(HandSizeInStreet);
        hand.PlayTapHand();
    }

    static void Say(Loan loan, string textKey, SceneObject about, Vector3 offset = default) =>
        loan.ShowBubble(textKey, about, offset, Layer.UI2);

    /// <summary>Explains something until the player clicks, but at least for as long as it takes to read.</summary>
    static IEnumerator<Wait> Explain(string textKey, SceneObject about, Vector3 offset = default)
    {
        using Loan loan = new("explanation");
        Say(loan, textKey, about, offset);
        yield return Wait.Seconds(ReadingTime);
        yield return Wait.ForTap();
    }

    /// <summary>Asks the player to turn the device's views until it shows this one, which stays for the rest of the lesson.</summary>
    static IEnumerator<Wait> AskForView(Loan lesson, string textKey, SceneObject view)
    {
        using Loan loan = new("device's view");
        SceneObject arrow = Device.rightBtnSprite.Object;
        loan.TapAt(arrow, TutorialHand.FromRight);
        Say(loan, textKey, arrow, _aboveDevice);
        yield return Wait.Until(() => view.IsActive);
        lesson.Disable(Device.leftBtnSprite.GetComponent<Collider>(), Device.rightBtnSprite.GetComponent<Collider>());
    }

    /// <summary>Asks the player to click the missions' view, until their list has opened.</summary>
    static IEnumerator<Wait> AskForList(string textKey)
    {
        using Loan loan = new("request");
        loan.TapAt(Device.missions, TutorialHand.FromRight);
        Say(loan, textKey, Device.missions, _aboveNote);
        yield return Wait.Until(Device.MissionScrollerActive);
    }
}
