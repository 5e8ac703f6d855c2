namespace Figwick.Tutorial;

/// <summary>A chip is dragged into a figure's stand.</summary>
public sealed class Tutorial_ModChipTowerEquip() : TowerLesson("Mod Chip Tower Equip")
{
    static readonly Vector3 _aboveChip = new(0, 21, 0);

    bool _isFitted;

    static ModChipScreen ChipScreen => tower.modChipScreen;

    public override bool isGameStateValid => VorlanTowerController.instance
        && tower.CurPage is VorlanTowerController.TOP_MENU or VorlanTowerController.CHARACTER_VIEW
        && !tower.abilityCustomization.Object.IsActive && hasWhatItNeeds;
    public override bool canGoOn => VorlanTowerController.instance && (_isFitted || hasWhatItNeeds);

    protected override bool hasWhatItNeeds =>
        player.HasCharacterAtLevelAndModChipUnlocked(Character.ModChipLevel) && player.modChipItems.Count > 0;

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        _isFitted = false;
        using IDisposable locked = loan.LockTowerExit();
        if (tower.CurPage == VorlanTowerController.TOP_MENU) yield return Run(OpenDoor(tower.toyboxButton, "TUTORIAL_MANAGEFIGS"));
        Character figure = player.characters.Find(static one => one.modChipUnlocked)!;
        yield return Run(PressOnFigurePage(figure, tower.characterView.modChipButton, "TUTORIAL_MODCHIP3"));

        yield return Wait.Until(() => ChipScreen.Object.ActiveInHierarchy);
        using (loan.Disable(ChipScreen.dropTarget))
        {
            SceneObject firstChip = ChipScreen.modChipSelector.pages.First(static page => page.Object.IsActive).items[0].Object;
            PopUpBubble bubble = loan.ShowBubble("TUTORIAL_MODCHIP4B", firstChip, _aboveChip, Layer.UI4);
            yield return bubble.WaitUntilIntroComplete();
            yield return Wait.ForTap();
            loan.Return(bubble);
        }
        // Whoever is quick has fitted the only chip before this is read.
        _isFitted = true;
        yield return Run(Say("TUTORIAL_MODCHIP5", ChipScreen.dropTarget.Object));
    }
}
