namespace Figwick.Ui;

/// <summary>There only where the publisher has other games to show.</summary>
public sealed class MoreGamesButton : Component
{
    /// <summary>The button below, which moves up into half of the gap.</summary>
    public SceneObject next;

    protected override void OnCreated()
    {
        if (PublisherSettings.Instance.moreGamesAddress != "") return;
        next.LocalPosition = (Object.LocalPosition + next.LocalPosition) / 2;
        Object.SetActive(false);
    }
}
