/*
 * Leads from the city through the toybox door to the customize page of a figure, and ends as soon
 * as an ability is dragged there. The tower's exit is locked only after GoToTower has brought the
 * player to the doors, and stays so until the end.
 */
namespace Figwick.Tutorial;

/// <summary>From level 10 on the player decides in which order a figure's abilities stand on its bar.</summary>
public sealed class Tutorial_AbilityCustomization() : TowerLesson("Customize Abilities")
{
    const float SmallBubble = 0.75f;
    static readonly Vector3 _belowSlot = new(0, -28, 0);

    protected override bool hasWhatItNeeds => player.HasCharacterAtLevel(Character.CustomizationLevel);

    public override IEnumerator<Wait> PlayTutorial(int stepIndex)
    {
        yield return Run(GoToTower("TUTORIAL_CUSTOMIZE1"));
        using IDisposable locked = loan.LockTowerExit();
        yield return Run(OpenDoor(tower.toyboxButton, "TUTORIAL_CUSTOMIZE2"));
        // Takes the first figure at the level. One is expected, because hasWhatItNeeds asks for
        // the same thing.
        Character figure = player.characters.Find(static one => one.level >= Character.CustomizationLevel)!;
        Log.Info($"Level 10 Character Found: {figure.characterDefinition.characterName}");
        yield return Run(PressOnFigurePage(figure, tower.characterView.customizeButton, "TUTORIAL_CUSTOMIZE3"));

        AbilityCustomizationGUI screen = tower.abilityCustomization;
        screen.SetCloseButtonInteractive(false);
        screen.SetFactoryResetInteractive(false);
        // The two calls above are plain switches, not loans, so their undoing has to be registered
        // here, or both buttons would stay off after the lesson.
        using (loan.OnEnd(screen, () =>
        {
            screen.SetCloseButtonInteractive(true);
            screen.SetFactoryResetInteractive(true);
        }))
        {
            PopUpBubble bubble = loan.ShowBubble(
                "TUTORIAL_CUSTOMIZE4", screen.dropSlots[2].Object, _belowSlot, Layer.UI4, PopUpBubble.BubbleType.UpsideDown);
            bubble.Object.LocalScale = new(SmallBubble, SmallBubble, SmallBubble);
            bool isDragging = false;
            screen.DragStarted += Notice;
            // The start of a drag is enough: neither a drop nor a changed order is waited for.
            using (loan.OnEnd(() => screen.DragStarted -= Notice)) yield return Wait.Until(() => isDragging);
            loan.Return(bubble);

            void Notice(AbilityCustomizationAbilityButton _) => isDragging = true;
        }
    }
}
