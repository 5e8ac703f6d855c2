using Figwick.Core;
using Figwick.Game.Tests.Collection;
using Figwick.Save;
using Figwick.Tutorial;
using Figwick.Ui;

namespace Figwick.Game.Tests.Tutorial;

/// <summary>One lesson at a time, for somebody who clicks only what is pointed at.</summary>
public abstract class LessonTest : TowerTest
{
    protected static TutorialManager Manager => TutorialManager.instance!;

    /// <summary>A lesson's words can be read, and what it asks for can be done.</summary>
    protected static bool IsSaying =>
        SceneObject.FindComponents<PopUpBubble>().Exists(bubble => bubble.Object.ActiveInHierarchy && bubble.animator.IsName(PopUpBubble.HOLD_ANIMATION))
        || SceneObject.FindComponents<TutorialPopup>().Exists(words => words.Object.ActiveInHierarchy)
        || SceneObject.FindComponents<TutorialPopUp>().Exists(header => header.Object.ActiveInHierarchy && header.IsActive)
        || SceneObject.FindComponents<TutorialHands>().Exists(hands => hands.arrow.ActiveInHierarchy || hands.tapHand.Object.ActiveInHierarchy);

    /// <summary>Only that lesson is on offer.</summary>
    protected static void Offer(string name, params string[] triggers)
    {
        new SceneObject("Tutorials").AddComponent<TutorialManager>();
        foreach (Figwick.Tutorial.Tutorial lesson in Manager.allTutorials)
        {
            // Without it there is no shelf for the accessories' lessons.
            if (lesson.tutorialName != "PreBattlePart2" || name == "PreBattlePart2") lesson.Forget();
        }
        Manager.allTutorials.RemoveAll(lesson => lesson.tutorialName != name);
        Manager.allTutorials.Single().targetScenes.Add("Test/City");
        foreach (string trigger in triggers) Player.SetTrigger(trigger);
    }

    /// <summary>
    /// Waits until the lesson says something. Then the player presses Escape and turns to another program for a moment, which must not harm
    /// it.
    /// </summary>
    protected void WaitForWords()
    {
        Game.RunUntil(() => !LoadingScreenCover.isActive);
        Game.RunUntil(() => IsSaying, 20);
        Game.PressKey(Key.Escape);
        Game.Minimize(0.5f);
        if (PauseManager.instance!.isPaused) Game.Tap("Play");
        Game.Run(0.1f);
    }

    /// <summary>Clicks and drags whatever there is, but for the wanted place.</summary>
    protected void TryEverythingBut(params Vector2[] wanted)
    {
        foreach ((_, Vector2 point) in Game.FindAll().Where(one => Array.TrueForAll(wanted, point => Vector2.Distance(one.Point, point) > 1)))
        {
            Game.Tap(point);
            Game.Drag(point, point + new Vector2(0, 40));
        }
        Game.Run(0.5f);
        if (PauseManager.instance!.isPaused) Game.Tap("Play");
    }

    protected void ClickAnywhere()
    {
        Game.Tap(new Vector2(-150, 0));
        Game.Run(0.5f);
    }

    /// <summary>The lesson is over, and has given back all that it had taken.</summary>
    protected void AssertIsOver(string name)
    {
        Game.RunUntil(() => Manager.activeTutorial is null);
        Assert.True(Manager.IsTutorialComplete(name));
        Assert.True(Time.Scale > 0 && PauseManager.instance!.isEnabled);
        Game.Run(1);
        Assert.False(IsSaying || SceneObject.FindComponent<TutorialHand>());
    }
}
