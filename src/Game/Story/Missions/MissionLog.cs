/*
 * Each time it is enabled, splits the side missions, without the daily ones, by whether the player
 * has completed them, and writes both lists as text.
 */
namespace Figwick.Story;

/// <summary>For developers: which side missions are done, and which aren't.</summary>
public sealed class MissionLog : Component
{
    public Label chosenVorlanTextMesh;
    public Label completeListTextMesh;
    public Label incompleteListTextMesh;

    public void HandleExit() => Object.SetActive(false);

    protected override void OnEnabled()
    {
        chosenVorlanTextMesh.Text = $"Chosen Vorlan: {CityCharacter.characterType}";
        // Sorting comes before the split because a lookup keeps that order in each group. A group
        // without missions is an empty sequence, so its list becomes empty text.
        ILookup<bool, Mission> byDone = GameManager.instance.communicatorDatabase.GetAllSideMissions(includeDailyMissions: false)
            .OrderBy(mission => mission.title, StringComparer.CurrentCulture)
            .ToLookup(mission => Player.instance.HasMissionCompleted(mission.uid));
        completeListTextMesh.Text = List(byDone[true]);
        incompleteListTextMesh.Text = List(byDone[false]);
    }

    static string List(IEnumerable<Mission> missions) =>
        string.Concat(missions.Select(mission => $"* {mission.title} - UID: {mission.uid}\n"));
}
