namespace Figwick.Story;

/// <summary>The offer at the end of the communicator's list. It saves the walk to the board.</summary>
public sealed class DailyMissionBanner : Component
{
    public void ShowOffer()
    {
        Communicator.instance?.OnClickCloseMissions();
        DailyMissionGUI.Open();
    }
}
