namespace Figwick.Spare;

/// <summary>The way out of a scene that only shows models.</summary>
public sealed class ModelViewerController : Component
{
    public InterfaceItem exitButton;

    protected override void OnCreated() => exitButton.Clicked += _ => LoadingScreenCover.LoadScene(CityController.previousCityScene);
}
