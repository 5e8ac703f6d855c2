namespace Figwick.Tutorial;

// What lessons take in the tower.
public sealed partial class Loan
{
    /// <summary>Nobody walks out in the middle of a lesson.</summary>
    public IDisposable LockTowerExit() => Switch(VorlanTowerController.instance!.exitButton.GetComponent<SimpleTextButton>()!);

    /// <summary>Only one of the ways on from the tower's doors stays open.</summary>
    public IDisposable LockDoorsBut(InterfaceItem open)
    {
        VorlanTowerController tower = VorlanTowerController.instance!;
        TowerMainMenuButton[] locked =
        [
            .. new[] { tower.toyboxButton, tower.libraryButton, tower.awardsButton, tower.accessoriesButton }
                .Where(door => door != open && door.Enabled).Select(static door => door.GetComponent<TowerMainMenuButton>()!),
        ];
        foreach (TowerMainMenuButton door in locked) door.SetButtonEnabled(false);
        return OnEnd(() =>
        {
            foreach (TowerMainMenuButton door in locked) door.SetButtonEnabled(true);
        });
    }

    /// <summary>On a figure's page one button is left; the others turn grey. What the figure hasn't unlocked stays locked.</summary>
    public IDisposable LockFigurePageBut(SimpleTextButton open)
    {
        (CharacterView page, MySquad party) = (VorlanTowerController.instance!.characterView, VorlanTowerController.instance.mySquad);
        SimpleTextButton[] others =
            [.. page.Object.GetComponentsBelow<SimpleTextButton>().Where(button => button != open && button.isEnabled)];
        Allow(false);
        return OnEnd(page, () => Allow(true));

        void Allow(bool allowed)
        {
            foreach (SimpleTextButton button in others) button.SetEnabled(allowed);
            page.SetInteractive(allowed);
            party.SetInteractive(allowed);
        }
    }

    /// <summary>The grid's pages can't be turned, nor its portraits dragged.</summary>
    public IDisposable HoldGrid<TItem, TPortrait>(PagedGrid<TItem, TPortrait> grid, bool allowsChoice = false)
        where TItem : class where TPortrait : Component
    {
        Allow(false);
        grid.portraitSelectionEnabled = allowsChoice;
        return OnEnd(() => Allow(true));

        void Allow(bool allowed) =>
            grid.dragEnabled = grid.dragNavigationEnabled = grid.dotNavigationEnabled = grid.portraitSelectionEnabled = allowed;
    }

    IDisposable Switch(SimpleTextButton button)
    {
        button.SetEnabled(false);
        return OnEnd(() => button.SetEnabled(true));
    }
}
