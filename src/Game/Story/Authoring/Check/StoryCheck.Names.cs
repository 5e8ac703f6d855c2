/*
 * Looks up what a name or number refers to and reports it, against the object in which it was
 * written, when the lookup finds nothing. The other checks call these methods rather than
 * searching themselves, so a rule such as "a negative mission uid means none" is kept here once.
 */
namespace Figwick.Story;

// Each of these reports a name or a number that stands for nothing.
public sealed partial class StoryCheck
{
    void DemandMainFolder(Conversation talk, object written) =>
        Demand(
            IsInMainFolder(talk.Name), written,
            $"\"{talk.Name}\" is loaded again by its name, so it must be in \"{StoryBook.MainFolder}\"");

    void DemandMission(int uid, object written) => Demand(uid < 0 || Communications.HasMission(uid), written, $"there is no mission {uid}");

    void DemandPerson(string guid, object written) =>
        Demand(GameManager.instance.npcDatabase.GetNPCDef(guid) is not null, written,
            guid == "" ? "this needs an npcGuid" : $"there is no person \"{guid}\"");

    void DemandFigure(int uid, object written) =>
        Demand(GameManager.instance.characterDatabase.GetCharacter(uid) is not null, written, $"there is no figure {uid}");

    /// <summary>
    /// An item that exists but is of another class than T is reported too, as an accessory would be
    /// where a chip is wanted.
    /// </summary>
    void DemandItem<T>(string kind, int uid, object written) where T : ItemDefinition =>
        Demand(GameManager.instance.itemDatabase.GetItem(uid) is T, written, $"there is no {kind} {uid}");

    void DemandShop(int uid, object written) =>
        Demand(GameManager.instance.shopDatabase.GetShopDef(uid) is not null, written, $"there is no shop {uid}");

    /// <param name="node">Where the hero is to stand there, if anywhere in particular.</param>
    void DemandScene(string? name, string? node, object written)
    {
        // A missing name is looked up as "", because a dictionary refuses null as a key. The node
        // is looked for only in a scene that was found.
        if (_content.Scenes.GetValueOrDefault(name ?? "") is not { } roots) _content.Report(written, $"there is no scene \"{name}\"");
        else if (!string.IsNullOrEmpty(node))
            Demand(roots.SelectMany(root => root.GetComponentsBelow<PathNode>(inactiveToo: true)).Any(one => one.Object.Name == node),
                written, $"{name} has no node \"{node}\"");
    }
}
