namespace Figwick.Economy;

// The show itself: a step for each prize, while the city's interface is away.
public sealed partial class CityReward
{
    const string RevealScreenPath = "Prefabs/Shop/NewFigureRevealScreen";

    ShopFigureReveal? _revealScreen;

    ShopFigureReveal newFigureRevealScreen =>
        _revealScreen ??= Resources.Load<SceneObject>(RevealScreenPath)!.Copy(newFigureRevealScreenParent)
            .GetComponent<ShopFigureReveal>()!;

    /// <summary>Leaves for the tower, to look at the new figure. What is still in the queue is the player's, but goes unseen.</summary>
    public void OnClickTower()
    {
        if (isChallengeReward)
        {
            VorlanTowerController.fromChallengeScene = true;
            LoadingScreenCover.LoadScene(VorlanTowerController.SceneName);
        }
        else CityController.instance!.HandleOnVorlanTowerDown();
        StopAllRoutines();
        showingRewards = false;
    }

    IEnumerator<Wait> StartRewardsQueue()
    {
        yield return Wait.EndOfFrame;
        stage.SetActive(true);
        while (rewardsQueue.Count > 0)
        {
            // Before each step, since a talk that has ended meanwhile has brought the interface back.
            if (!isChallengeReward) HideCityInterface();
            yield return StartRoutine(ShowStep(rewardsQueue[0]));
            rewardsQueue.RemoveAt(0);
            if (rewardsQueue.Count == 0) yield return StartRoutine(PlayOutro());
        }
        stage.SetActive(false);
        showingRewards = false;
        if (!isChallengeReward) ShowCityInterface();
    }

    IEnumerator<Wait> ShowStep(Prize prize)
    {
        if (prize is EggPrize)
        {
            // Eggs that follow each other share one opening of their screen.
            List<EggPrize> eggs = [.. rewardsQueue.TakeWhile(next => next is EggPrize).Cast<EggPrize>()];
            rewardsQueue.RemoveRange(1, eggs.Count - 1);
            RiddleEggReveal.Show(eggs);
            yield return Wait.Until(() => !RiddleEggReveal.Instance);
            yield break;
        }
        if (prize is FigurePrize { ComesInABox: true } figure) yield return StartRoutine(RevealNextFigure(figure));
        // Not after a new figure, nor while one still waits in its box.
        towerButton.SetActive(!rewardsQueue.Exists(waiting => waiting is FigurePrize { ComesInABox: true }));
        yield return StartRoutine(display.Show(prize));
    }

    IEnumerator<Wait> RevealNextFigure(FigurePrize figure)
    {
        ShopFigureReveal screen = newFigureRevealScreen;
        yield return StartRoutine(screen.Appear(figure, isFirst: true));
        // A new kind counts only when it is out of its box.
        if (figure.IsNew) screen.ShowCount(figure.KindsKnown - 1);
        yield return screen.WaitForOpening();
        yield return StartRoutine(screen.Unbox(figure));
        yield return StartRoutine(screen.Close());
    }

    IEnumerator<Wait> PlayOutro()
    {
        Player.instance.Save();
        yield return StartRoutine(display.Close());
    }

    static void HideCityInterface()
    {
        GameUI.instance?.HideMySquad();
        Communicator.instance?.SetCommunicatorShown(false, animate: false);
        GUICamera.instance?.Object.SetActive(false);
    }

    static void ShowCityInterface()
    {
        GameUI.instance?.ShowMySquad();
        // A talk that is still on the screen brings the rest back at its own end.
        if (!CityView.IsTalkShown)
        {
            GUICamera.instance?.Object.SetActive(true);
            Communicator.instance?.SetCommunicatorShown(true, animate: true);
        }
        if (Communicator.instance is not { } communicator) return;
        communicator.ShowCurrentTicker();
        communicator.UpdateMissions();
        communicator.CheckForNewMissions();
        communicator.CheckCollectedMissionNewsFlashes();
    }
}
