/*
 * Plays the lesson MVKCommunicatorTutorial on the city's communicator. The first test walks the
 * whole path, from the offer through the guided taps to the versus scene, with or without the
 * versus view already open. The second sets the lesson against a pending news flash. Both enter
 * the city before they read Communicator.instance, and then offer the lesson.
 */
using Figwick.Core;
using Figwick.Save;
using Figwick.Story;
using Figwick.Versus;

namespace Figwick.Game.Tests.Tutorial;

public sealed class VersusLessonTests : LessonTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_newcomer_is_shown_the_versus_hub_on_the_device(bool isOnItsView)
    {
        // The versus scene is swapped for an empty one, so the last step only has to see its name
        // become active.
        Game.Replace(MorvaskController.SceneName, "Test/Empty");
        Game.EnterCity();
        Communicator device = Communicator.instance!;
        if (isOnItsView) device.ActivateMorvask();
        Offer("MVKCommunicatorTutorial", "EnteredMorvask");
        WaitForWords();
        if (!isOnItsView)
        {
            Game.Tap("Right");
            Game.Tap("Mail");
            // The tap on Mail must have had no effect: no pop-up is open, and the pause button
            // can't be tapped either.
            Assert.False(device.PopUpActive || Game.CanTap("PauseButton"));
            for (int i = 0; i < 2; i++) Game.Tap("Right");
            WaitForWords();
        }
        // Nothing leads away from it any more.
        Game.Tap("Left");
        Game.Tap("Versus");
        WaitForWords();
        ClickAnywhere();
        Assert.True(Manager.IsTutorialComplete("MVKCommunicatorTutorial") && device.MVKCityMenuActive());
        Game.Tap("Enter");
        Game.RunUntil(() => Scenes.ActiveName == MorvaskController.SceneName);
    }

    [Fact]
    public void News_that_is_about_to_break_comes_first_or_would_take_the_page_away()
    {
        Game.EnterCity();
        Communicator device = Communicator.instance!;
        // The banner is delayed, so the news is still pending when the lesson is offered. The view
        // opened afterwards must still be there two seconds later.
        device.ActivateBreakingNews(GameManager.instance.communicatorDatabase.newsFlashes[0], delayBanner: true);
        Offer("MVKCommunicatorTutorial", "EnteredMorvask");
        Game.RunUntil(() => Manager.activeTutorial is not null);
        device.ActivateMorvask();
        Game.Run(2);
        Assert.Equal(Communicator.ViewType.MVK, device.activeViewType);
    }
}
