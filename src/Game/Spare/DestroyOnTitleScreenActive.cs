namespace Figwick.Spare;

/// <summary>For what must not be left lying over the city when the player goes back to the title.</summary>
public sealed class DestroyOnTitleScreenActive : Component
{
    protected override void OnStep()
    {
        if (CityView.IsTitleShown) Object.Destroy();
    }
}
