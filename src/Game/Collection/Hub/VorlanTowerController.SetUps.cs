namespace Figwick.Collection;

public sealed partial class VorlanTowerController
{
    public void HandleCombineScreenClick() => ShowPage(COMBINE_SCREEN);

    void ConnectPages() => mySquad.Init(Player.instance, isCity: false);
    void ClearCharacterView() { }
    void OpenTopMenu() { }
    void OpenCharacterSelect() { }
    void OpenCharacterView() { }
    void OpenLibrary() { }
    void OpenLibraryCharacterView() { }
    void OpenAwards() { }
    void OpenCombineScreen() { }
    void OpenModChipScreen() { }
    void OpenAccessorySelect() { }
    void OpenAccessoriesView() { }
    void HandleSwipeOccurred(SwipeResult swipe) { }
}
