namespace Figwick.Tutorial;

/// <summary>From the tower's doors, or from the page of a figure, to the place where chips are fitted.</summary>
public sealed class Tutorial_VorlanTower_ModChip : StandingTowerLesson
{
    /// <summary>Also on the page of a figure that can wear one.</summary>
    protected override bool isTimeRight => base.isTimeRight
        || VorlanTowerController.instance && tower.CurPage == VorlanTowerController.CHARACTER_VIEW
        && tower.characterView.character is { } shown && IsFit(shown);

    protected override bool IsFit(Character figure) => figure.level >= Character.ModChipLevel && figure.modChipUnlocked;

    protected override IEnumerator<Wait> RunTutorial()
    {
        using IDisposable exit = loan.LockTowerExit();
        if (tower.CurPage == VorlanTowerController.TOP_MENU) yield return loan.Run(this, OpenFigure());
        yield return loan.Run(this, PressOnFigurePage(
            tower.characterView.modChipButton, "TUTORIAL_MODCHIP3", VorlanTowerController.MOD_CHIP_SCREEN));
        using (loan.Disable(tower.modChipScreen.modChipSelector.uiItem))
            yield return loan.Run(this, loan.Announce(0, "TUTORIAL_MODCHIP4B", "TUTORIAL_MODCHIP5"));
    }
}
