namespace Figwick.Ui;

/// <summary>On a developer's title screen: all lessons are over, and every hero's figure is in the collection.</summary>
public sealed class CompleteAllTutorialsButton : Component
{
    const int FirstShopFigure = 0;

    public InterfaceItem uiItem;

    public void CompleteAllTutorials()
    {
        Log.Info("Title Screen, Complete All Tutorials");
        TutorialShortcut.CompleteLessons();
        foreach (int uid in CityCharacter.HeroFigures.Values.Append(FirstShopFigure)) TutorialShortcut.GiveFigure(uid);
        if (!Player.instance.HasTriggered(NewGameIntroController.PlayedTrigger)) NewGameIntroController.completeAllTutorialsMode = true;
        TutorialShortcut.PassFirstMissions(save: false);
    }

    protected override void OnStart() => uiItem.Clicked += _ => CompleteAllTutorials();
}
