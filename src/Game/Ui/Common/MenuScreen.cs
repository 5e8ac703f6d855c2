namespace Figwick.Ui;

/// <summary>The objects of one page of a menu, wherever they hang.</summary>
public sealed class MenuScreen : Component
{
    public SceneObject[] menuItems = [];

    public void SetScreenActive(bool isActive)
    {
        foreach (SceneObject item in menuItems) item.SetActive(isActive);
    }
}
