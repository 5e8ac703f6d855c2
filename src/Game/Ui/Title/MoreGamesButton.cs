namespace Figwick.Ui;

/// <summary>There only where the publisher has other games to show.</summary>
public sealed class MoreGamesButton : Component
{
    protected override void OnCreated()
    {
        if (PublisherSettings.Instance.moreGamesAddress == "") Object.SetActive(false);
    }
}
