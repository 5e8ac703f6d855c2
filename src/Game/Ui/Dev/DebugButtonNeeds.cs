namespace Figwick.Ui;

/// <summary>Keeps the button beside it grey while the game lacks the scene or the mission to which it leads.</summary>
public sealed class DebugButtonNeeds : Component
{
    public string place = "";
    public int mission = -1;

    protected override void OnCreated() => GetComponent<SimpleTextButton>()!.SetEnabled(
        (place == "" || Scenes.Exists(place)) && (mission < 0 || GameManager.instance.communicatorDatabase.GetMission(mission) is not null));
}
