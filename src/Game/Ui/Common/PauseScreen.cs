namespace Figwick.Ui;

/// <summary>Covers a scene while the game is paused. The scene shows it; its buttons lead out of it.</summary>
public sealed class PauseScreen : Component
{
    public SceneObject playButton;
    public SceneObject? debugButtons;

    bool _isLeaving;

    /// <summary>The player leaves. The game still stands, and the scene is there.</summary>
    public event Action? HomeClicked;

    public void ShowPauseDebugButtons(bool show) => debugButtons?.SetActive(show);

    public void HandleOnPlayClick()
    {
        PauseManager.instance?.Resume();
        Object.SetActive(false);
        DoubleClickGuard.LeaveAt(playButton);
    }

    public void HandleOnHomeClick()
    {
        if (_isLeaving) return;
        _isLeaving = true;
        HomeClicked?.Invoke();
        Communicator.afterBattleConvoName = "";
        PauseManager.instance?.Resume();
        LoadingScreenCover.LoadScene(CityController.previousCityScene);
    }

    public void HandleOnClassChartClick()
    {
        SceneObject chart = ObjectPool.GetObjectFromResource("Prefabs/GUI/Battle/ClassChart")!;
        chart.SetParent(Object.Parent);
        chart.LocalPosition = new(0, 0, -600);
    }
}
