/*
 * Goes through the checked scenes and turns what it finds into reports. Check passes over scenes
 * without a CityController, gathers path nodes and district boxes, and hands them to queries that
 * give each mistake as text. Those are reported against the city, while misplaced spots and
 * crowding are reported against the component concerned. Nothing is kept from one scene to the
 * next.
 */
namespace Figwick.City;

/// <summary>
/// What would strand or mislead the hero: one-way streets, doors that he can't reach, districts that overlap, and people and things that
/// are in each other's way.
/// </summary>
public sealed partial class CityCheck : CrossFileCheck
{
    public override void Check(CheckedContent content)
    {
        foreach ((string name, IReadOnlyList<SceneObject> scene) in content.Scenes)
        {
            if (AllOf<CityController>(scene) is not [var city, ..]) continue;
            foreach (Spot spot in AllOf<Spot>(scene))
                if (spot.mistake is { } why) content.Report(spot, $"\"{spot.Object.Name}\" can't be placed: {why}");
            List<PathNode> nodes = AllOf<PathNode>(scene);
            List<CityLocationBounds> districts = city.allCityLocationBounds;
            IEnumerable<string> mistakes =
                [.. OneWayStreets(nodes), .. OutOfReach(city, nodes), .. DoorsToNowhere(nodes, content), .. Overlaps(districts)];
            foreach (string mistake in mistakes) content.Report(city, $"in {name}, {mistake}");
            foreach ((Component author, string mistake) in Crowding(city, scene)) content.Report(author, $"in {name}, {mistake}");
        }
    }

    /// <summary>
    /// Takes in inactive objects, so a node that is switched off at first is checked like the rest.
    /// </summary>
    static List<T> AllOf<T>(IReadOnlyList<SceneObject> scene) where T : Component =>
        [.. scene.SelectMany(static root => root.GetComponentsBelow<T>(inactiveToo: true))];

    /// <summary>
    /// Connections are kept by each node for itself: if A lists B but B doesn't list A, this names
    /// the missing way from B to A.
    /// </summary>
    static IEnumerable<string> OneWayStreets(List<PathNode> nodes) =>
        from node in nodes
        from next in node.connectedNodes
        where !next.connectedNodes.Contains(node)
        select $"no way leads back from \"{next.Object.Name}\" to \"{node.Object.Name}\"";

    // Barred streets count as open, since the story opens them later. No street leads to the jail, so the search begins there, too.
    static IEnumerable<string> OutOfReach(CityController city, List<PathNode> nodes)
    {
        // Without a start the search would blame the nodes for what the city lacks, so one message
        // is given instead.
        if (!city.cityStartPathNode) return ["the hero has no node to start on"];
        var reached = new HashSet<PathNode>();
        var ahead = new Stack<PathNode?>([city.cityStartPathNode, city.jailInsideStartPosition, city.jailOutsideStartPosition]);
        while (ahead.TryPop(out PathNode? node))
        {
            // Jail positions and teleport nodes may be unset, so empty entries are dropped here
            // and not before each push. Add is false for a node reached before, which ends the
            // search where streets run in circles.
            if (!node || !reached.Add(node)) continue;
            node.connectedNodes.ForEach(ahead.Push);
            ahead.Push(node.teleportNode);
        }
        return nodes.Except(reached).Select(static node => $"\"{node.Object.Path}\" can't be reached from the start");
    }

    /// <summary>
    /// Doors to scenes that aren't among the checked ones are passed over, as there are no nodes to
    /// compare.
    /// </summary>
    static IEnumerable<string> DoorsToNowhere(List<PathNode> nodes, CheckedContent content) =>
        from door in nodes
        where door.loadScene && door.startAtNodeNamed != ""
        let other = content.Scenes.GetValueOrDefault(door.loadSceneName)
        where other is not null && !AllOf<PathNode>(other).Exists(node => node.Object.Name == door.startAtNodeNamed)
        select $"\"{door.Object.Name}\" leads to \"{door.startAtNodeNamed}\", which {door.loadSceneName} doesn't have";

    /// <summary>
    /// Skip(i + 1) meets each pair once and no box with itself: three boxes give 0-1, 0-2 and 1-2.
    /// </summary>
    static IEnumerable<string> Overlaps(List<CityLocationBounds> boxes) =>
        from i in Enumerable.Range(0, boxes.Count)
        from other in boxes.Skip(i + 1)
        where boxes[i].bounds.Touches(other.bounds)
        select $"the boxes of {boxes[i].cityLocaton} and {other.cityLocaton} overlap";
}
